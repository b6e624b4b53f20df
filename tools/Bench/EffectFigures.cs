/*
 * Measures a frame with endless effects and lamps on a bare stage, without an area or characters.
 * LightUp fills the stage and is shared with EveningFigures, which adds the same evening to its
 * party. After 2000 frames of warm-up, whose time is dropped, the time and the allocated memory
 * are printed.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>A frame of a lively evening: effects that never end, and lamps among them.</summary>
internal static class EffectFigures
{
    private const int Lamps = 5;

    private static readonly string[] Effects =
        ["Steaming", "Burning", "Bubbling", "Flowing", "Rippling", "Blossoming", "Moths", "Fireflies", "Sleeping", "Glowing"];

    public static void Report()
    {
        var stage = new Stage();
        var list = new DrawList();
        LightUp(stage);
        Figure.Usually(Frame, 2000);
        Figure.Print($"effects: a frame of {Effects.Length} effects and {Lamps} lights", Figure.Usually(Frame, 301), 1, "ms");
        Figure.Print("effects: what such a frame allocates", Figure.Allocated(Frame), 1, "B");

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
    }

    /// <summary>
    /// Expects a stage without these effects, as each call adds another set. The effects stand in a
    /// row from x = -450 to 450, and the lamps 100 units above it from -400 to 400.
    /// </summary>
    public static void LightUp(Stage stage)
    {
        stage.Create("evening").Add<DayLight>().Intensity = 0.5f;
        for (int i = 0; i < Effects.Length; i++)
        {
            stage.Copy(GameTemplates.All.Find(Effects[i])!, null, new(i * 100 - 450, 0, 0), 0);
        }
        for (int i = 0; i < Lamps; i++)
        {
            stage.Create("lamp").Add<Light>().Position = new(i * 200 - 400, 100, 0);
        }
    }
}
