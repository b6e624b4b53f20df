namespace Marigold.Game;

/// <summary>The states that people know, numbered like those of all characters.</summary>
public enum HumanState
{
    Idle = CharacterState.Idle,
    Preview = CharacterState.Preview,
    Collect = CharacterState.Collect,
    Sit = CharacterState.Sit,
    Sleep = CharacterState.Sleep,
    Swim = CharacterState.Swim,
}
