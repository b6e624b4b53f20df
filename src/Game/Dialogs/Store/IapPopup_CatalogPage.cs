using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The list of products: bundles first, purchased products last.</summary>
public sealed class IapPopup_CatalogPage : UiObject
{
    /// <summary>Restores earlier purchases.</summary>
    [Required] public TouchItem restoreUiItem = null!;
    [Required] public IapPopup_ProductPage productPage = null!;
    [Required] public ScrollArea productScrollArea = null!;
    [Required] public IapPopup_ProductBox productBoxPrefab = null!;
    public float productBoxSpace = 20;

    private readonly List<IapPopup_ProductBox> boxes = [];

    protected override void OnObjectAwake()
    {
        WhileEnabled(restoreUiItem.Clicked, Restore);
        WhileListening(GameEvent.UpdateIap, RefreshProductBoxes);
    }

    protected override void OnObjectEnable()
    {
        productPage.Close(playAnimate: false);
        restoreUiItem.Object.SetActive(IapManager.CanRestore);
        RefreshProductBoxes();
    }

    private void RefreshProductBoxes()
    {
        boxes.ForEach(static box => box.Object.Destroy());
        boxes.Clear();
        float width = productBoxPrefab.boxSize.X;
        float x = productBoxSpace;
        foreach (int product in ListedProducts())
        {
            var box = Stage.CopyInto(productBoxPrefab.Object, productScrollArea.content, new(x + width / 2, 0, 0)).Get<IapPopup_ProductBox>()!;
            box.InitBox(productPage, product);
            boxes.Add(box);
            x += width + productBoxSpace;
        }
        productScrollArea.ContentLength = x;
    }

    /// <summary>The products to list. A bundle is left out once the player owns a part of it.</summary>
    private static IEnumerable<int> ListedProducts() =>
        IapManager.GetProducts()
            .Where(static product => product.IsAvailable)
            .Select(static product => IapConfig.FindProductIndex(product.Id))
            .Where(static product => !IsBundle(product) || !IapConfig.Products[product].UnlockProducts.Exists(IsPurchased))
            .OrderBy(static product => IsBundle(product) ? 0 : IsPurchased(product) ? 2 : 1);

    private static bool IsBundle(int product) => IapConfig.Products[product].SellType == SellType.Bundle;

    private static bool IsPurchased(int product) => GameData.IapProducts[product].IsPurchased;

    private void Restore()
    {
        IapManager.RestorePurchases();
        Object.GetInParents<IapPopup>()?.RefreshTransacting();
    }
}
