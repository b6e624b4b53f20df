/*
 * Checks the models that dialogs show, first on a bare DisplayPoint and then in the dialog that
 * announces discoveries. A point holds one model at a time, scales it to fit maxSize and keeps it
 * from being dragged. The dialog is given a find by Discover and then shown; it closes by itself
 * and runs its OnComplete handlers.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Characters and items shown in dialogs.</summary>
public class DisplayPointTests
{
    private readonly Player player = EmptyRoom.Open();

    private SceneObject Screen => GameManager.GetPlayScreen()!.Object;

    [Theory]
    [InlineData("Marigold")]
    [InlineData("OrangeTabbyCat")]
    [InlineData("Apple")]
    public void A_model_stands_on_its_point_fits_the_frame_and_never_moves(string name)
    {
        var point = player.Stage.Create("point", Screen).Add<DisplayPoint>();
        point.LocalPosition = new(-200, -100, -500);
        point.maxSize = new(90, 90);
        // Rosa comes first so that the single child found below proves that she has been replaced.
        point.Show(GameTemplates.All.Find("Rosa"));
        point.Show(GameTemplates.All.Find(name));
        player.Wait(1);
        var shown = Assert.Single(point.Object.Children).Get<DraggableObject>()!;
        float scale = point.Object.LocalScale.Y;
        // Extents are unscaled, so they are multiplied by the point's scale: a model at -60 with a
        // bottom extent of 80 at scale 0.5 has its feet at -100.
        Assert.Equal(-100, Screen.ToLocalPoint(shown.Position).Y - shown.GetBottomExtents(false) * scale, 0.5f);
        Assert.InRange((shown.GetTopExtents(false) + shown.GetBottomExtents(false)) * scale, 1, 90.5f);
        player.Finger.Drag((-200, -70), (100, 100));
        Assert.Equal(Vector3.Zero, shown.LocalPosition);
        point.Clear();
        Assert.Empty(point.Object.Children);
    }

    [Fact]
    public void An_announcement_lasts_a_while_but_ends_at_once_for_an_unknown_find()
    {
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        int ended = 0;
        dialog.OnComplete.Add(() => ended++);
        dialog.Discover(new(CatalogueKind.Human, 9999));
        dialog.Show(playAnimate: false);
        Assert.Equal((1, false), (ended, dialog.IsDisplaying));

        // Added again because a handler runs only once: the count ends at 2, where a kept first
        // handler would make it 3.
        dialog.OnComplete.Add(() => ended++);
        dialog.Discover(new(CatalogueKind.Human, 0));
        dialog.Show(playAnimate: false);
        player.Wait(3);
        // The second find starts the time anew without ending the first. Three seconds later the
        // dialog is still open, and after 5.4 it has closed.
        dialog.Discover(new(CatalogueKind.Animal, 0));
        dialog.Show(playAnimate: false);
        player.Wait(3);
        Assert.Equal((1, true), (ended, dialog.IsDisplaying));
        Assert.EndsWith($"{((Animal)dialog.displayPoint.Model!).data.name}.", dialog.discoveryText.text);
        player.Wait(2.4);
        Assert.Equal((2, false), (ended, dialog.IsDisplaying));
        Assert.Null(dialog.displayPoint.Model);
    }
}
