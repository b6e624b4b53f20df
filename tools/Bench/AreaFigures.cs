using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>The real areas on a lively evening, with all that moves, burns, twinkles and sleeps in them.</summary>
internal static class AreaFigures
{
    private const int Frames = 300;

    public static void Report()
    {
        Measure("Game", "kitchen");
        Measure("Garden", "garden");
    }

    private static void Measure(string scene, string name)
    {
        var stage = GameStage.Open();
        var list = new DrawList();
        stage.Scenes.WaitsForFiles = true;
        stage.Scenes.Load(scene);
        Frame();
        GameManager.SwitchTimeCycle(DayNightCycle.Night, playAnimate: false);
        Figure.Usually(Frame, 1000);
        Figure.Print($"areas: a frame of the {name} by night", Figure.Usually(Frame, Frames), 5, "ms");

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            Frame();
        }
        Figure.Print($"areas: what {Frames} such frames allocate", (GC.GetAllocatedBytesForCurrentThread() - before) / 1024.0, 1, "KB");

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
    }
}
