/*
 * Measures what the open dock adds to a frame, how long a frame takes while it scrolls, and how
 * long it takes to build. The dock data is set before the player starts. The closed dock is
 * measured first as the base to subtract, and Build comes last because it withdraws the dock's
 * contents from the world.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>Frame times of the dock when everything is unlocked.</summary>
internal static class DockFigures
{
    private const int Frames = 301;

    private static readonly DrawList list = new();

    public static void Report()
    {
        var player = new Player(GameStage.Open(progress: StartProgress.Everybody));
        foreach (var kind in new[] { CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit })
        {
            GameData.Dock.Set(kind); // a dock that was filled before receives all characters that are in no area
        }
        player.Start("Garden");
        player.Wait(1);
        double closed = Measure(player, () => { });
        var play = GameManager.GetPlayScreen()!;
        play.SwitchUiMode(UiMode.Menu, playAnimate: false);
        play.dockPanel!.SwitchTab(DockPanel.DockTab.Animal);
        int count = play.dockPanel.ChildAnimalBoxes.Count();
        Figure.Print($"dock: extra time per frame while open, with {count} animals", Measure(player, () => { }) - closed, 0.5, "ms");

        // Kept outside the action, so it grows with each frame through warm-up and measurement
        // alike and every frame scrolls further.
        float section = 0;
        Figure.Print("dock: frame while scrolling", Measure(player, () => play.dockPanel.SetAllDockScrollSection(section += 0.003f)), 4, "ms");
        Build(play.dockPanel);
    }

    /// <summary>Builds the dock with all its contents, as happens behind the curtain when the game starts.</summary>
    private static void Build(DockPanel dock)
    {
        var all = new List<DraggableObject>();
        dock.Object.GetAllInChildren(all);
        // Done before the clock starts, so the building time doesn't include it. The list stays as
        // it is and gives the number to print.
        all.ForEach(World.Deauthentication);
        var template = GameTemplates.All.Find("Dock")!;
        double building = Figure.Elapsed(() => dock.Stage.Copy(template, null, Vector3.Zero, 0));
        Figure.Print($"dock: build it with {all.Count} characters and items", building, 250, "ms");
    }

    private static double Measure(Player player, Action before)
    {
        // A first round whose result is dropped, to warm up with the same action that is measured
        // next.
        Figure.MedianTime(Frame, Frames);
        return Figure.MedianTime(Frame, Frames);

        void Frame()
        {
            before();
            player.Stage.Advance();
            player.Stage.Drawing.Draw(list);
        }
    }
}
