namespace Marigold.Engine;

public enum Ease
{
    /// <summary>Quick at first, soft at the end: how things move unless told otherwise.</summary>
    Soft,
    Linear,
}

internal static class EaseExtensions
{
    public static float At(this Ease ease, float share) => ease == Ease.Linear ? share : share * (2 - share);
}
