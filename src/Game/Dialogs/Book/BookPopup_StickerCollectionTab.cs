/*
 * Shows one collection of stickers at a time and marks its new ones as seen. BookPage calls
 * ShowPage when the tab is enabled and when a page is turned while it is; ShowPage hides the other
 * pages and lets Fill update the current one from the sticker records.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The stickers, with a page for each collection. Undiscovered ones are silhouettes.</summary>
public sealed class BookPopup_StickerCollectionTab : BookPage
{
    private static readonly Color Shadow = new(0, 0, 0, 0.25f);

    /// <summary>Plays at each sticker that is shown for the first time.</summary>
    public ParticleEffect? newShotEffect;
    public Sound? newShotSound;
    /// <summary>
    /// The position is the value of the collection. A null entry still counts as a page, but shows
    /// nothing.
    /// </summary>
    [KeyedBy(typeof(StickerCollection))] public List<BookPopup_CollectionPage?> collectionsPages = [];

    protected override int PageCount => collectionsPages.Count;

    protected override void ShowPage()
    {
        for (int i = 0; i < collectionsPages.Count; i++)
        {
            collectionsPages[i]?.Object.SetActive(i == CurrentPage);
        }
        if (collectionsPages.ElementAtOrDefault(CurrentPage) is { } page)
        {
            Fill(page, (StickerCollection)CurrentPage);
        }
    }

    private void Fill(BookPopup_CollectionPage page, StickerCollection collection)
    {
        // Removes the effects of an earlier visit. The loop runs over a copy, as returned effects
        // may leave the list of children.
        foreach (var effect in page.effectPoint.Children.ToArray())
        {
            effect.ReturnToPool();
        }
        for (int i = 0; i < page.stickerImages.Count; i++)
        {
            var sticker = new StickerData(collection, i);
            var image = page.stickerImages[i];
            image.picture = sticker.Picture;
            image.color = sticker.Record.IsDiscovered ? Color.White : Shadow;
            if (sticker.Record.IsNew)
            {
                // Set before the event, as the book's listener reads the records again to update
                // its icons.
                sticker.Record.IsDisplayed = true;
                GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
                PlayShotEffect(newShotEffect, page.effectPoint, image.Position);
                PlayShotSound(newShotSound);
            }
        }
    }
}
