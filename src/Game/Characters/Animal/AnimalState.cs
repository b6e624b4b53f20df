namespace Marigold.Game;

/// <summary>The states that animals know, numbered like those of all characters.</summary>
public enum AnimalState
{
    Idle = ObjectState.Idle,
    Preview = ObjectState.Preview,
    Collect = ObjectState.Collect,
    Sit = ObjectState.Sit,
    Sleep = ObjectState.Sleep,
    Swim = ObjectState.Swim,
    Cling = ObjectState.Cling,
    Hold = ObjectState.Hold,
    Custom = ObjectState.Custom,
}
