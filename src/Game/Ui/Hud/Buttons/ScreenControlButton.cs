namespace Marigold.Game;

/// <summary>Leads home, or into the palace.</summary>
public sealed class ScreenControlButton : UiButton
{
    public ScreenType screen;
    public bool showAds;

    protected override void OnButtonClick() => GameManager.SwitchScreen(screen, showAds);
}
