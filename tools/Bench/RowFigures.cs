/*
 * Fills a row with a copy of each template that has a Human, an Animal or a Spirit, and times
 * frames while it rests and while it moves. The row hangs from the camera's object, so its place
 * is relative to the view. Fill has to run first, since the number of copies goes into the printed
 * figures.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>Everybody of the palace in one row under the garden, as in a dock where all have gathered.</summary>
internal static class RowFigures
{
    private const int Frames = 301;
    private const float Step = 110;

    public static void Report()
    {
        var player = new Player(GameStage.Open());
        player.Start("Garden");
        player.Wait(1);
        var stage = player.Stage;
        var list = new DrawList();
        var row = stage.Create("row", stage.Camera!.Object);
        double filling = Figure.Once(() => Fill(stage, row));
        int count = row.Children.Count;
        // The result is dropped: this run gets first-time work done before the same frame is
        // measured.
        Figure.Usually(Frame, Frames);
        Figure.Print($"row: a frame with all {count} people, animals and spirits", Figure.Usually(Frame, Frames), 1, "ms");
        Figure.Print("row: the same while it is moved along", Figure.Usually(Scroll, Frames), 5, "ms");
        Figure.Print("row: one more comes in", filling / count, 1, "ms");

        void Scroll()
        {
            // Nothing moves the row back, so each call shifts it one more place to the left.
            row.LocalPosition -= new Vector3(Step, 0, 0);
            Frame();
        }

        void Frame()
        {
            stage.Advance();
            stage.Drawing.Draw(list);
        }
    }

    private static void Fill(Stage stage, SceneObject row)
    {
        row.LocalPosition = new(-Camera.ViewSize.X / 2, -Camera.ViewSize.Y / 2, 0);
        foreach (string name in GameTemplates.All.Names)
        {
            var template = GameTemplates.All.Find(name)!;
            if (template.Get<Human>() is not null || template.Get<Animal>() is not null || template.Get<Spirit>() is not null)
            {
                // Counting the children instead of the names leaves no gap for skipped templates:
                // the third copy stands 2 * 110 = 220 to the right of the first.
                var place = row.Position + new Vector3(row.Children.Count * Step, 0, 0);
                stage.Copy(template, row, place, 0).Get<DraggableObject>()!.FixedMode();
            }
        }
    }
}
