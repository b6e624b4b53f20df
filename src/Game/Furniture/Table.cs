/*
 * Hands its keepSpot and the four optional effects and sounds to the base class through two
 * overrides, and adds no behaviour itself.
 */
using Marigold.Engine;

namespace Marigold.Game;

public sealed class Table : SpotFurniture
{
    [Required] public KeepSpot keepSpot = null!;
    public ParticleEffect? keepingLoopEffect;
    public Sound? keepingLoopSound;
    public ParticleEffect? keepShotEffect;
    public Sound? keepShotSound;

    protected override HoldingSpot Spot => keepSpot;
    protected override UsageEffects Effects => new(keepingLoopEffect, keepingLoopSound, keepShotEffect, keepShotSound);
}
