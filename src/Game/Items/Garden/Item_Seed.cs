using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A packet of seeds, which never runs out. Held over soil, it sows them.</summary>
public sealed class Item_Seed : Item
{
    private const float PourTime = 1;

    public ParticleEffect? pourSeedEffect;
    public Sound? pourSeedShotSound;

    /// <summary>Shown when the packet is dropped onto soil instead of being held over it.</summary>
    public ItemThought? thought;

    private bool hasPoured;

    /// <summary>The crop that grows from the seeds.</summary>
    public CropType Crop { get; set; }

    public void PourSeedAnimate()
    {
        if (IsUsable)
        {
            hasPoured = true;
            Work.Begin(this, PourTime);
            anim?.Play("swing");
            PlayEffect(pourSeedEffect, loop: false);
            PlayShotSound(pourSeedShotSound);
            thought?.Hide();
        }
    }

    /// <summary>Reminds the player to hold the packet over the soil, unless it has just been used.</summary>
    public void ShowHint()
    {
        if (!hasPoured)
        {
            thought?.Show(sprite.picture);
        }
    }

    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        hasPoured = false;
    }
}
