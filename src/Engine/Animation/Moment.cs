namespace Marigold.Engine;

/// <summary>Where a motion is.</summary>
/// <param name="Time">How long its state has lasted.</param>
/// <param name="Clock">By this swings what goes on for ever, so that a change of state doesn't interrupt it.</param>
/// <param name="Length">How long the state lasts in all.</param>
internal readonly record struct Moment(float Time, float Clock, float Length)
{
    /// <summary>From 1 at the beginning of the state to 0 at its end.</summary>
    public float Left => float.IsFinite(Length) ? Math.Max(0, 1 - Time / Length) : 1;
}
