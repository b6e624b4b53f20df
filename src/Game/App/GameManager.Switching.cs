/*
 * Runs a switch of screen or area in three steps: BeginSwitch raises the load popup and stops the
 * music, GoTo changes the game behind it at once, and EndSwitchLater waits for CurtainTime before
 * EndSwitch shows dialogs, starts the new music and lowers the popup. That waiting delay is also
 * the lock, since IsSwitching only asks whether a tween with its tag runs. Day and night change
 * without the popup; just the music may follow later, under a tag of its own.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Switches between the screens, between the areas, and between day and night. While the curtain is closed, further switches are ignored.
public sealed partial class GameManager
{
    private const float CurtainTime = 1;

    /// <summary>Seconds for which the old music plays on while the light changes.</summary>
    private const float MusicDelay = 1;

    /// <summary>
    /// False until the play screen is first entered, which opens the starter area at its section.
    /// Later entries return to the world's current area.
    /// </summary>
    private bool hasEnteredPlay;

    private Tag Switching => TagOf("_delayed-call");
    private bool IsSwitching => Stage.Tweens.IsRunning(Switching);
    private Tag DelayedMusic => TagOf("_delayed-music");

    private PlayScreen Play => screens.play;

    public static void SwitchScreen(ScreenType screen, bool showAds)
    {
        if (Live is { IsSwitching: false } game)
        {
            game.BeginSwitch(showAds);
            game.GoTo(screen);
            game.EndSwitchLater(isNewArea: false);
        }
    }

    /// <param name="area">The area to show, which may be the current one.</param>
    /// <param name="section">The place in the area to show: 0 is the left edge, 1 the right.</param>
    public static void SwitchArea(AreaId area, float section, bool showAds)
    {
        if (Live is { IsSwitching: false, screens.CurrentScreen: ScreenType.Play } game)
        {
            game.BeginSwitch(showAds);
            game.GoTo(area, section);
            game.EndSwitchLater(isNewArea: true);
        }
    }

    public static void SwitchTimeCycle(DayNightCycle cycle, bool playAnimate)
    {
        if (Live is { IsSwitching: false, screens.CurrentScreen: ScreenType.Play } game)
        {
            game.SwitchCycle(cycle, playAnimate);
        }
    }

    private void BeginSwitch(bool showAds)
    {
        if (showAds)
        {
            ShowInterstitial();
        }
        // Music still waiting from a change of light would otherwise start behind the popup.
        Stage.Tweens.Kill(DelayedMusic);
        Play.ResetTouch();
        GetPopup(PopupType.Load)?.SetActivate(true);
        audios.DisableForceMusic();
        audios.StopMusic();
    }

    private void EndSwitchLater(bool isNewArea)
    {
        Reachability.Check();
        Stage.Tweens.Delay(CurtainTime, Switching, () => EndSwitch(isNewArea));
    }

    private void EndSwitch(bool isNewArea)
    {
        if (screens.CurrentScreen == ScreenType.Play)
        {
            Play.ShowStartupDialogs(isNewArea);
        }
        audios.StopShotSound();
        audios.PlayMusic(screens.CurrentScreen == ScreenType.Play ? World.CurrentArea?.GetMusic() : screens.home.ScreenMusic, force: false);
        GetPopup(PopupType.Load)?.SetActivate(false);
    }

    private void GoTo(ScreenType screen)
    {
        screens.SetCurrentScreen(screen);
        if (screen == ScreenType.Home)
        {
            world.HideAllArea();
        }
        else if (hasEnteredPlay)
        {
            // Without a section, the camera isn't scrolled to a new place.
            GoTo(world.CurrentWorldArea, null);
        }
        else
        {
            hasEnteredPlay = true;
            GoTo(world.starterArea, world.starterAreaSection);
        }
    }

    private void GoTo(AreaId area, float? section)
    {
        // The area comes first, because ScrollToSection multiplies the section by the length of
        // the current area. Unlocking also comes before scrolling, because a locked screen ignores
        // camera moves.
        world.SwitchArea(area);
        Play.UnlockScreen();
        if (section is { } newSection)
        {
            Play.ScrollToSection(newSection);
        }
        Play.ResetUiMode();
        Play.HideAllDialogs(playAnimate: false);
    }

    private void SwitchCycle(DayNightCycle cycle, bool playAnimate)
    {
        // Read before the world switches, so that the two can be compared. An unchanged cycle
        // still reaches the world but leaves the music alone.
        var before = GameData.World.Cycle;
        world.SwitchTimeCycle(cycle);
        if (cycle == before)
        {
            return;
        }
        Stage.Tweens.Kill(DelayedMusic);
        if (playAnimate)
        {
            Stage.Tweens.Delay(MusicDelay, DelayedMusic, PlayMusicOfArea);
        }
        else
        {
            PlayMusicOfArea();
        }
    }

    private static void PlayMusicOfArea() => PlayMusic(World.CurrentArea?.GetMusic(), force: false);
}
