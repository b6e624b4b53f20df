namespace Marigold.Game;

/// <summary>Switches to the home screen or to the palace.</summary>
public sealed class ScreenControlButton : UiButton
{
    public ScreenType screen;
    public bool showAds;

    protected override void OnButtonClick() => GameManager.SwitchScreen(screen, showAds);
}
