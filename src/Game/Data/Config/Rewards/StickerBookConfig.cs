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

/// <summary>The pages of the sticker book. A sticker's place on its page is the number that saved games keep.</summary>
public sealed class StickerBookConfig : Configuration<StickerBookConfig>
{
    [KeyedBy(typeof(StickerCollection))] public List<StickerCollectionConfig> stickerCollections = [];

    public static List<StickerCollectionConfig> StickerCollections => Instance.stickerCollections;

    public sealed class StickerCollectionConfig
    {
        [Main] public List<StickerConfig> Stickers { get; init; } = [];
    }

    public sealed class StickerConfig
    {
        public string Name { get; init; } = "???";
        public Texture2dString Image { get; init; } = new();
    }
}
