using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What can be bought for real money, and how the shop for it looks.</summary>
public sealed partial class IapConfig : Configuration<IapConfig>
{
    private List<ProductConfig> products = [];
    public ShopConfig shop = new();
    public StoreConfig store = new();

    /// <summary>A product's place in the list is the number that saved games keep.</summary>
    public static List<ProductConfig> Products => Instance.products;
    public static ShopConfig Shop => Instance.shop;
    public static StoreConfig Store => Instance.store;

    /// <summary>The place of the first product with exactly this identifier, or -1.</summary>
    public static int FindProductIndex(string id) => Products.FindIndex(product => product.Id == id);

    private protected override void Complete(RecordReader reader)
    {
        if (reader.Content.Find("config/Products") is { } table)
        {
            products = [.. reader.ReadTable<ProductConfig>(table).Values];
        }
    }

    /// <summary>The stand-in for a store.</summary>
    public sealed class StoreConfig
    {
        public StoreAnswer Answer { get; init; }
        public string Currency { get; init; } = "EUR";

        /// <summary>The identifiers of what the buyer has had before.</summary>
        public List<string> Account { get; init; } = [];
    }

    public sealed class ShopConfig
    {
        /// <summary>Whether a grown-up has to be asked before anything is bought.</summary>
        public bool ParentalGate { get; init; }
        public ClassLevelConfig ClassLevel { get; init; } = new();
        public PromotionConfig Promotion { get; init; } = new();
    }

    public sealed class ClassLevelConfig
    {
        [KeyedBy(typeof(ClassLevel))] public List<Texture2dString> Labels { get; init; } = [];
        [KeyedBy(typeof(ClassLevel))] public List<Color> TextColors { get; init; } = [];

        /// <summary>The colours of the titles, each on its label.</summary>
        [KeyedBy(typeof(ClassLevel))] public List<Color> TextMaterials { get; init; } = [];
    }

    public sealed class PromotionConfig
    {
        [KeyedBy(typeof(PromotionBadge))] public List<Texture2dString> Badges { get; init; } = [];
    }
}
