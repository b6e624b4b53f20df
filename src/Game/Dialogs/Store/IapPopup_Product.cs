using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows the name, content and price of a product.</summary>
public abstract class IapPopup_Product : UiObject
{
    [Required] public Sprite productIcon = null!;

    /// <summary>The centre of the picture.</summary>
    public Vector2 iconMiddle;
    public Vector2 maxIconSize = new(200, 200);

    /// <summary>Shown once the product is purchased.</summary>
    [Required] public SceneObject completeIcon = null!;
    [Required] public Sprite promotionBadge = null!;
    [Required] public Frame titleBg = null!;
    [Required] public Text titleText = null!;
    [Required] public Text priceText = null!;

    /// <summary>Lists the numbers of areas, people, animals, spirits and items in the product.</summary>
    [Required] public Text detailText = null!;

    // Longer texts are scaled down.
    public float maxTitleWidth = 280;
    public float maxDetailWidth = 330;

    protected IapConfig.ProductConfig? Product { get; private set; }

    protected bool IsPurchased => Product is { } product && GameData.IapProducts[IapConfig.Products.IndexOf(product)].IsPurchased;

    /// <summary>The text after each number.</summary>
    protected abstract IReadOnlyList<string> Labels { get; }

    protected void Display(int index)
    {
        Product = IapConfig.Products[index];
        RefreshProduct();
    }

    protected virtual void RefreshProduct()
    {
        if (Product is not { } product)
        {
            return;
        }
        var offer = IapManager.GetProduct(product.Id);
        var look = IapConfig.Shop.ClassLevel;
        int level = (int)product.ClassLevel;
        completeIcon.SetActive(IsPurchased);
        productIcon.Show(product.Icon.Picture, iconMiddle, maxIconSize);
        promotionBadge.picture = IapConfig.Shop.Promotion.Badges.ElementAtOrDefault((int)product.PromotionBadge)?.Picture;
        titleBg.picture = look.Labels[level].Picture!;
        titleText.color = look.TextMaterials[level];
        titleText.Write(offer?.Title ?? product.Name, maxTitleWidth);
        priceText.color = look.TextColors[level];
        priceText.text = offer?.PriceText ?? "???";
        detailText.Write(string.Concat(Count(product).Select(Describe)), maxDetailWidth);
    }

    private string Describe(int count, int icon) =>
        count > 0 ? string.Create(CultureInfo.InvariantCulture, $"<size=100%><sprite={icon}><size=75%>{count}{Labels[icon]}") : "";

    /// <summary>Numbers of areas, people, animals, spirits and items. An entry that several parts of a bundle unlock counts once.</summary>
    private static int[] Count(IapConfig.ProductConfig product)
    {
        List<CatalogueTarget> all = [.. product.Parts.SelectMany(static part => part.Unlocked).Distinct(), .. product.Parts.SelectMany(static part => part.Gifts)];
        int areas = product.Parts.Any(static part => part.UnlockGame) ? World.GetLockAreaCount() : 0;
        return [areas, Of(CatalogueKind.Human), Of(CatalogueKind.Animal), Of(CatalogueKind.Spirit), Of(CatalogueKind.Item)];

        int Of(CatalogueKind kind) => all.Count(target => target.Kind == kind);
    }
}
