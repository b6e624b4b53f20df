using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A hanger for garments. A finger that touches it picks up the garment that has hung there longest.</summary>
public sealed class Hanger : SpotFurniture
{
    [Required] public HangSpot hangSpot = null!;
    public ParticleEffect? hangingLoopEffect;
    public Sound? hangingLoopSound;
    public ParticleEffect? hangShotEffect;
    public Sound? hangShotSound;

    protected override HoldingSpot Spot => hangSpot;
    protected override UsageEffects Effects => new(hangingLoopEffect, hangingLoopSound, hangShotEffect, hangShotSound);

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(uiItem.Pressed, Give);
        RefreshTouchTarget();
    }

    protected override void OnAdd(DraggableObject guest) => RefreshTouchTarget();

    protected override void OnRemove(DraggableObject guest) => RefreshTouchTarget();

    /// <summary>Lets touches through an empty hanger, to what is behind it.</summary>
    private void RefreshTouchTarget() => touchArea.Enabled = hangSpot.ChildObjects.Count > 0;

    private void Give()
    {
        if (hangSpot is { ControlSpotMode: not ControlSpotMode.Lock, ChildObjects: [var garment, ..] } && uiItem.Finger is { } finger)
        {
            garment.UiItem.TakeOver(finger);
        }
    }
}
