namespace Marigold.Game;

/// <summary>Opens or closes a popup. Only opening can require the parental gate.</summary>
public sealed class PopupControlButton : GuardedButton
{
    public PopupType popup;
    public bool activate;

    protected override void OnButtonClick() => GameManager.AskParent(Act, isNeeded: parentalGate && activate);

    /// <summary>Hides the button if there is no such popup.</summary>
    protected override void OnObjectAwake() => Object.SetActive(GameManager.GetPopup(popup) is not null);

    protected override void Act() => GameManager.GetPopup(popup)?.SetActivate(activate);
}
