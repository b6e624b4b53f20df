using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Shelves and baskets that always have another one.</summary>
public class SupplyTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void Whoever_takes_an_egg_finds_the_next_one_a_second_later()
    {
        var shelf = Shelf();
        var first = Offered(shelf)!;
        Take(shelf, 1300);
        Assert.Null(Offered(shelf));
        player.Wait(1.6);
        Assert.NotNull(Offered(shelf));
        Assert.NotEqual(first, Offered(shelf));
        Assert.Contains("appear", player.Heard);
    }

    [Fact]
    public void As_many_as_it_may_have_out_and_no_more()
    {
        var shelf = Shelf();
        (shelf.supply.limitSpawn, shelf.supply.maxSpawnItem) = (true, 2);
        var first = Offered(shelf)!;

        // Brought back and taken again it still is one.
        for (int time = 0; time < 3; time++)
        {
            Take(shelf, 1300);
            player.Finger.Drag(first.Position, shelf.keepSpot.Position + new Vector3(0, 40, 0), 0.2);
            player.Wait(0.7);
            Assert.Equal(first, Offered(shelf));
        }
        Take(shelf, 1300);
        player.Wait(1.6);
        Take(shelf, 1100);
        player.Wait(3);
        Assert.Null(Offered(shelf));
        first.Remove();
        player.Wait(1.6);
        Assert.NotNull(Offered(shelf));
    }

    private static DraggableObject? Offered(ItemSpawner shelf) => shelf.keepSpot.ChildObjects.FirstOrDefault();

    private ItemSpawner Shelf()
    {
        var shelf = player.Furnish("EggBasket", 1500, -100).Get<ItemSpawner>()!;
        player.Wait(0.2);
        return shelf;
    }

    private void Take(ItemSpawner shelf, float to)
    {
        player.Finger.Drag(Offered(shelf)!.Position, new Vector3(to, -260, 0), 0.2);
        player.Wait(0.1);
    }
}
