namespace Marigold.Game;

/// <summary>The states that people know, numbered like those of all characters.</summary>
public enum HumanState
{
    Idle = ObjectState.Idle,
    Preview = ObjectState.Preview,
    Collect = ObjectState.Collect,
    Sit = ObjectState.Sit,
    Sleep = ObjectState.Sleep,
    Swim = ObjectState.Swim,
}
