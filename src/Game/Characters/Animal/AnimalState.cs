namespace Marigold.Game;

/// <summary>The states that animals know, numbered like those of all characters.</summary>
public enum AnimalState
{
    Idle = CharacterState.Idle,
    Preview = CharacterState.Preview,
    Collect = CharacterState.Collect,
    Sit = CharacterState.Sit,
    Sleep = CharacterState.Sleep,
    Swim = CharacterState.Swim,
    Cling = CharacterState.Cling,
    Hold = CharacterState.Hold,
    Custom = CharacterState.Custom,
}
