using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Who waits in the dock, and how fingers take them out and bring them back.</summary>
public class DockTests
{
    private readonly Preferences save = new();
    private Player player;

    public DockTests() => player = Open();

    private static Area Here => World.CurrentArea!;

    private static DockPanel Dock => GameManager.GetPlayScreen()!.dockPanel!;

    private Player Open()
    {
        player = new Player(GameStage.Open(), save);
        player.Start("Kitchen");
        player.Wait(1.2);
        return player;
    }

    private void OpenMenu()
    {
        player.Finger.Tap((576, 300));
        player.Wait(1.2);
    }

    private static Human First => Dock.ChildHumanBoxes.First().CollectHuman!;

    [Fact]
    public void Somebody_is_taken_out_in_one_movement_and_brought_back_in_another()
    {
        OpenMenu();
        var marigold = First;
        int boxes = Dock.ChildHumanBoxes.Count();
        player.Finger.Drag(marigold.Position, (0, 60));
        player.Wait(1);
        Assert.Equal((boxes - 1, DraggableMode.Normal), (Dock.ChildHumanBoxes.Count(), marigold.DraggableMode));
        Assert.Contains(marigold, Here.ChildObjects);
        Assert.Equal(1, MathF.Abs(marigold.Object.Scale.X), 0.01f);

        player.Finger.Drag(marigold.Position, (-100, -240));
        player.Wait(1);
        Assert.Equal(boxes, Dock.ChildHumanBoxes.Count());
        var box = Assert.Single(Dock.ChildHumanBoxes, box => box.CollectHuman == marigold);
        Assert.Equal(box.collectPoint, marigold.Object.Parent);
        Assert.DoesNotContain(marigold, Here.ChildObjects);
        Assert.InRange(player.Stage.Camera!.ToView(new(marigold.Position.X, marigold.Position.Y)).X, -200, 0);
    }
}
