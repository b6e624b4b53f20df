using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A book that reveals a secret when it is opened: money once a day, a sticker once only, or a character or item.</summary>
public sealed class Item_BookOfSecret : Item_Book
{
    /// <summary>Where the money appears, relative to the book.</summary>
    private static readonly Vector3 AbovePages = new(0, 50, 0);

    /// <summary>Played when the book is opened, and when the secret comes out.</summary>
    public ParticleEffect? discoveryShotEffect;
    public Sound? discoveryShotSound;
    public ParticleEffect? surpriseShotEffect;
    public Sound? surpriseShotSound;

    /// <summary>Seconds from the opening until the secret comes out.</summary>
    public float discoveryDelay;

    /// <summary>The kind of secret, and which one it is.</summary>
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
        SecretType.Reward => reward.IsAvailable,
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
            var found = Spawn(Template!, Axis.Position, playAnimate);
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
