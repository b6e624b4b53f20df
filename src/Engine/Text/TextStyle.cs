namespace Marigold.Engine;

/// <summary>The point of a text that lies at 0,0.</summary>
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

/// <summary>The layout settings of a text.</summary>
/// <param name="Size">The line height in units; capitals are 0.7 of it high.</param>
/// <param name="Width">The maximum width of a line; 0 turns off wrapping.</param>
public readonly record struct TextStyle(float Size, TextAnchor Anchor = TextAnchor.MiddleCenter, float Width = 0);
