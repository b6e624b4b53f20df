namespace Marigold.Game;

/// <summary>The states that animals can be in, with the values of ObjectState.</summary>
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
