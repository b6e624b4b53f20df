namespace Marigold.Game;

/// <summary>Opens or closes the menu of the play screen.</summary>
public sealed class GameUiControlButton : UiButton
{
    public UiMode mode;
    public bool playAnimate;

    protected override void OnButtonClick() => GameManager.GetPlayScreen()?.SwitchUiMode(mode, playAnimate);
}
