using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Locked objects can't be taken out. The box shows how to unlock them, and a tap opens the dialog for that.
public partial class DockPanel_Box
{
    private const float UnlockTime = 2;

    /// <summary>Receives taps while the object is locked.</summary>
    [Required] public TouchItem uiItem = null!;

    /// <summary>Shown depending on the mode.</summary>
    [Required] public SceneObject shopObject = null!;
    [Required] public SceneObject secretShopObject = null!;
    [Required] public SceneObject videoUnlockObject = null!;
    [Required] public SceneObject freeUnlockObject = null!;
    [Required] public SceneObject iapShopObject = null!;
    [Required] public SceneObject unboxingGiftObject = null!;
    [Required] public Sprite currencyIcon = null!;
    [Required] public Text priceText = null!;

    /// <summary>Width for the price. Longer numbers are scaled down.</summary>
    public float maxPriceWidth = 62;
    public ParticleEffect? unlockShotEffect;
    public Sound? unlockShotSound;

    public BoxMode BoxMode { get; private set; }

    /// <summary>The catalogue entry of the object, unless the object is only a copy.</summary>
    private CatalogueTarget? Target => Collected is { } thing && DockPanel.IsGenuine(thing) ? thing.Target : null;

    /// <summary>Updates the mode from the player's record of the entry.</summary>
    internal void RefreshBoxMode() => SetBoxMode(Target is { UnlockRecord: { IsUnlocked: false, IsTemporaryUnlocked: false } record } target
        ? target.Entry!.UnlockMethod switch
        {
            UnlockMethod.Buy => BoxMode.Shop,
            UnlockMethod.WatchVideo => BoxMode.ViedoUnlock,
            UnlockMethod.UnlockGame => BoxMode.IapShop,
            UnlockMethod.Special when record.IsGiftUnlocked => BoxMode.UnboxingGift,
            _ => BoxMode.Normal,
        }
        : BoxMode.Normal);

    private void SetBoxMode(BoxMode mode)
    {
        BoxMode = CacheMode || Collected is null ? BoxMode.Normal : mode;
        bool isSecret = BoxMode == BoxMode.Shop && Target!.Value.Entry!.IsSecret;
        bool isHidden = isSecret || BoxMode == BoxMode.UnboxingGift;
        var reach = BoxMode == BoxMode.Normal ? DraggableMode.Collect : DraggableMode.Lock;
        if (Collected is { } thing && thing.DraggableMode != reach)
        {
            thing.SwitchMode(reach);
        }
        SetWidth(isHidden ? minWidth : OwnWidth);
        collectPoint.SetActive(!isHidden);
        uiItem.Object.SetActive(BoxMode != BoxMode.Normal);
        shopObject.SetActive(BoxMode == BoxMode.Shop);
        secretShopObject.SetActive(isSecret);
        videoUnlockObject.SetActive(BoxMode == BoxMode.ViedoUnlock && !GameData.Player.UnlockGame);
        freeUnlockObject.SetActive(BoxMode == BoxMode.ViedoUnlock && GameData.Player.UnlockGame);
        iapShopObject.SetActive(BoxMode == BoxMode.IapShop);
        unboxingGiftObject.SetActive(BoxMode == BoxMode.UnboxingGift);
        if (BoxMode == BoxMode.Shop)
        {
            var entry = Target!.Value.Entry!;
            currencyIcon.picture = GameConfig.Currency.Icons[(int)entry.CurrencyType].Picture;
            priceText.Write(entry.PriceValue.ToString(CultureInfo.InvariantCulture), maxPriceWidth);
        }
    }

    private void HandleClick()
    {
        if (BoxMode == BoxMode.IapShop)
        {
            GameManager.GetPopup(PopupType.IapShop)?.SetActivate(true);
        }
        else if (Target is { } target && GameManager.GetPlayScreen() is { } play)
        {
            play.Offer(target, BoxMode, Unlock);
        }
    }

    /// <summary>Celebrates that the object was unlocked. After that, it can be taken out.</summary>
    private void Unlock()
    {
        if (BoxMode == BoxMode.Normal)
        {
            return;
        }
        uiItem.Object.SetActive(false);
        PlayShotEffect(unlockShotEffect, Object, Position + new Vector3(0, 0, -10));
        PlayShotSound(unlockShotSound);
        Stage.Tweens.Delay(UnlockTime, DelayedCall, () =>
        {
            SetBoxMode(BoxMode.Normal);
            row.Refit();
        });
    }
}
