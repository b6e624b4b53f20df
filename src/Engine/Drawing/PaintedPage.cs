using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>A brush stroke: a line with round ends, or a dot if both ends are the same.</summary>
public readonly record struct Stroke(Vector2 From, Vector2 To, float Width, Color Color);

/// <summary>
/// A canvas that is painted during the game, with 0,0 in the centre and y up. It keeps its strokes: the window paints the new ones
/// before the next frame, and all of them if it has to create the texture again.
/// </summary>
public sealed class PaintedPage(Vector2 size) : Page((int)(size.X * PixelsPerUnit), (int)(size.Y * PixelsPerUnit))
{
    /// <summary>The resolution of the pictures.</summary>
    private const float PixelsPerUnit = 1.5f;

    private readonly List<Stroke> strokes = [];

    public Vector2 Size { get; } = size;

    /// <summary>The strokes since the canvas was last cleared, oldest first.</summary>
    public ReadOnlySpan<Stroke> Strokes => CollectionsMarshal.AsSpan(strokes);

    /// <summary>How often the canvas was cleared.</summary>
    public int Wipes { get; private set; }

    public void Paint(Vector2 from, Vector2 to, float width, Color color) => strokes.Add(new Stroke(from, to, width, color));

    public void Clear()
    {
        strokes.Clear();
        Wipes++;
    }
}
