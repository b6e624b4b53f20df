using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>One pull of a brush: a line with round ends, or a dot where both ends are one.</summary>
public readonly record struct Stroke(Vector2 From, Vector2 To, float Width, Color Color);

/// <summary>
/// A canvas that is painted in the game, y up from its middle at 0,0. It remembers its strokes: a window paints the new ones
/// before the next frame, and all of them if it has to begin again.
/// </summary>
public sealed class PaintedPage(Vector2 size) : Page((int)(size.X * PixelsPerUnit), (int)(size.Y * PixelsPerUnit))
{
    /// <summary>As sharp as the pictures, also in a large window.</summary>
    private const float PixelsPerUnit = 1.5f;

    private readonly List<Stroke> strokes = [];

    public Vector2 Size { get; } = size;

    /// <summary>What was painted since it was last blank, the oldest first.</summary>
    public ReadOnlySpan<Stroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    /// <summary>How often it was wiped.</summary>
    public int Wipes { get; private set; }

    public void Paint(Vector2 from, Vector2 to, float width, Color color) => strokes.Add(new Stroke(from, to, width, color));

    public void Dot(Vector2 at, float width, Color color) => Paint(at, at, width, color);

    public void Clear()
    {
        strokes.Clear();
        Wipes++;
    }
}
