namespace Marigold.Game;

// The dialogs of play. They are never inactive: a hidden one waits out of view.
public sealed partial class PlayScreen
{
    public UiObject? dailyRewardDialog;
    public DiscoveriesDialog? discoveriesDialog;
    public OfferDialog? shopDialog;
    public OfferDialog? secretShopDialog;
    public UiObject? surpriseRewardDialog;
    public UiObject? unlockAreaDialog;
    public UiObject? unlockZoneDialog;
    public VideoRewardDialog? videoRewardDialog;
    public OfferDialog? videoUnlockDialog;
    public OfferDialog? unboxingGiftDialog;
    public UiObject? newAreaDialog;

    /// <summary>A dialog offers somebody or something from the dock.</summary>
    public bool IsOffering => IsShown(shopDialog) || IsShown(secretShopDialog) || IsShown(videoUnlockDialog) || IsShown(unboxingGiftDialog);

    /// <summary>Hides the dialogs to which the menu leads.</summary>
    public void HideMenuDialogs(bool playAnimate) =>
        Hide(playAnimate, shopDialog, secretShopDialog, videoRewardDialog, videoUnlockDialog, unboxingGiftDialog);

    public void HideAllDialogs(bool playAnimate) => Hide(
        playAnimate,
        dailyRewardDialog, discoveriesDialog, shopDialog, secretShopDialog, surpriseRewardDialog, unlockAreaDialog,
        unlockZoneDialog, videoRewardDialog, videoUnlockDialog, unboxingGiftDialog, newAreaDialog);

    private static bool IsShown(UiObject? dialog) => dialog is { IsDisplaying: true };

    private static void Hide(bool playAnimate, params ReadOnlySpan<UiObject?> panels)
    {
        foreach (var panel in panels)
        {
            panel?.Hide(playAnimate);
        }
    }
}
