using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The page of a product, with screenshots and a button to buy it.</summary>
public sealed class IapPopup_ProductPage : IapPopup_Product
{
    /// <summary>Its close button leads back to the list.</summary>
    [Required] public UiWindow window = null!;
    [OwnPart] public SlideIn slideIn = null!;
    [Required] public TouchItem buyUiItem = null!;
    [Required] public SceneObject buyButton = null!;
    [Required] public ScrollArea screenshotScrollArea = null!;
    public float screenshotSpace = 20;
    public ParticleEffect? buyEffect;
    public Sound? buyShotSound;

    /// <summary>Plays when the store has answered, but nothing was bought.</summary>
    public Sound? refuseShotSound;

    private readonly List<SceneObject> screenshots = [];

    protected override IReadOnlyList<string> Labels { get; } =
        ["  Unlock all areas\n", "  Human Characters\n", "  Animal Characters\n", "  Spirit Characters\n", "  Special Items\n"];

    private StateButton BuyButton => field ??= new(buyUiItem, buyButton);

    /// <summary>Opens the page of a product, unless another one is open, on which a purchase may be in progress.</summary>
    public void DisplayProduct(int index)
    {
        if (slideIn.IsOpen)
        {
            return;
        }
        slideIn.Open();
        window.PlayOpening();
        Display(index);
        ShowScreenshots(IapConfig.Products[index].Screenshots);
    }

    public void Close(bool playAnimate) => slideIn.Close(playAnimate);

    protected override void OnObjectAwake()
    {
        WhileEnabled(window.closeUiItem.Clicked, () => Close(playAnimate: true));
        WhileEnabled(buyUiItem.Clicked, AskToBuy);
        WhileListening(GameEvent.UpdateIap, Celebrate);
        WhileListening(GameEvent.IapPurchaseProductComplate, () => PlayShotSound(IsPurchased ? null : refuseShotSound));
    }

    protected override void RefreshProduct()
    {
        base.RefreshProduct();
        BuyButton.State = IsPurchased ? ButtonState.Hidden : ButtonState.Enable;
    }

    private void ShowScreenshots(List<Texture2dString> pictures)
    {
        screenshots.ForEach(static screenshot => screenshot.Destroy());
        screenshots.Clear();
        float x = screenshotSpace;
        foreach (var picture in pictures.Select(static name => name.Picture).OfType<Picture>())
        {
            var screenshot = Stage.Create(string.Create(CultureInfo.InvariantCulture, $"screenshot-{screenshots.Count + 1:00}"), screenshotScrollArea.content);
            screenshot.Add<Sprite>().picture = picture;
            screenshot.LocalPosition = new(x + picture.Bounds.Size.X / 2, 0, 0);
            screenshots.Add(screenshot);
            x += picture.Bounds.Size.X + screenshotSpace;
        }
        screenshotScrollArea.ContentLength = x;
        screenshotScrollArea.SetSilently(0);
    }

    private void AskToBuy()
    {
        if (!IapManager.IsTransacting())
        {
            GameManager.AskParent(Buy, isNeeded: IapConfig.Shop.ParentalGate);
        }
    }

    private void Buy()
    {
        if (Product is { } product && !IsPurchased)
        {
            IapManager.PurchaseProduct(product.Id);
            Object.GetInParents<IapPopup>()?.RefreshTransacting();
        }
    }

    private void Celebrate()
    {
        RefreshProduct();
        if (IsPurchased)
        {
            PlayEffect(buyEffect, loop: false);
            PlayShotSound(buyShotSound);
        }
    }
}
