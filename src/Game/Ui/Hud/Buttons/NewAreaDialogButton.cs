namespace Marigold.Game;

/// <summary>Tells about new areas, while the menu is closed.</summary>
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
