/*
 * Builds the sticker book from one content table, with one page for each StickerCollection value.
 * Other code uses the enum value as the index of a page and a sticker's position as its number, so
 * both orders must stay stable. Without the content file there are no pages at all.
 */
using Marigold.Engine;

namespace Marigold.Game;

public enum StickerCollection
{
    EnchantedForest,
    PalaceOfSurprise,
    RoyalHall,
    PuzzleHall,
    DuchessBedroom,
    DressingRoom,
    Bathroom,
    DiningHall,
    KitchenHall,
    FlowerGarden,
    SwimmingPool,
    RoofTopPalace,
    MysteriousLand,
    MagicMarble,
}

/// <summary>The pages of the sticker book. Saved games identify a sticker by its index on its page.</summary>
public sealed class StickerBookConfig : Configuration<StickerBookConfig>
{
    private List<StickerCollectionConfig> stickerCollections = [];

    public static List<StickerCollectionConfig> StickerCollections => Instance.stickerCollections;

    private protected override void Complete(RecordReader reader)
    {
        if (reader.Content.Find("config/Stickers") is { } book)
        {
            string[] pages = Enum.GetNames<StickerCollection>();
            // A page missing from content becomes an empty one instead of being skipped. Otherwise
            // the pages after it would move up: without RoyalHall (2), PuzzleHall would land at
            // index 2 instead of 3.
            stickerCollections = [.. pages.Select(page => ReadPage(reader, book.Find(page) ?? Node.Empty(book.File, book.Line)))];
            foreach (var unknown in book.Entries.Where(entry => !pages.Contains(entry.Key)))
            {
                reader.Problems.Add(book.File, unknown.Line, $"\"{unknown.Key}\" isn't a page of the sticker book.");
            }
        }
    }

    private static StickerCollectionConfig ReadPage(RecordReader reader, Node page)
    {
        var collection = new StickerCollectionConfig();
        foreach (var (name, sticker) in reader.ReadTable<StickerConfig>(page))
        {
            // The name is the key in the table, not a field of the record; StickerData.Find
            // compares it with the second part of a path.
            sticker.Name = name;
            collection.Stickers.Add(sticker);
        }
        return collection;
    }

    public sealed class StickerCollectionConfig
    {
        public List<StickerConfig> Stickers { get; } = [];
    }

    public sealed class StickerConfig
    {
        public string Name { get; internal set; } = "???";
        [Main] public Texture2dString Image { get; init; } = new();
    }
}
