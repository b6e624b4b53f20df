using System.Diagnostics;
using Marigold.Desktop;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>
/// A new player's first minute in the real window, and two visits to all areas. Without a graphics card, the memory includes the textures
/// and the software renderer: some 100 MB. Its first run on a computer also compiles the shaders, which adds 100 ms to one frame.
/// </summary>
internal static class TourFigures
{
    private const int UntilHome = 240;
    private const int InFirstArea = 900;
    private const int InEachArea = 150;
    private const int Wait = 10; // milliseconds between frames, so that sounds are synthesised meanwhile as in a real game

    public static void Report()
    {
        string folder = Directory.CreateTempSubdirectory("marigold-bench").FullName;
        using var save = new SaveFile(Path.Combine(folder, "game.save"));
        using var window = new PlayWindow(Task.Run(() => new GameLoop(save, GameLoop.FirstScene, [])));
        window.IsFixedTimeStep = false;
        Play(window, UntilHome);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Figure.Print("tour: longest frame in the first area", Play(window, InFirstArea), 50, "ms");
        double first = VisitAll(window);
        Figure.Print("tour: memory after visiting all areas", first, 300, "MB");
        Figure.Print("tour: memory added by a second visit", VisitAll(window) - first, 20, "MB");
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Visits all areas. Returns the megabytes in use afterwards.</summary>
    private static double VisitAll(PlayWindow window)
    {
        foreach (var area in Enum.GetValues<AreaId>())
        {
            GameManager.SwitchArea(area, 0.5f, showAds: false);
            Play(window, InEachArea);
        }
        using var self = Process.GetCurrentProcess();
        return self.WorkingSet64 / 1e6;
    }

    /// <summary>Returns the processor time of the longest frame, which other programs don't affect.</summary>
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
