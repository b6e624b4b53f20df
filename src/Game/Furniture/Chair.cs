/*
 * Hands the sit spot and its four optional effects and sounds to SpotFurniture, whose handlers
 * start, stop and play them as guests come and go.
 */
using Marigold.Engine;

namespace Marigold.Game;

public sealed class Chair : SpotFurniture
{
    [Required] public SitSpot sitSpot = null!;
    public ParticleEffect? sittingLoopEffect;
    public Sound? sittingLoopSound;
    public ParticleEffect? sitShotEffect;
    public Sound? sitShotSound;

    protected override HoldingSpot Spot => sitSpot;
    protected override UsageEffects Effects => new(sittingLoopEffect, sittingLoopSound, sitShotEffect, sitShotSound);
}
