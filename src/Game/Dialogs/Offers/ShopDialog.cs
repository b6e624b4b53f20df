/*
 * Offers two ways to the same entry: buying unlocks it for good through the base class, while the
 * video offer just sets a temporary flag on its record. Fill puts the model, the rarity and both
 * offers on display, and ResetContent clears them. Either way ends the other: OnBought completes
 * the video offer, and UnlockTemporarily takes the entry, so nothing is left to buy.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Sells a character or an item for money, or lends it for a video until the game is closed.</summary>
public sealed class ShopDialog : PriceDialog
{
    [Required] public DisplayPoint displayPoint = null!;
    [Required] public Sprite rarityIcon = null!;
    [Required] public VideoOffer offer = null!;
    public ParticleEffect? shopEffect;
    public Sound? shopShotSound;
    public ParticleEffect? unlockEffect;
    public Sound? unlockShotSound;

    protected override string StatisticsName => "Shop_Buy";

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(offer.Taken, UnlockTemporarily);
    }

    protected override void Fill(CatalogueTarget target)
    {
        base.Fill(target);
        displayPoint.Show(target.Template);
        rarityIcon.picture = displayPoint.RarityIcon;
        offer.Open(GameConfig.Shop.TimeKey, GameConfig.Shop.VideoUnlockCooldown, GameConfig.Shop.FreeUnlockCooldown);
    }

    protected override void ResetContent()
    {
        base.ResetContent();
        displayPoint.Clear();
        rarityIcon.picture = null;
        offer.Withdraw();
    }

    protected override void OnBought(CatalogueTarget target)
    {
        offer.Complete();
        PlayEffect(shopEffect, loop: false);
        PlayShotSound(shopShotSound);
        displayPoint.Model?.TriggerAnimate();
        FinishLater(() => Announce(target));
    }

    private void UnlockTemporarily(bool isVideo)
    {
        var target = Take();
        target.UnlockRecord!.IsTemporaryUnlocked = true;
        Statistics.Count(
            "Shop_TemporaryUnlock", ("Type", target.Kind), ("Name", target.Name), ("Method", isVideo ? "VideoUnlock" : "FreeUnlock"));
        // This state lasts, because OnUpdate stops refreshing the button once the entry is taken.
        BuyButton.State = ButtonState.Disable;
        PlayEffect(unlockEffect, loop: false);
        PlayShotSound(unlockShotSound);
        displayPoint.Model?.TriggerAnimate();
        // Finishes without Announce, as the entry is only lent.
        FinishLater();
    }
}
