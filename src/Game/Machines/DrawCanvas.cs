using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A canvas on which players paint with a finger or with a brush.</summary>
public sealed class DrawCanvas : EnvironmentObject
{
    /// <summary>The touch area of the canvas, centred on the object.</summary>
    [Required] public TouchItem uiItem = null!;

    /// <summary>Detects brushes.</summary>
    [Required] public Detector detector = null!;

    /// <summary>How fingers paint. Brushes have their own line.</summary>
    public BrushLine brushLine;
    public float lineSize = 10;
    public Color lineColor = Color.White;
    public Sound? drawShotSound;

    /// <summary>The brush that a finger holds over the canvas. Others are ignored meanwhile.</summary>
    private Item_Paintbrush? brush;
    private PaintedLines? lines;
    private Vector2 halfSize;

    /// <summary>Clears the canvas.</summary>
    [Operation]
    public void Reset() => lines?.Clear();

    protected override void OnObjectAwake()
    {
        halfSize = Vector2.Abs(uiItem.Object.ToLocalPoint(uiItem.area.Bounds.Max));
        lines = new(uiItem.Object, halfSize * 2);
        WhileEnabled(uiItem.Pressed, () => StartRoutine(DrawWithFinger(uiItem.Finger!)));
        WhileEnabled(detector.OnDetectorTriggerEnter, OnBrushDetected);
        WhileEnabled(detector.OnDetectorTriggerExit, collider => brush = collider.Object == brush?.Object ? null : brush);
    }

    /// <summary>Forgets the brush, which has to be detected again when the canvas is shown.</summary>
    protected override void OnObjectDisable() => brush = null;

    private void OnBrushDetected(Collider collider)
    {
        if (brush is not { IsDragging: true } && collider.Object.Get<Item_Paintbrush>() is { IsDragging: true } detected)
        {
            brush = detected;
            StartRoutine(DrawWithBrush(detected));
        }
    }

    /// <summary>Paints while the finger is down. Beyond the edge, the line continues along it.</summary>
    private IEnumerator<Wait> DrawWithFinger(Finger finger)
    {
        PaintedLine? line = null;
        while (finger.IsDown)
        {
            line = ContinueLine(line, lineSize, lineColor);
            Draw(line, brushLine, Vector2.Clamp(PlaceOf(finger), -halfSize, halfSize));
            yield return Wait.Step;
        }
        line?.End();
    }

    /// <summary>Paints while the brush is over the canvas. The line ends at the edge; a new one starts when the brush comes back.</summary>
    private IEnumerator<Wait> DrawWithBrush(Item_Paintbrush held)
    {
        PaintedLine? line = null;
        while (brush == held && held is { IsDragging: true, UiItem.Finger: { } finger })
        {
            var place = PlaceOf(finger);
            if (Vector2.Clamp(place, -halfSize, halfSize) == place)
            {
                line = ContinueLine(line, held.LineSize, held.LineColor);
                Draw(line, held.BrushLine, place);
            }
            else
            {
                line?.End();
                line = null;
            }
            yield return Wait.Step;
        }
        line?.End();
    }

    /// <summary>Returns the line, or a new one if there is none yet or another finger has cleared the canvas.</summary>
    private PaintedLine ContinueLine(PaintedLine? line, float size, Color color)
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

    /// <summary>Lets a drop of paint run down from the line, at most to the lower edge of the canvas.</summary>
    private void AddPaintDrop(PaintedLine line, Vector2 point)
    {
        var random = Stage.Random;
        float width = random.Range(0.2f, 0.4f);
        float bottom = MathF.Max(point.Y - random.Range(10f, 25f), -halfSize.Y);
        Stage.Tweens.Value(point.Y, bottom, random.Range(1f, 2.5f), DelayedCall, y =>
        {
            line.Paint(point, point with { Y = y }, width);
            point.Y = y;
        }).After(random.Range(0f, 1f));
    }

    private Vector2 PlaceOf(Finger finger) => uiItem.Object.ToLocalPoint(finger.WorldPosition);
}
