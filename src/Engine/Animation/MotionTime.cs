namespace Marigold.Engine;

/// <summary>The point in time at which a state is shown, in seconds.</summary>
/// <param name="Time">The time since the state began.</param>
/// <param name="Clock">The time for swings and pulses. Endless states share the animator's clock, so that these continue smoothly.</param>
/// <param name="Length">The length of the state.</param>
internal readonly record struct MotionTime(float Time, double Clock, float Length)
{
    /// <summary>The fraction of the state that is left, from 1 to 0; always 1 in an endless state.</summary>
    public float Left => float.IsFinite(Length) ? Math.Max(0, 1 - Time / Length) : 1;
}
