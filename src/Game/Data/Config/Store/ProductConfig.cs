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

/// <summary>A bundle unlocks nothing itself, only through the single products in it.</summary>
public enum SellType
{
    Single,
    Bundle,
}

public sealed partial class IapConfig
{
    private static readonly CatalogueKind[] Kinds = [CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit, CatalogueKind.Item];

    public sealed class ProductConfig
    {
        /// <summary>Whether the product is registered with the store.</summary>
        public bool Available { get; init; } = true;
        public string Id { get; init; } = "com.product.id";
        public string Name { get; init; } = "Product Name";
        public ProductType ProductType { get; init; }
        public ClassLevel ClassLevel { get; init; }
        public PromotionBadge PromotionBadge { get; init; }
        public Texture2dString Icon { get; init; } = new();
        public List<Texture2dString> Screenshots { get; init; } = [];

        /// <summary>The price in the simulated store. Real stores set their own.</summary>
        public float Price { get; init; }
        public SellType SellType { get; init; }

        /// <summary>Whether it unlocks the full game: no advertising, and all entries that require it.</summary>
        public bool UnlockGame { get; init; }

        /// <summary>Whether it unlocks all entries that otherwise require watching videos.</summary>
        public bool UnlockWatchAdsObjects { get; init; }
        [Id("HumanCharacter")] public List<int> UnlockHumanCharacters { get; init; } = [];
        [Id("AnimalCharacter")] public List<int> UnlockAnimalCharacters { get; init; } = [];
        [Id("SpiritCharacter")] public List<int> UnlockSpiritCharacters { get; init; } = [];
        [Id("SpecialItem")] public List<int> UnlockSpecialItems { get; init; } = [];
        [Id("Product")] public List<int> UnlockProducts { get; init; } = [];

        /// <summary>The single products in it: the product itself or those of the bundle. Bundles in a bundle are ignored.</summary>
        public IEnumerable<ProductConfig> Parts => SellType == SellType.Single
            ? [this]
            : UnlockProducts.Select(static index => Products[index]).Where(static part => part.SellType == SellType.Single);

        /// <summary>The catalogue entries that it unlocks because of their unlock method.</summary>
        public IEnumerable<CatalogueTarget> Unlocked => Kinds.SelectMany(CatalogueTarget.All).Where(target => target.Entry!.UnlockMethod switch
        {
            UnlockMethod.UnlockGame => UnlockGame,
            UnlockMethod.WatchVideo => UnlockWatchAdsObjects,
            _ => false,
        });

        /// <summary>The catalogue entries that come as gifts.</summary>
        public IEnumerable<CatalogueTarget> Gifts =>
            Kinds.Zip([UnlockHumanCharacters, UnlockAnimalCharacters, UnlockSpiritCharacters, UnlockSpecialItems])
                .SelectMany(static gifts => gifts.Second.Select(index => new CatalogueTarget(gifts.First, index)));
    }
}
