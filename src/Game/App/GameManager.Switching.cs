using Marigold.Engine;

namespace Marigold.Game;

// Switching between day and night.
public sealed partial class GameManager
{
    /// <summary>The old music goes on for a moment while the light changes.</summary>
    private const float MusicDelay = 1;

    private Tag DelayedMusic => TagOf("_delayed-music");

    public static void SwitchTimeCycle(DayNightCycle cycle, bool playAnimate)
    {
        if (Live is { } game && game.screens.CurrentScreen == ScreenType.Play)
        {
            game.SwitchCycle(cycle, playAnimate);
        }
    }

    private void SwitchCycle(DayNightCycle cycle, bool playAnimate)
    {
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
