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

    private int AfterTap(double seconds)
    {
        player.Finger.Tap("Towels");
        player.Wait(seconds);
        return Found().Count();
    }

    private static IEnumerable<string> Found() => World.CurrentArea!.DraggableObjectParent.Children.Select(thing => thing.Name);
}
