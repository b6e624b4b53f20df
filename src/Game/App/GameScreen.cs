/*
 * Keeps the current screen, and shows its object while hiding the other one. The value changes in
 * SetCurrentScreen alone.
 */
using Marigold.Engine;

namespace Marigold.Game;

public enum ScreenType
{
    Home,
    Play,
}

/// <summary>The game's two screens, one of which is shown.</summary>
public sealed class GameScreen
{
    [Required] public HomeScreen home = null!;
    [Required] public PlayScreen play = null!;

    public ScreenType CurrentScreen { get; private set; }

    public SceneObject? EffectParent => CurrentScreen == ScreenType.Play ? play.EffectParent : home.EffectParent;

    public void SetCurrentScreen(ScreenType screen)
    {
        // Set before the event, so that listeners that ask for the current screen get the new one.
        CurrentScreen = screen;
        GameManager.TriggerEvent(GameEvent.SwitchScreen);
        home.Object.SetActive(screen == ScreenType.Home);
        play.Object.SetActive(screen == ScreenType.Play);
    }
}
