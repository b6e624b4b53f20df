/*
 * Runs a light through a delay, a fade and an optional return to the pool, one phase per update;
 * OnEnable resets the timers, so a reused copy flashes again.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A flash of light: starts after a delay, fades, and may then return its object to the pool.</summary>
public sealed class LightIntensityFade : Component
{
    public float duration = 1;
    public float delay;
    public float finalIntensity;
    public bool autodestruct;

    [OwnPart] public Light light = null!;

    private float baseIntensity;
    private float elapsed;
    private float remainingDelay;

    /// <summary>
    /// Taken once, not in OnEnable, where a reused copy would still have the dimmed intensity of
    /// its last fade.
    /// </summary>
    protected override void OnStart() => baseIntensity = light.Intensity;

    protected override void OnEnable()
    {
        elapsed = 0;
        remainingDelay = delay;
        light.Enabled = delay <= 0;
    }

    protected override void OnUpdate()
    {
        if (remainingDelay > 0)
        {
            remainingDelay -= FrameClock.FrameTime;
            light.Enabled = remainingDelay <= 0;
        }
        else if (elapsed < duration)
        {
            // From 8 to 0 over 2 seconds, this gives 4 after one second; a duration of zero never
            // gets here, so nothing is divided by it.
            light.Intensity = float.Lerp(baseIntensity, finalIntensity, elapsed / duration);
            elapsed += FrameClock.FrameTime;
        }
        else if (autodestruct)
        {
            this.ReturnToPool();
        }
    }
}
