using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A packet of seeds, which never runs out. Held over soil, it sows them.</summary>
public sealed class Item_Seed : Item
{
    private const float PourTime = 1;

    public ParticleEffect? pourSeedEffect;
    public Sound? pourSeedShotSound;

    /// <summary>The crop that grows from the seeds.</summary>
    public CropType Crop { get; set; }

    public void PourSeedAnimate()
    {
        if (IsUsable)
        {
            Work.Begin(this, PourTime);
            anim?.Play("swing");
            PlayEffect(pourSeedEffect, loop: false);
            PlayShotSound(pourSeedShotSound);
        }
    }
}
