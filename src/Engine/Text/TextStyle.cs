namespace Marigold.Engine;

/// <summary>Which point of a text lies at 0,0.</summary>
public enum TextAnchor
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

/// <summary>How a text is set.</summary>
/// <param name="Size">From line to line, in units; capitals are 0.7 of it.</param>
/// <param name="Width">Longer lines are broken; 0 never breaks.</param>
public readonly record struct TextStyle(float Size, TextAnchor Anchor = TextAnchor.MiddleCenter, float Width = 0);
