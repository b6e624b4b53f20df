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

    public static float At(this Ease ease, float share) => ease switch
    {
        Ease.Soft => share * (2 - share),
        Ease.Gentle => share * share * (3 - 2 * share),
        Ease.Fall => share * share,
        Ease.Spring => 1 + (share - 1) * (share - 1) * ((Overshoot + 1) * (share - 1) + Overshoot),
        _ => share,
    };
}
