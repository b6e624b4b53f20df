using System.Diagnostics;
using Marigold.Desktop;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>
/// A new player's first minute in the real window, and two walks through all areas. Without a graphics card all pictures and what
/// draws them are in its memory, too: some 100 MB.
/// </summary>
internal static class TourFigures
{
    private const int UntilHome = 240;
    private const int InFirstArea = 900;
    private const int InEachArea = 150;
    private const int Wait = 10; // milliseconds: sounds are made meanwhile, as in a play

    public static void Report()
    {
        string folder = Directory.CreateTempSubdirectory("marigold-bench").FullName;
        using var save = new SaveFile(Path.Combine(folder, "game.save"));
        using var window = new PlayWindow(Task.Run(() => new GameLoop(save, GameLoop.FirstScene, [])));
        window.IsFixedTimeStep = false;
        Play(window, UntilHome);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Figure.Print("tour: work in the longest frame of the first area", Play(window, InFirstArea), 50, "ms");
        double first = Walk(window);
        Figure.Print("tour: memory after a walk through all areas", first, 300, "MB");
        Figure.Print("tour: what another walk adds", Walk(window) - first, 20, "MB");
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Returns the megabytes that are held afterwards.</summary>
    private static double Walk(PlayWindow window)
    {
        foreach (var area in Enum.GetValues<AreaId>())
        {
            GameManager.SwitchArea(area, 0.5f, showAds: false);
            Play(window, InEachArea);
        }
        using var self = Process.GetCurrentProcess();
        return self.WorkingSet64 / 1e6;
    }

    /// <summary>Returns how long this thread worked in the longest frame: other programs would disturb any other measure.</summary>
    private static double Play(PlayWindow window, int frames)
    {
        double longest = 0;
        for (int i = 0; i < frames; i++)
        {
            double start = ThreadClock.Milliseconds;
            window.RunOneFrame();
            longest = Math.Max(longest, ThreadClock.Milliseconds - start);
            Thread.Sleep(Wait);
        }
        return longest;
    }
}
