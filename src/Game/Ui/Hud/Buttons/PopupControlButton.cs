namespace Marigold.Game;

/// <summary>Opens or closes a popup. Closing needs no grown-up.</summary>
public sealed class PopupControlButton : GuardedButton
{
    public PopupType popup;
    public bool activate;

    protected override void OnButtonClick() => GameManager.AskGrownUp(Act, isNeeded: parentalGate && activate);

    /// <summary>Where there is no such popup, there is no button.</summary>
    protected override void OnObjectAwake() => Object.SetActive(GameManager.GetPopup(popup) is not null);

    protected override void Act() => GameManager.GetPopup(popup)?.SetActivate(activate);
}
