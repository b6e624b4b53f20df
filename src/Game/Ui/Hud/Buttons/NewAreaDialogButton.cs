namespace Marigold.Game;

/// <summary>Tells of an area that is still to be found, while the menu is closed.</summary>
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
