using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Asks whether the player likes the game, and leads to its page in the store.</summary>
public sealed class RateUsPopup : Popup
{
    [Required] public TouchItem rateUiItem = null!;
    [Required] public Text titleText = null!;

    /// <summary>Only grown-ups may leave the game.</summary>
    public bool parentalGate;

    protected override void OnObjectAwake()
    {
        titleText.text = $"Enjoying {Application.ProductName} ?";
        WhileEnabled(rateUiItem.Clicked, () => GameManager.AskGrownUp(OpenStorePage, isNeeded: parentalGate));
    }

    private void OpenStorePage()
    {
        Links.OpenStorePage();
        SetActivate(false);
    }
}
