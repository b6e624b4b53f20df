namespace Marigold.Game;

// The dialogs of the play screen. They always stay active: hidden ones are moved out of view.
public sealed partial class PlayScreen
{
    public DailyRewardDialog? dailyRewardDialog;
    public DiscoveriesDialog? discoveriesDialog;
    public ShopDialog? shopDialog;
    public SecretShopDialog? secretShopDialog;
    public SurpriseRewardDialog? surpriseRewardDialog;
    public UnlockAreaDialog? unlockAreaDialog;
    public UnlockZoneDialog? unlockZoneDialog;
    public VideoRewardDialog? videoRewardDialog;
    public VideoUnlockDialog? videoUnlockDialog;
    public UnboxingGiftDialog? unboxingGiftDialog;
    public MessageDialog? newAreaDialog;

    /// <summary>Whether a dialog offers a character or an item from the dock.</summary>
    public bool IsOffering => IsShown(shopDialog) || IsShown(secretShopDialog) || IsShown(videoUnlockDialog) || IsShown(unboxingGiftDialog);

    /// <summary>Whether any dialog is open.</summary>
    public bool IsDialogOpen => AllDialogs.Exists(IsShown);

    private List<UiDialog> AllDialogs
    {
        get
        {
            var dialogs = new List<UiDialog>();
            Object.GetAllInChildren(dialogs);
            return dialogs;
        }
    }

    /// <summary>The dialogs that open from the menu.</summary>
    private UiDialog?[] MenuDialogs => [shopDialog, secretShopDialog, videoUnlockDialog, videoRewardDialog, unboxingGiftDialog];

    public void HideMenuDialogs(bool playAnimate) => Array.ForEach(MenuDialogs, dialog => dialog?.Hide(playAnimate));

    /// <summary>Opens the dialog that offers a character or an item from the dock, in place of any other.</summary>
    /// <param name="onUnlocked">Called when the player has unlocked it.</param>
    public void Offer(CatalogueTarget target, BoxMode mode, Action onUnlocked)
    {
        OfferDialog? dialog = mode switch
        {
            BoxMode.Shop when target.Entry!.IsSecret => secretShopDialog,
            BoxMode.Shop => shopDialog,
            BoxMode.ViedoUnlock => videoUnlockDialog,
            BoxMode.UnboxingGift => unboxingGiftDialog,
            _ => null,
        };
        if (dialog is null || Array.Exists(MenuDialogs, static other => other is { IsForced: true }))
        {
            return;
        }
        dialog.ClearEvent();
        dialog.OnComplete.Add(OnComplete);
        dialog.Init(target);
        dialog.Show(playAnimate: true);
        Array.ForEach(Array.FindAll(MenuDialogs, other => other != dialog), static other => other?.Hide(playAnimate: true));

        void OnComplete(bool success)
        {
            dialog.OnComplete.Remove(OnComplete);
            if (success)
            {
                onUnlocked();
            }
        }
    }

    public void HideAllDialogs(bool playAnimate) => AllDialogs.ForEach(dialog => dialog.Hide(playAnimate));

    private static bool IsShown(UiObject? dialog) => dialog is { IsDisplaying: true };
}
