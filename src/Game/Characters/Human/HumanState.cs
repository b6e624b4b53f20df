namespace Marigold.Game;

/// <summary>The states that people can be in, with the values of ObjectState.</summary>
public enum HumanState
{
    Idle = ObjectState.Idle,
    Preview = ObjectState.Preview,
    Collect = ObjectState.Collect,
    Sit = ObjectState.Sit,
    Sleep = ObjectState.Sleep,
    Swim = ObjectState.Swim,
}
