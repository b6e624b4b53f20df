using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A packet of seeds. Held over soil it pours them out, and it never runs out.</summary>
public sealed class Item_Seed : Item
{
    private const float PourTime = 1;

    public ParticleEffect? pourSeedEffect;
    public Sound? pourSeedShotSound;

    /// <summary>Whoever lets it go too early is told how it is done.</summary>
    public ItemThought? thought;

    private bool hasPoured;

    /// <summary>What grows out of them.</summary>
    public CropType Crop { get; set; }

    public void PourSeedAnimate()
    {
        if (!IsDoingSomething && !IsStackParent)
        {
            hasPoured = true;
            Work.Begin(this, PourTime, () => { });
            anim?.Play("swing");
            PlayEffect(pourSeedEffect, loop: false);
            PlayShotSound(pourSeedShotSound);
            thought?.Forget();
        }
    }

    /// <summary>It fell onto the soil, and nobody held it there.</summary>
    public void AskForHand()
    {
        if (!hasPoured)
        {
            thought?.ThinkOf(sprite.picture);
        }
    }

    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        hasPoured = false;
    }
}
