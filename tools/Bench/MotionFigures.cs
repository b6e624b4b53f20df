using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>A full room of people who all breathe, blink and sway.</summary>
internal static class MotionFigures
{
    private const int People = 30;
    private const int Frames = 300;

    public static void Report()
    {
        var stage = new Stage();
        var list = new DrawList();
        for (int i = 0; i < People; i++)
        {
            var person = stage.Copy(GameTemplates.All.Find("Adult")!, null, new(-600 + i * 40, 0, 0), 0);
            Dress(person);
        }
        Figure.Print("motion: 30 people move", Figure.Usually(stage.Advance, Frames), 0.5, "ms");
        double drawn = Figure.Usually(() =>
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }, Frames);
        Figure.Print("motion: 30 people move and draw 59 layers each", drawn, 2, "ms");

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
        Figure.Print("motion: what 300 such frames allocate", (GC.GetAllocatedBytesForCurrentThread() - before) / 1024.0, 1, "KB");
    }

    /// <summary>Nobody wears something on every layer, but it could be.</summary>
    private static void Dress(SceneObject person)
    {
        var layers = new List<Sprite>();
        person.GetAllInChildren(layers);
        foreach (var layer in layers)
        {
            layer.picture ??= GameContent.Pictures.Find("food/Apple");
        }
    }
}
