/*
 * Checks that furniture hands out its things one at a time, with a pause, and stops at a limit.
 * AfterTap taps, waits and counts what lies in the area, and Found supplies the names, so that
 * repeats show up.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Furniture that has more in it than one sees.</summary>
public class HoardTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void A_tap_brings_out_another_thing_each_time_but_not_at_once()
    {
        player.Furnish("Towels", 1200, 100);
        Assert.Equal((1, 1, 2), (AfterTap(1), AfterTap(6), AfterTap(1)));
        Assert.Equal(2, Found().Distinct().Count());
    }

    [Fact]
    public void However_often_it_is_tapped_it_buries_nobody_and_gives_again_when_something_was_taken()
    {
        player.Furnish("CandyTree", 1200, -100);
        for (int i = 0; i < 12; i++)
        {
            AfterTap(6.1, "CandyTree");
        }
        // Twelve taps, each after the pause, leave six things.
        Assert.Equal(6, Found().Count());
        World.CurrentArea!.DraggableObjectParent.Children[0].Destroy();
        // One was destroyed, so the first tap refills from five to six and the second must add
        // nothing.
        Assert.Equal((6, 6), (AfterTap(1, "CandyTree"), AfterTap(7, "CandyTree")));
    }

    private int AfterTap(double seconds, string furniture = "Towels")
    {
        player.Finger.Tap(furniture);
        player.Wait(seconds);
        return Found().Count();
    }

    private static IEnumerable<string> Found() => World.CurrentArea!.DraggableObjectParent.Children.Select(thing => thing.Name);
}
