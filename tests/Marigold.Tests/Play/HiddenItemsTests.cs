/*
 * Taps furniture in an empty room and counts the children of the area's draggable parent, where
 * the items land. CountAfterTap taps first, then waits, then counts, so its seconds also set the
 * distance to the next tap.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Furniture that gives out items when it is tapped.</summary>
public class HiddenItemsTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void Taps_bring_out_different_items_with_a_pause_in_between()
    {
        player.Furnish("Towels", 1200, 100);
        // The calls run from left to right: the second tap comes after one second and gives
        // nothing, the third comes six seconds later and gives the second item.
        Assert.Equal((1, 1, 2), (CountAfterTap(1), CountAfterTap(6), CountAfterTap(1)));
        Assert.Equal(2, Found().Distinct().Count());
    }

    [Fact]
    public void At_most_six_items_lie_about_and_taken_ones_are_replaced()
    {
        player.Furnish("CandyTree", 1200, -100);
        for (int i = 0; i < 12; i++)
        {
            // Waiting 6.1 seconds outlasts the pause, so only the limit can stop the twelve taps
            // at six.
            CountAfterTap(6.1, "CandyTree");
        }
        Assert.Equal(6, Found().Count());
        World.CurrentArea!.DraggableObjectParent.Children[0].Destroy();
        Assert.Equal((6, 6), (CountAfterTap(1, "CandyTree"), CountAfterTap(7, "CandyTree")));
    }

    [Fact]
    public void An_item_that_appears_behind_an_animal_moves_in_front()
    {
        player.Furnish("BombJar", 1200, -182);
        var duck = player.Put<Animal>("Duck_01", 1050, -262);
        player.Finger.Tap("BombJar");
        player.Wait(1);
        // A smaller Z is nearer to the viewer.
        Assert.True(player.Get<Item>(Found().Last()).Position.Z < duck.Position.Z);
    }

    private int CountAfterTap(double seconds, string furniture = "Towels")
    {
        player.Finger.Tap(furniture);
        player.Wait(seconds);
        return Found().Count();
    }

    private static IEnumerable<string> Found() => World.CurrentArea!.DraggableObjectParent.Children.Select(thing => thing.Name);
}
