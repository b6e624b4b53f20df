using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stand that plays an effect and a sound when something is put on it.</summary>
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
