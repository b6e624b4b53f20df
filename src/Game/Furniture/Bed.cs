using Marigold.Engine;

namespace Marigold.Game;

public sealed class Bed : SpotFurniture
{
    [Required] public SleepSpot sleepSpot = null!;
    public ParticleEffect? sleepingLoopEffect;
    public Sound? sleepingLoopSound;
    public ParticleEffect? sleepShotEffect;
    public Sound? sleepShotSound;

    /// <summary>The blanket, which is pulled up when a guest is put to bed.</summary>
    public Animator? blanket;

    protected override HoldingSpot Spot => sleepSpot;
    protected override UsageEffects Effects => new(sleepingLoopEffect, sleepingLoopSound, sleepShotEffect, sleepShotSound);

    protected override void OnAdd(DraggableObject guest)
    {
        blanket?.Play("tuck");
        (guest as Resident)?.Care.StartUseBed();
    }

    protected override void OnRemove(DraggableObject guest) => (guest as Resident)?.Care.StopUseBed();

    protected override void OnSettle(DraggableObject guest) => (guest as Resident)?.Care.DeepSleep();
}
