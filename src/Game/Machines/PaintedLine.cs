using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One pull of a finger or a brush. However quick it was, it bends softly.</summary>
internal sealed class PaintedLine(PaintedPage page, float width, Color color)
{
    /// <summary>What is nearer to the last place adds nothing.</summary>
    private const float Nearest = 2;

    private readonly List<Stroke> strokes = [];

    /// <summary>So far it is painted. The rest waits until it is known where the line bends.</summary>
    private Vector2 end;
    private Vector2? last;

    /// <summary>Nothing more is painted of it.</summary>
    public bool IsGone { get; set; }

    public void Draw(Vector2 to)
    {
        if (last is not { } bend)
        {
            Paint(to, to);
            last = end = to;
        }
        else if (Vector2.Distance(bend, to) >= Nearest)
        {
            PaintBend(end, bend, (bend + to) / 2);
            last = to;
        }
    }

    public void End() => Paint(end, last ?? end);

    /// <param name="share">How wide, compared with the line.</param>
    public void Paint(Vector2 from, Vector2 to, float share = 1)
    {
        if (!IsGone)
        {
            strokes.Add(new(from, to, width * share, color));
            page.Paint(from, to, width * share, color);
        }
    }

    public void PaintAgain() => strokes.ForEach(stroke => page.Paint(stroke.From, stroke.To, stroke.Width, stroke.Color));

    private void PaintBend(Vector2 from, Vector2 bend, Vector2 to)
    {
        int pieces = 1 + (int)MathF.Sqrt(Vector2.Distance(bend, (from + to) / 2));
        for (int i = 1; i <= pieces; i++)
        {
            float share = (float)i / pieces;
            var next = Vector2.Lerp(Vector2.Lerp(from, bend, share), Vector2.Lerp(bend, to, share), share);
            Paint(end, next);
            end = next;
        }
    }
}
