using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Hides something that comes out a moment after it was opened: money once a day, a sticker once for all, or somebody.</summary>
public sealed class Item_BookOfSecret : Item_Book
{
    /// <summary>Money flies up from here.</summary>
    private static readonly Vector3 AbovePages = new(0, 50, 0);

    /// <summary>What is seen and heard when it begins, and when the secret comes out.</summary>
    public ParticleEffect? discoveryShotEffect;
    public Sound? discoveryShotSound;
    public ParticleEffect? surpriseShotEffect;
    public Sound? surpriseShotSound;

    /// <summary>The seconds between the two.</summary>
    public float discoveryDelay;

    /// <summary>What it hides, and which.</summary>
    public SecretType secretType;
    public SecretReward reward = new();
    public AnimalData animalData = new();
    public ItemData itemData = new();
    public SpiritData spiritData = new();
    public StickerData stickerData = new();

    private bool isSecretRevealed;

    private DraggableObject? Template => secretType.Find(animalData, itemData, spiritData)?.Find<DraggableObject>();

    private bool HasSecret => secretType switch
    {
        SecretType.Reward => reward.IsThere,
        SecretType.Sticker => !stickerData.Record.IsDiscovered,
        _ => !isSecretRevealed && Template is not null,
    };

    public override void SetOpened(bool opened, bool playAnimate)
    {
        base.SetOpened(opened, playAnimate);
        if (opened && IsOpened && !IsDoingSomething && HasSecret)
        {
            Discover(playAnimate);
        }
    }

    private void Discover(bool playAnimate)
    {
        if (playAnimate)
        {
            PlayShotEffect(discoveryShotEffect, Axis);
            PlayShotSound(discoveryShotSound);
        }
        Work.Begin(this, discoveryDelay, () =>
        {
            if (IsOpened)
            {
                Reveal(playAnimate);
            }
        });
    }

    private void Reveal(bool playAnimate)
    {
        if (secretType == SecretType.Reward)
        {
            reward.PayOut(Stage, Axis.Position + AbovePages, () => Surprise(playAnimate));
            return;
        }
        if (secretType == SecretType.Sticker)
        {
            Discoveries.Announce(stickerData, this);
        }
        else
        {
            isSecretRevealed = true;
            var found = BringOut(Template!, Axis.Position, playAnimate);
            PutDown(found, playAnimate);
            World.Authentication(found);
            GetAreaParent()?.AddChild(found);
        }
        Surprise(playAnimate);
    }

    private void Surprise(bool playAnimate)
    {
        if (playAnimate && this.Exists())
        {
            PlayShotEffect(surpriseShotEffect);
            PlayShotSound(surpriseShotSound);
        }
    }
}
