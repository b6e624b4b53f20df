namespace Marigold.Game;

/// <summary>Opens or closes a popup. Only opening can require the parental gate.</summary>
public sealed class PopupControlButton : GuardedButton
{
    public PopupType popup;
    public bool activate;

    protected override void OnButtonClick() => GameManager.AskParent(Act, isNeeded: parentalGate && activate);

    protected override void Act() => GameManager.GetPopup(popup)?.SetActivate(activate);
}
