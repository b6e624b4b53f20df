using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A picture comes out while a brush is rubbed over the board, first as a glow, then by itself. A tap wipes it off.</summary>
public sealed class MagicDrawingBoard : FixedObject
{
    private const float WipeTime = 0.35f;

    [Required] public TouchItem uiItem = null!;

    /// <summary>Counts each time that a brush comes over it or leaves it. So do those below it: one alone would leave out the corners.</summary>
    [Required] public Detector detector = null!;
    [Required] public Sprite drawingImage = null!;

    /// <summary>The glow.</summary>
    [Required] public Sprite drawingMaskImage = null!;

    /// <summary>At first somebody has rubbed a corner free already: else nobody would know that there is anything below.</summary>
    [Required] public Sprite cornerImage = null!;

    /// <summary>What was wiped off fades here, while the next picture may already begin.</summary>
    [Required] public Sprite wipedImage = null!;
    public ParticleEffect? drawingShotEffect;
    public Sound? drawingShotSound;
    public ParticleEffect? wipeEffect;
    public Sound? wipeShotSound;

    /// <summary>Chance chooses one at the first stroke.</summary>
    [Required] public List<DrawingData> drawings = [];

    private DrawingData? drawing;

    /// <summary>Whose corner is free, until it is wiped off.</summary>
    private DrawingData? begun;
    private int drawingTimes;

    public bool IsDrawingComplete => drawing is not null && drawingTimes >= drawing.requireDrawingTimes;

    protected override void OnObjectAwake()
    {
        SetDrawing(null);
        begun = Stage.Random.Pick(drawings);
        cornerImage.picture = begun.corner;
        WhileEnabled(uiItem.Clicked, Wipe);
        var places = new List<Detector>();
        detector.Object.GetAllInChildren(places);
        foreach (var place in places)
        {
            WhileEnabled(place.OnDetectorTriggerEnter, met => Feel(met, place));
            WhileEnabled(place.OnDetectorTriggerExit, met => Feel(met, place));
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
            (wipedImage.picture, wipedImage.color) = (drawingImage.picture, drawingImage.color);
            Stage.Tweens.Kill(DelayedCall);
            Stage.Tweens.Color(() => wipedImage.color, color => wipedImage.color = color, Color.White.WithAlpha(0), WipeTime, DelayedCall);
            SetDrawing(null);
            begun = null;
            cornerImage.picture = null;
            PlayEffect(wipeEffect, loop: false);
            PlayShotSound(wipeShotSound);
        }
    }

    private void Feel(Collider met, Detector place)
    {
        if (met.Object.Get<Item_Paintbrush>() is { IsTouching: true, IsDragging: true })
        {
            Draw(place);
        }
    }

    private void Draw(Detector place)
    {
        if (drawing is null)
        {
            SetDrawing(begun ?? Stage.Random.Pick(drawings));
        }
        if (IsDrawingComplete)
        {
            return;
        }
        drawingTimes++;
        ShowProgress((float)drawingTimes / drawing!.requireDrawingTimes);
        var rubbed = place.detectorCollider.Bounds;
        PlayShotEffect(drawingShotEffect, new Vector3(rubbed.Center + Stage.Random.InCircle(1) * rubbed.Size / 2, Position.Z));
        PlayShotSound(drawingShotSound);
        if (IsDrawingComplete)
        {
            drawing.drawingCompleteObject?.SetActive(true);
            PlayEffect(drawing.drawingCompleteEffect, loop: false);
            PlayShotSound(drawing.drawingCompleteShotSound);
        }
    }

    /// <summary>In the first half the glow comes, in the second it gives way to the picture.</summary>
    private void ShowProgress(float share)
    {
        float come = Math.Clamp(share * 2, 0, 1);
        float gone = Math.Clamp(share * 2 - 1, 0, 1);
        float glow = share <= 0.5f ? Math.Clamp(share * 4, 0, 1) : 1 - gone;
        drawingMaskImage.color = Color.Lerp(drawing!.startColor, drawing.endColor, come).WithAlpha(glow);
        drawingImage.color = Color.White.WithAlpha(gone);
        cornerImage.color = Color.White.WithAlpha(1 - gone);
    }

    public sealed class DrawingData
    {
        [Required] public Picture image = null!;

        /// <summary>The corner of it that is seen from the start.</summary>
        public Picture? corner;

        /// <summary>Is there as soon as the picture is complete.</summary>
        public SceneObject? drawingCompleteObject;
        public ParticleEffect? drawingCompleteEffect;
        public Sound? drawingCompleteShotSound;

        /// <summary>The colours of the glow, from the first stroke to the last.</summary>
        public Color startColor = Color.White;
        public Color endColor = Color.White;

        public int requireDrawingTimes = 25;
    }
}
