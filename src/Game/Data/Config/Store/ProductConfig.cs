using Marigold.Engine;

namespace Marigold.Game;

public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}

public enum ClassLevel
{
    Common,
    Uncommon,
    Rare,
    Epic,
    Legendary,
}

public enum PromotionBadge
{
    None,
    BestValue,
}

/// <summary>A bundle unlocks nothing itself, but the single products in it.</summary>
public enum SellType
{
    Single,
    Bundle,
}

public sealed partial class IapConfig
{
    public sealed class ProductConfig
    {
        /// <summary>Whether the store is told of the product at all.</summary>
        public bool Available { get; init; } = true;
        public string Id { get; init; } = "com.product.id";
        public string Name { get; init; } = "Product Name";
        public ProductType ProductType { get; init; }
        public ClassLevel ClassLevel { get; init; }
        public PromotionBadge PromotionBadge { get; init; }
        public string? Icon { get; init; }
        public List<string> Screenshots { get; init; } = [];
        public SellType SellType { get; init; }

        /// <summary>The full game: no advertising, and everything that waits for it.</summary>
        public bool UnlockGame { get; init; }

        /// <summary>Everything that would otherwise take videos.</summary>
        public bool UnlockWatchAdsObjects { get; init; }
        [Id("HumanCharacter")] public List<int> UnlockHumanCharacters { get; init; } = [];
        [Id("AnimalCharacter")] public List<int> UnlockAnimalCharacters { get; init; } = [];
        [Id("SpiritCharacter")] public List<int> UnlockSpiritCharacters { get; init; } = [];
        [Id("SpecialItem")] public List<int> UnlockSpecialItems { get; init; } = [];
        [Id("Product")] public List<int> UnlockProducts { get; init; } = [];
    }
}
