namespace Marigold.Engine;

/// <summary>Where a motion is: how long its state has lasted, and the clock by which what goes on for ever swings.</summary>
internal readonly record struct Moment(float Time, float Own, float Length)
{
    /// <summary>From 1 at the beginning of the state to 0 at its end.</summary>
    public float Left => float.IsFinite(Length) ? Math.Max(0, 1 - Time / Length) : 1;
}
