using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One stroke of a finger or a brush, smoothed into a curve.</summary>
internal sealed class PaintedLine(PaintedPage page, float width, Color color)
{
    /// <summary>Points that are closer than this to the last one are skipped.</summary>
    private const float MinDistance = 2;

    private readonly List<Stroke> strokes = [];

    /// <summary>The end of the painted part. The rest is painted once the next point is known.</summary>
    private Vector2 end;
    private Vector2? last;

    /// <summary>Whether the line was removed, so that nothing more is painted.</summary>
    public bool IsGone { get; set; }

    public void Draw(Vector2 to)
    {
        if (last is not { } bend)
        {
            Paint(to, to);
            last = end = to;
        }
        else if (Vector2.Distance(bend, to) >= MinDistance)
        {
            PaintCurve(end, bend, (bend + to) / 2);
            last = to;
        }
    }

    public void End() => Paint(end, last ?? end);

    /// <param name="share">The width as a share of the line's width.</param>
    public void Paint(Vector2 from, Vector2 to, float share = 1)
    {
        if (!IsGone)
        {
            strokes.Add(new(from, to, width * share, color));
            page.Paint(from, to, width * share, color);
        }
    }

    public void PaintAgain() => strokes.ForEach(stroke => page.Paint(stroke.From, stroke.To, stroke.Width, stroke.Color));

    private void PaintCurve(Vector2 from, Vector2 bend, Vector2 to)
    {
        int pieces = 1 + (int)MathF.Sqrt(Vector2.Distance(bend, (from + to) / 2));
        for (int i = 1; i <= pieces; i++)
        {
            float progress = (float)i / pieces;
            var next = Vector2.Lerp(Vector2.Lerp(from, bend, progress), Vector2.Lerp(bend, to, progress), progress);
            Paint(end, next);
            end = next;
        }
    }
}
