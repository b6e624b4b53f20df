namespace Marigold.Game;

// The dialogs of play. They are never inactive: a hidden one waits out of view.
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

    /// <summary>A dialog offers somebody or something from the dock.</summary>
    public bool IsOffering => IsShown(shopDialog) || IsShown(secretShopDialog) || IsShown(videoUnlockDialog) || IsShown(unboxingGiftDialog);

    /// <summary>The dialogs to which the menu leads.</summary>
    private UiDialog?[] MenuDialogs => [shopDialog, secretShopDialog, videoUnlockDialog, videoRewardDialog, unboxingGiftDialog];

    public void HideMenuDialogs(bool playAnimate) => Hide(playAnimate, MenuDialogs);

    /// <summary>Opens the dialog in which somebody from the dock can be won, in place of all others; not while the dock leaves.</summary>
    /// <param name="won">The player has got her.</param>
    public void Offer(CatalogueTarget target, BoxMode mode, Action won)
    {
        OfferDialog? dialog = mode switch
        {
            BoxMode.Shop when target.Entry!.IsSecret => secretShopDialog,
            BoxMode.Shop => shopDialog,
            BoxMode.ViedoUnlock => videoUnlockDialog,
            BoxMode.UnboxingGift => unboxingGiftDialog,
            _ => null,
        };
        if (UiMode != UiMode.Menu || dialog is null || Array.Exists(MenuDialogs, static other => other is { IsForced: true }))
        {
            return;
        }
        dialog.ClearEvent();
        dialog.OnComplete.Add(Answer);
        dialog.Init(target);
        dialog.Show(playAnimate: true);
        Hide(playAnimate: false, Array.FindAll(MenuDialogs, other => other != dialog));

        void Answer(bool success)
        {
            dialog.OnComplete.Remove(Answer);
            if (success)
            {
                won();
            }
        }
    }

    /// <summary>Before another room comes.</summary>
    public void HideAllDialogs(bool playAnimate)
    {
        var dialogs = new List<UiDialog>();
        Object.GetAllInChildren(dialogs);
        dialogs.ForEach(dialog => dialog.Hide(playAnimate));
    }

    private static bool IsShown(UiObject? dialog) => dialog is { IsDisplaying: true };

    private static void Hide(bool playAnimate, params ReadOnlySpan<UiObject?> panels)
    {
        foreach (var panel in panels)
        {
            panel?.Hide(playAnimate);
        }
    }
}
