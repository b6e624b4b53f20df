using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A packet of seeds. Held over soil it pours them out, and it never runs out.</summary>
public sealed class Item_Seed : Item
{
    private const float PourTime = 1;

    public ParticleEffect? pourSeedEffect;
    public Sound? pourSeedShotSound;

    /// <summary>What grows out of them.</summary>
    public CropType Crop { get; set; }

    public void PourSeedAnimate()
    {
        if (!IsDoingSomething && !IsStackParent)
        {
            Work.Begin(this, PourTime, () => { });
            anim?.Play("swing");
            PlayEffect(pourSeedEffect, loop: false);
            PlayShotSound(pourSeedShotSound);
        }
    }
}
