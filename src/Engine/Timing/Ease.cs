namespace Marigold.Engine;

public enum Ease
{
    /// <summary>Slows down towards the end. The default of tweens.</summary>
    Soft,
    Linear,

    /// <summary>Speeds up, then slows down. The default of poses in animations.</summary>
    Gentle,

    /// <summary>Speeds up like a falling object.</summary>
    Fall,

    /// <summary>Overshoots a little and returns.</summary>
    Spring,
}

internal static class EaseExtensions
{
    private const float Overshoot = 1.9f;

    public static float At(this Ease ease, float progress) => ease switch
    {
        Ease.Soft => progress * (2 - progress),
        Ease.Gentle => progress * progress * (3 - 2 * progress),
        Ease.Fall => progress * progress,
        Ease.Spring => 1 + (progress - 1) * (progress - 1) * ((Overshoot + 1) * (progress - 1) + Overshoot),
        _ => progress,
    };
}
