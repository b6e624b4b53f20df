namespace Marigold.Game;

/// <summary>The book of everybody and everything that the player has found.</summary>
public sealed class BookPopup : Popup
{
    /// <summary>Something was found that the book has not shown yet.</summary>
    public bool HasNotification =>
        HasNews(GameData.HumanCharacters) || HasNews(GameData.AnimalCharacters) || HasNews(GameData.SpiritCharacters)
        || HasNews(GameData.SpecialItems) || HasNews(GameData.SpecialFoods)
        || GameData.StickerCollections.Exists(collection => HasNews(collection.Stickers));

    private static bool HasNews<T>(List<T> records) where T : DiscoveryData =>
        records.Exists(record => record.IsDiscovered && !record.IsDisplayed);
}
