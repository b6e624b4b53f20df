using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The shop for real money. It shows the products as soon as the store is open.</summary>
public sealed class IapPopup : Popup
{
    public enum PageType
    {
        StoreCatalog,
        StoreLoading,
        StoreError,
    }

    [Required] public SceneObject storeCatalogPage = null!;
    [Required] public SceneObject storeLoadingPage = null!;
    [Required] public SceneObject storeErrorPage = null!;

    /// <summary>Shown while a purchase or a restore is in progress.</summary>
    [Required] public SceneObject transactingObject = null!;

    /// <summary>Tries again to reach the store.</summary>
    [Required] public TouchItem retryUiItem = null!;

    public void SwitchPage(PageType page)
    {
        storeCatalogPage.SetActive(page == PageType.StoreCatalog);
        storeLoadingPage.SetActive(page == PageType.StoreLoading);
        storeErrorPage.SetActive(page == PageType.StoreError);
    }

    /// <summary>Shows whether a request to the store is in progress. Call this after sending one.</summary>
    internal void RefreshTransacting() => transactingObject.SetActive(IapManager.IsTransacting());

    protected override void OnObjectAwake()
    {
        WhileEnabled(retryUiItem.Clicked, RefreshPage);
        WhileListening(GameEvent.IapInitStoreSuccess, RefreshPage);
        WhileListening(GameEvent.IapInitStoreFail, () => SwitchPage(PageType.StoreError));
        WhileListening(GameEvent.IapPurchaseProductComplate, RefreshTransacting);
        WhileListening(GameEvent.IapRestorePurchasesComplate, RefreshTransacting);
    }

    protected override void OnObjectEnable()
    {
        RefreshPage();
        RefreshTransacting();
    }

    private void RefreshPage()
    {
        if (IapManager.IsInitStore())
        {
            SwitchPage(PageType.StoreCatalog);
        }
        else
        {
            SwitchPage(PageType.StoreLoading);
            IapManager.InitStore(); // it may answer at once
        }
    }
}
