using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Perches with a bell, which rings when an animal is put on one or when it is tapped.</summary>
public sealed class BellBirdPerch : SwayingFurniture
{
    public List<ClingSpot?> clingSpots = [];
    public ParticleEffect? ringLoopEffect;
    public Sound? ringLoopSound;
    public float ringDuration = 2.5f;

    protected override IEnumerable<GuestSpot?> Spots => clingSpots;
    protected override Sway Sway => new("ring", ringDuration, ringLoopEffect, ringLoopSound);

    public void Ring() => Begin();

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(uiItem.Clicked, Ring);
    }
}
