using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A surface on which children paint, with a finger or by dragging a brush over it; two can do so at once.</summary>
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

    private PaintedLines? lines;
    private Item_Paintbrush? currentBrush;
    private Vector2 corner;

    /// <summary>Wipes it.</summary>
    [Operation]
    public void Reset() => lines?.Clear();

    protected override void OnObjectAwake()
    {
        corner = Vector2.Abs(uiItem.Object.ToLocalPoint(uiItem.area.Bounds.Max));
        lines = new(uiItem.Object, corner * 2);
        WhileEnabled(uiItem.Pressed, () => StartRoutine(DrawWithFinger(uiItem.Finger!)));
        WhileEnabled(detector.OnDetectorTriggerEnter, MeetBrush);
        WhileEnabled(detector.OnDetectorTriggerExit, left =>
        {
            if (left.Object == currentBrush?.Object)
            {
                currentBrush = null;
            }
        });
    }

    /// <summary>Hidden, it forgets who was painting.</summary>
    protected override void OnObjectDisable() => currentBrush = null;

    private void MeetBrush(Collider met)
    {
        if (currentBrush is null && met.Object.Get<Item_Paintbrush>() is { IsDragging: true, UiItem.Finger: { } finger } brush)
        {
            currentBrush = brush;
            StartRoutine(DrawWithBrush(brush, finger));
        }
    }

    /// <summary>Beyond the edge the line goes on along it.</summary>
    private IEnumerator<Wait> DrawWithFinger(Finger finger)
    {
        var line = StartLine(lineSize, lineColor);
        while (finger.IsDown)
        {
            Draw(line, brushLine, Vector2.Clamp(PlaceOf(finger), -corner, corner));
            yield return Wait.Step;
        }
        line.End();
    }

    /// <summary>The line ends at the edge; where the finger comes back, a new one begins.</summary>
    private IEnumerator<Wait> DrawWithBrush(Item_Paintbrush brush, Finger finger)
    {
        PaintedLine? line = null;
        while (currentBrush == brush && brush.IsDragging)
        {
            var place = PlaceOf(finger);
            if (Vector2.Clamp(place, -corner, corner) == place)
            {
                Draw(line ??= StartLine(brush.LineSize, brush.LineColor), brush.BrushLine, place);
            }
            else
            {
                line?.End();
                line = null;
            }
            yield return Wait.Step;
        }
        line?.End();
        if (currentBrush == brush)
        {
            currentBrush = null;
        }
    }

    private PaintedLine StartLine(float size, Color color)
    {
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
