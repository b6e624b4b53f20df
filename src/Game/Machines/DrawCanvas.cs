using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A surface on which children paint, with fingers or by dragging brushes over it, as many at once as there are.</summary>
public sealed class DrawCanvas : EnvironmentObject
{
    /// <summary>The surface. Its area has its middle at the object.</summary>
    [Required] public TouchItem uiItem = null!;

    /// <summary>Notices brushes.</summary>
    [Required] public Detector detector = null!;

    /// <summary>How a finger paints; a brush has its own line.</summary>
    public BrushLine brushLine;
    public float lineSize = 10;
    public Color lineColor = Color.White;
    public Sound? drawShotSound;

    private readonly List<Item_Paintbrush> brushes = [];
    private PaintedLines? lines;
    private Vector2 corner;

    /// <summary>Wipes it.</summary>
    [Operation]
    public void Reset() => lines?.Clear();

    protected override void OnObjectAwake()
    {
        corner = Vector2.Abs(uiItem.Object.ToLocalPoint(uiItem.area.Bounds.Max));
        lines = new(uiItem.Object, corner * 2);
        WhileEnabled(uiItem.Pressed, () => StartRoutine(DrawWithFinger(uiItem.Finger!)));
        WhileEnabled(uiItem.Joined, finger => StartRoutine(DrawWithFinger(finger)));
        WhileEnabled(detector.OnDetectorTriggerEnter, MeetBrush);
        WhileEnabled(detector.OnDetectorTriggerExit, left => brushes.RemoveAll(brush => brush.Object == left.Object));
    }

    /// <summary>Hidden, it forgets who was painting.</summary>
    protected override void OnObjectDisable() => brushes.Clear();

    private void MeetBrush(Collider met)
    {
        if (met.Object.Get<Item_Paintbrush>() is { IsDragging: true } brush && !brushes.Contains(brush))
        {
            brushes.Add(brush);
            StartRoutine(DrawWithBrush(brush));
        }
    }

    /// <summary>Beyond the edge the line goes on along it.</summary>
    private IEnumerator<Wait> DrawWithFinger(Finger finger)
    {
        PaintedLine? line = null;
        while (finger.IsDown)
        {
            line = GoOn(line, lineSize, lineColor);
            Draw(line, brushLine, Vector2.Clamp(PlaceOf(finger), -corner, corner));
            yield return Wait.Step;
        }
        line?.End();
    }

    /// <summary>The line ends at the edge; where the finger comes back, a new one begins.</summary>
    private IEnumerator<Wait> DrawWithBrush(Item_Paintbrush brush)
    {
        PaintedLine? line = null;
        while (brushes.Contains(brush) && brush is { IsDragging: true, UiItem.Finger: { } finger })
        {
            var place = PlaceOf(finger);
            if (Vector2.Clamp(place, -corner, corner) == place)
            {
                line = GoOn(line, brush.LineSize, brush.LineColor);
                Draw(line, brush.BrushLine, place);
            }
            else
            {
                line?.End();
                line = null;
            }
            yield return Wait.Step;
        }
        line?.End();
        brushes.Remove(brush);
    }

    /// <summary>Whoever paints while another finger wipes the canvas goes on with a new line.</summary>
    private PaintedLine GoOn(PaintedLine? line, float size, Color color)
    {
        if (line is { IsGone: false })
        {
            return line;
        }
        PlayShotSound(drawShotSound);
        return lines!.Start(size, color);
    }

    private void Draw(PaintedLine line, BrushLine kind, Vector2 to)
    {
        line.Draw(to);
        var paint = GameConfig.Drawing.BrushLines[(int)kind];
        if (paint.PaintDrop && Stage.Random.Happens(paint.PaintDropRate))
        {
            AddPaintDrop(line, to);
        }
    }

    /// <summary>Runs down from the line, as far as there is canvas.</summary>
    private void AddPaintDrop(PaintedLine line, Vector2 point)
    {
        var random = Stage.Random;
        float width = random.Range(0.2f, 0.4f);
        float bottom = MathF.Max(point.Y - random.Range(10f, 25f), -corner.Y);
        Stage.Tweens.Value(point.Y, bottom, random.Range(1f, 2.5f), DelayedCall, y =>
        {
            line.Paint(point, point with { Y = y }, width);
            point.Y = y;
        }).After(random.Range(0f, 1f));
    }

    private Vector2 PlaceOf(Finger finger) => uiItem.Object.ToLocalPoint(finger.WorldPosition);
}
