namespace Marigold.Game;

// The dialogs of play. They are never inactive: a hidden one waits out of view.
public sealed partial class PlayScreen
{
    public UiObject? dailyRewardDialog;
    public DiscoveriesDialog? discoveriesDialog;
    public UiObject? shopDialog;
    public UiObject? secretShopDialog;
    public UiObject? surpriseRewardDialog;
    public UiObject? unlockAreaDialog;
    public UiObject? unlockZoneDialog;
    public UiObject? videoRewardDialog;
    public UiObject? videoUnlockDialog;
    public UiObject? unboxingGiftDialog;
    public UiObject? newAreaDialog;

    /// <summary>Hides the dialogs to which the menu leads.</summary>
    public void HideMenuDialogs(bool playAnimate) =>
        Hide(playAnimate, shopDialog, secretShopDialog, videoRewardDialog, videoUnlockDialog, unboxingGiftDialog);

    public void HideAllDialogs(bool playAnimate) => Hide(
        playAnimate,
        dailyRewardDialog, discoveriesDialog, shopDialog, secretShopDialog, surpriseRewardDialog, unlockAreaDialog,
        unlockZoneDialog, videoRewardDialog, videoUnlockDialog, unboxingGiftDialog, newAreaDialog);

    private static void Hide(bool playAnimate, params ReadOnlySpan<UiObject?> panels)
    {
        foreach (var panel in panels)
        {
            panel?.Hide(playAnimate);
        }
    }
}
