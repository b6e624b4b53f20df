/*
 * Creates one Ripples on awaking and attaches it to the water area, whose events then drive the
 * rings, splashes and sound with this pool as owner.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A pool with ripples around everything in the water.</summary>
public sealed class SwimmingPool : Furniture
{
    [Required] public WaterArea waterArea = null!;
    public ParticleEffect? waterRippleEnhanceEffect;
    public ParticleEffect? waterRippleShotEffect;
    public Sound? waterRippleShotSound;

    protected override void OnObjectAwake() =>
        new Ripples(this, waterRippleEnhanceEffect, waterRippleShotEffect, waterRippleShotSound).AddTo(waterArea);
}
