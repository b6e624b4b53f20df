namespace Marigold.Engine;

public enum Ease
{
    /// <summary>Quick at first, soft at the end: how things move unless told otherwise.</summary>
    Soft,
    Linear,

    /// <summary>Soft at both ends: how joints move unless told otherwise.</summary>
    Gentle,

    /// <summary>Ever quicker, as things fall.</summary>
    Fall,

    /// <summary>A little too far, and back.</summary>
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
