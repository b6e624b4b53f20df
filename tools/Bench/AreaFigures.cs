/*
 * Measures the time and allocated memory of a frame in two areas at night. Each area gets a stage
 * of its own, is loaded and drawn once by day-to-day means, and then switched to night. The first
 * 1000 frames are run without printing their time, to warm up for the 300 that count.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>The real areas on a lively evening, with all that moves, burns, twinkles and sleeps in them.</summary>
internal static class AreaFigures
{
    public static void Report()
    {
        Measure("Kitchen", "kitchen");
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
        Figure.Print($"areas: a frame of the {name} by night", Figure.Usually(Frame, 300), 5, "ms");
        Figure.Print("areas: what such a frame allocates", Figure.Allocated(Frame), 4, "B");

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
    }
}
