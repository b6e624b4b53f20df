using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whoever or whatever is met or made for the first time is kept in the book, and announced a moment later.</summary>
public static class Discoveries
{
    /// <summary>What the book has to announce is announced one at a time.</summary>
    private static readonly Tag Delayed = "delayed-discovery";

    /// <summary>So long a found sticker takes into the book.</summary>
    private const float StickingTime = 1;
    private const float UntilNext = 0.5f;

    /// <param name="found">Who must still be there when it is announced.</param>
    public static void Announce(DraggableObject found, float delay) => Announce(found, found.Target, delay);

    /// <param name="target">Its line in the catalogue; nothing happens if it has none, or is known.</param>
    public static void Announce(DraggableObject found, CatalogueTarget? target, float delay)
    {
        if (target is not { IsListed: true, Record.IsDiscovered: false } discovered)
        {
            return;
        }
        Tell(discovered.Record, found, delay, dialog => dialog.Discover(discovered));
    }

    /// <param name="place">Where it was found.</param>
    public static void Announce(StickerData sticker, PlayObject place) =>
        Tell(sticker.Record, place, StickingTime, dialog => dialog.DiscoverySticker((int)sticker.stickerCollection, sticker.stickerId));

    private static void Tell(DiscoveryData record, PlayObject found, float delay, Action<DiscoveriesDialog> name)
    {
        record.IsDiscovered = true;
        GameData.SaveSoon();
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        Show(found, delay, name);
    }

    /// <summary>What was found meanwhile, perhaps by another finger, waits until the last find was seen.</summary>
    private static void Show(PlayObject found, float delay, Action<DiscoveriesDialog> name) => found.Stage.Tweens.Delay(delay, Delayed, () =>
    {
        if (!found.Exists() || GameManager.GetPlayScreen()?.discoveriesDialog is not { } dialog)
        {
            return;
        }
        if (dialog.IsDisplaying)
        {
            Show(found, UntilNext, name);
            return;
        }
        name(dialog);
        dialog.Show(playAnimate: false);
    });
}
