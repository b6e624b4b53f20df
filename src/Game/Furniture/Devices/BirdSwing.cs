using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A swing for one animal that can hold on to it.</summary>
public sealed class BirdSwing : SwayingFurniture
{
    [Required] public ClingSpot clingSpot = null!;
    public ParticleEffect? swingLoopEffect;
    public Sound? swingLoopSound;
    public float swingDuration = 5;

    protected override IEnumerable<GuestSpot?> Spots => [clingSpot];
    protected override Sway Sway => new("swing", swingDuration, swingLoopEffect, swingLoopSound);

    [Operation]
    public void Swing() => Begin();
}
