using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Records in the book what the player finds or makes for the first time, and announces it a moment later.</summary>
public static class Discoveries
{
    /// <summary>The tag of pending announcements.</summary>
    private static readonly Tag Delayed = "delayed-discovery";

    /// <summary>Seconds between touching a sticker and its announcement.</summary>
    private const float StickerDelay = 1;

    /// <summary>Seconds until the next try while a dialog, a popup or the home screen is open.</summary>
    internal const float RetryDelay = 0.5f;

    /// <param name="found">The announcement is dropped if this is gone by then.</param>
    public static void Announce(DraggableObject found, float delay) => Announce(found, found.Target, delay);

    /// <param name="target">Its catalogue entry. Nothing happens if there is none, or if it is already discovered.</param>
    public static void Announce(DraggableObject found, CatalogueTarget? target, float delay)
    {
        if (target is not { IsListed: true, Record.IsDiscovered: false } discovered)
        {
            return;
        }
        MarkDiscovered(discovered.Record, found, delay, dialog => dialog.Discover(discovered));
    }

    /// <param name="source">The object on which the sticker was found.</param>
    public static void Announce(StickerData sticker, PlayObject source) =>
        MarkDiscovered(sticker.Record, source, StickerDelay, dialog =>
            dialog.DiscoverySticker((int)sticker.stickerCollection, sticker.stickerId));

    private static void MarkDiscovered(DiscoveryData record, PlayObject found, float delay, Action<DiscoveriesDialog> fill)
    {
        record.IsDiscovered = true;
        GameData.SaveSoon();
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        ShowLater(found, delay, fill);
    }

    /// <summary>Shows the announcement after the delay, or later if it can't be shown yet.</summary>
    private static void ShowLater(PlayObject found, float delay, Action<DiscoveriesDialog> fill) =>
        found.Stage.Tweens.Delay(delay, Delayed, () =>
        {
            bool isGone = !found.Exists() || found is DraggableObject { IsRemoving: true };
            if (isGone || GameManager.GetPlayScreen() is not { discoveriesDialog: { } dialog } screen)
            {
                return;
            }
            if (screen.IsDialogOpen || GameManager.GetCurrentScreen() != ScreenType.Play || GameManager.IsPopupOpen)
            {
                ShowLater(found, RetryDelay, fill);
                return;
            }
            fill(dialog);
            dialog.Show(playAnimate: false);
        });
}
