using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The products that are sold for real money, and the look of their shop.</summary>
public sealed partial class IapConfig : Configuration<IapConfig>
{
    private List<ProductConfig> products = [];
    public ShopConfig shop = new();
    public StoreConfig store = new();

    /// <summary>Saved games identify a product by its index in this list.</summary>
    public static List<ProductConfig> Products => Instance.products;
    public static ShopConfig Shop => Instance.shop;
    public static StoreConfig Store => Instance.store;

    /// <summary>The index of the first product with exactly this identifier, or -1.</summary>
    public static int FindProductIndex(string id) => Products.FindIndex(product => product.Id == id);

    private protected override void Complete(RecordReader reader)
    {
        if (reader.Content.Find("config/Products") is { } table)
        {
            products = [.. reader.ReadTable<ProductConfig>(table).Values];
        }
    }

    /// <summary>Settings of the simulated store.</summary>
    public sealed class StoreConfig
    {
        public StoreAnswer Answer { get; init; }
        public string Currency { get; init; } = "EUR";

        /// <summary>Identifiers of the products that the buyer already owns.</summary>
        public List<string> Account { get; init; } = [];
    }

    public sealed class ShopConfig
    {
        /// <summary>Whether the player has to pass the parental gate before buying.</summary>
        public bool ParentalGate { get; init; }
        public ClassLevelConfig ClassLevel { get; init; } = new();
        public PromotionConfig Promotion { get; init; } = new();
    }

    public sealed class ClassLevelConfig
    {
        [KeyedBy(typeof(ClassLevel))] public List<Texture2dString> Labels { get; init; } = [];
        [KeyedBy(typeof(ClassLevel))] public List<Color> TextColors { get; init; } = [];

        /// <summary>Colours of the titles on these labels.</summary>
        [KeyedBy(typeof(ClassLevel))] public List<Color> TextMaterials { get; init; } = [];
    }

    public sealed class PromotionConfig
    {
        [KeyedBy(typeof(PromotionBadge))] public List<Texture2dString> Badges { get; init; } = [];
    }
}
