/*
 * Runs a sale. Fill shows the price, OnUpdate keeps the buy button in step with the player's
 * money, and a click runs Buy, which takes the offer, pays, unlocks the entry and hands over to
 * OnBought, where the subclass decides how the dialog ends. Overrides of OnObjectAwake, Fill and
 * ResetContent have to call the base, which connects the button and fills or clears the price.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Sells an entry of the dock for stars, hearts or diamonds.</summary>
public abstract class PriceDialog : OfferDialog
{
    [Required] public Sprite currencyIcon = null!;
    [Required] public Text priceText = null!;
    [Required] public TouchItem buyUiItem = null!;
    [Required] public SceneObject enableStateBuyButton = null!;
    [Required] public SceneObject disableStateBuyButton = null!;
    [Required] public SceneObject completeStateBuyButton = null!;

    protected StateButton BuyButton => field ??=
        new(buyUiItem, enableStateBuyButton, disableStateBuyButton, complete: completeStateBuyButton);

    /// <summary>The name of the sales in the statistics.</summary>
    protected abstract string StatisticsName { get; }

    protected abstract void OnBought(CatalogueTarget target);

    protected override void OnObjectAwake() => WhileEnabled(buyUiItem.Clicked, Buy);

    /// <summary>Enables the button as soon as there is enough money.</summary>
    protected override void OnUpdate() => RefreshBuyButton();

    protected override void Fill(CatalogueTarget target)
    {
        currencyIcon.picture = GameConfig.Currency.Icons[(int)target.Entry!.CurrencyType].Picture;
        priceText.text = target.Entry.PriceValue.ToString(CultureInfo.InvariantCulture);
        RefreshBuyButton();
    }

    protected override void ResetContent()
    {
        base.ResetContent();
        HidePrice();
        BuyButton.State = ButtonState.Hidden;
    }

    /// <summary>
    /// The exact price is enough: 50 stars buy an entry that costs 50.
    /// </summary>
    private static bool IsAffordable(CatalogueEntry entry) => GameData.Player.Money[(int)entry.CurrencyType] >= entry.PriceValue;

    private void RefreshBuyButton()
    {
        // Without an offer the button is left alone, so the Complete state set by Buy survives the
        // next update.
        if (Offered?.Entry is { } entry)
        {
            BuyButton.State = IsAffordable(entry) ? ButtonState.Enable : ButtonState.Disable;
        }
    }

    private void Buy()
    {
        if (IsForced || Offered?.Entry is not { } entry || !IsAffordable(entry))
        {
            return;
        }
        // Taking the entry before paying makes a second click return above; the price is still at
        // hand in the local entry.
        var bought = Take();
        GameData.Player.Money[(int)entry.CurrencyType] -= entry.PriceValue;
        Unlock(bought);
        Statistics.Count(StatisticsName, ("Type", bought.Kind), ("Name", bought.Name), ("Currency", entry.CurrencyType), ("Price", entry.PriceValue));
        GameManager.TriggerEvent(GameEvent.UpdateMoney);
        HidePrice();
        BuyButton.State = ButtonState.Complete;
        OnBought(bought);
    }

    private void HidePrice()
    {
        currencyIcon.picture = null;
        priceText.text = "";
    }
}
