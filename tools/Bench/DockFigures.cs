using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>The dock of somebody who has won everybody and everything.</summary>
internal static class DockFigures
{
    private const int Frames = 301;

    private static readonly DrawList list = new();

    public static void Report()
    {
        var player = new Player(GameStage.Open(beginning: Beginning.Everybody));
        foreach (var kind in new[] { CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit })
        {
            GameData.Dock.Set(kind); // whoever is nowhere else comes into a dock that was there before
        }
        player.Start("Garden");
        player.Wait(1);
        double closed = Measure(player, () => { });
        var play = GameManager.GetPlayScreen()!;
        play.SwitchUiMode(UiMode.Menu, playAnimate: false);
        play.dockPanel!.SwitchTab(DockPanel.DockTab.Animal);
        int count = play.dockPanel.ChildAnimalBoxes.Count();
        Figure.Print($"dock: a frame more while it is open, with {count} animals", Measure(player, () => { }) - closed, 0.5, "ms");

        float section = 0;
        Figure.Print("dock: a frame while they are scrolled", Measure(player, () => play.dockPanel.SetAllDockScrollSection(section += 0.003f)), 4, "ms");
        Build(play.dockPanel);
    }

    /// <summary>Everybody is made anew, as under the curtain when the game begins.</summary>
    private static void Build(DockPanel dock)
    {
        var all = new List<DraggableObject>();
        dock.Object.GetAllInChildren(all);
        all.ForEach(World.Deauthentication);
        var template = GameTemplates.All.Find("Dock")!;
        double building = Figure.Once(() => dock.Stage.Copy(template, null, Vector3.Zero, 0));
        Figure.Print($"dock: is built with {all.Count} people, animals and things", building, 250, "ms");
    }

    private static double Measure(Player player, Action before)
    {
        Figure.Usually(Frame, Frames);
        return Figure.Usually(Frame, Frames);

        void Frame()
        {
            before();
            player.Stage.Advance();
            player.Stage.Drawing.Draw(list);
        }
    }
}
