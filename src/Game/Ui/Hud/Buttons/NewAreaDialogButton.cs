namespace Marigold.Game;

/// <summary>Opens the dialog about a new area, unless the menu is open.</summary>
public sealed class NewAreaDialogButton : UiButton
{
    public bool playAnimate;

    protected override void OnButtonClick()
    {
        if (GameManager.GetPlayScreen() is { UiMode: UiMode.Normal } play)
        {
            play.newAreaDialog?.Show(playAnimate);
        }
    }
}
