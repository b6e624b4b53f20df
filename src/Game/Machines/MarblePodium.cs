using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stand whose hollows chime when something is put into them.</summary>
public sealed class MarblePodium : FixedObject
{
    [Required] public List<KeepSpot?> keepSpots = [];
    public ParticleEffect? putMarbleShotEffect;
    public Sound? putMarbleShotSound;

    protected override void OnObjectAwake() => keepSpots.ForEach(spot => spot?.OnOrganizeChildComplete.Add((marble, playAnimate) =>
    {
        if (playAnimate)
        {
            PlayShotEffect(putMarbleShotEffect, marble.Position);
            PlayShotSound(putMarbleShotSound);
        }
    }));
}
