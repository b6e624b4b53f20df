using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Asks whether the player likes the game, and opens its page in the store.</summary>
public sealed class RateUsPopup : Popup
{
    [Required] public TouchItem rateUiItem = null!;
    [Required] public Text titleText = null!;

    /// <summary>Whether the player has to pass the parental gate to open the store.</summary>
    public bool parentalGate;

    protected override void OnObjectAwake()
    {
        titleText.text = $"Enjoying {Application.ProductName} ?";
        WhileEnabled(rateUiItem.Clicked, () => GameManager.AskParent(OpenStorePage, isNeeded: parentalGate));
    }

    private void OpenStorePage()
    {
        Links.OpenStorePage();
        SetActivate(false);
    }
}
