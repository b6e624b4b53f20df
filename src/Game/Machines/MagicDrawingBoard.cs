using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A board that reveals a picture while a brush is rubbed over it, first as a glow and then fully. A tap wipes it off.</summary>
public sealed class MagicDrawingBoard : FixedObject
{
    [Required] public TouchItem uiItem = null!;

    /// <summary>Counts how often a brush enters or leaves it. Detectors below it count, too: short strokes could stay inside one.</summary>
    [Required] public Detector detector = null!;
    [Required] public Sprite drawingImage = null!;

    /// <summary>The glow that comes before the picture.</summary>
    [Required] public Sprite drawingMaskImage = null!;
    public ParticleEffect? drawingShotEffect;
    public Sound? drawingShotSound;
    public ParticleEffect? wipeEffect;
    public Sound? wipeShotSound;

    /// <summary>The first stroke picks one at random.</summary>
    [Required] public List<DrawingData> drawings = [];

    private DrawingData? drawing;
    private int drawingTimes;

    public bool IsDrawingComplete => drawing is not null && drawingTimes >= drawing.requireDrawingTimes;

    protected override void OnObjectAwake()
    {
        SetDrawing(null);
        WhileEnabled(uiItem.Clicked, Wipe);
        var strips = new List<Detector>();
        detector.Object.GetAllInChildren(strips);
        foreach (var strip in strips)
        {
            WhileEnabled(strip.OnDetectorTriggerEnter, OnBrushMoved);
            WhileEnabled(strip.OnDetectorTriggerExit, OnBrushMoved);
        }
    }

    private void SetDrawing(DrawingData? next)
    {
        drawing = next;
        drawingTimes = 0;
        drawingImage.picture = next?.image;
        drawingImage.color = drawingMaskImage.color = Color.Clear;
        drawings.ForEach(other => other.drawingCompleteObject?.SetActive(false));
    }

    private void Wipe()
    {
        if (drawing is not null)
        {
            SetDrawing(null);
            PlayEffect(wipeEffect, loop: false);
            PlayShotSound(wipeShotSound);
        }
    }

    private void OnBrushMoved(Collider collider)
    {
        if (collider.Object.Get<Item_Paintbrush>() is { IsDragging: true })
        {
            Draw();
        }
    }

    private void Draw()
    {
        if (drawing is null)
        {
            SetDrawing(Stage.Random.Pick(drawings));
        }
        if (IsDrawingComplete)
        {
            return;
        }
        drawingTimes++;
        ShowProgress((float)drawingTimes / drawing!.requireDrawingTimes);
        var paper = uiItem.area.Bounds;
        PlayShotEffect(drawingShotEffect, new Vector3(paper.Center + Stage.Random.InCircle(1) * paper.Size / 2, Position.Z));
        PlayShotSound(drawingShotSound);
        if (IsDrawingComplete)
        {
            drawing.drawingCompleteObject?.SetActive(true);
            PlayEffect(drawing.drawingCompleteEffect, loop: false);
            PlayShotSound(drawing.drawingCompleteShotSound);
        }
    }

    /// <summary>Fades in the glow in the first half, and replaces it with the picture in the second.</summary>
    private void ShowProgress(float progress)
    {
        float colorShare = Math.Clamp(progress * 2, 0, 1);
        float pictureAlpha = Math.Clamp(progress * 2 - 1, 0, 1);
        float glowAlpha = progress <= 0.5f ? Math.Clamp(progress * 4, 0, 1) : 1 - pictureAlpha;
        drawingMaskImage.color = Color.Lerp(drawing!.startColor, drawing.endColor, colorShare).WithAlpha(glowAlpha);
        drawingImage.color = Color.White.WithAlpha(pictureAlpha);
    }

    public sealed class DrawingData
    {
        [Required] public Picture image = null!;

        /// <summary>Visible once the picture is complete.</summary>
        public SceneObject? drawingCompleteObject;
        public ParticleEffect? drawingCompleteEffect;
        public Sound? drawingCompleteShotSound;

        /// <summary>The colours between which the glow changes as it appears.</summary>
        public Color startColor = Color.White;
        public Color endColor = Color.White;

        public int requireDrawingTimes = 25;
    }
}
