namespace Marigold.Game;

/// <summary>Opens or closes a popup. Closing needs no grown-up.</summary>
public sealed class PopupControlButton : GuardedButton
{
    public PopupType popup;
    public bool activate;

    protected override void OnButtonClick()
    {
        if (activate)
        {
            base.OnButtonClick();
        }
        else
        {
            Act();
        }
    }

    protected override void Act() => GameManager.GetPopup(popup)?.SetActivate(activate);
}
