/*
 * Checks how an ItemSpawner refills its keepSpot: after a delay, up to a limit, and no longer once
 * the game has restarted. Shelf sets up an egg basket, Offered reads the item on it and Take drags
 * that item away. Waits of 1.6 s leave room for the one-second delay.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Shelves and baskets that refill.</summary>
public class SupplyTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void A_taken_egg_is_replaced_after_a_second()
    {
        var shelf = Shelf();
        var first = Offered(shelf)!;
        Take(shelf, 1300);
        Assert.Null(Offered(shelf));
        player.Wait(1.6);
        Assert.NotNull(Offered(shelf));
        Assert.NotEqual(first, Offered(shelf));
        Assert.Contains("appear", player.PlayedSounds);
    }

    [Fact]
    public void A_supply_stops_at_its_item_limit()
    {
        var shelf = Shelf();
        (shelf.supply.limitSpawn, shelf.supply.maxSpawnItem) = (true, 2);
        var first = Offered(shelf)!;

        // An item that is put back and taken again counts only once.
        for (int time = 0; time < 3; time++)
        {
            Take(shelf, 1300);
            // The egg returns before the second is over, so no replacement may come and the same
            // egg must be on offer again.
            player.Finger.Drag(first.Position, shelf.keepSpot.Position + new Vector3(0, 40, 0), 0.2);
            player.Wait(0.7);
            Assert.Equal(first, Offered(shelf));
        }
        // With a limit of 2, the first egg counts once despite the three rounds, so a second one
        // still appears. Taking that one reaches the limit, and 3 s bring nothing more.
        Take(shelf, 1300);
        player.Wait(1.6);
        Take(shelf, 1100);
        player.Wait(3);
        Assert.Null(Offered(shelf));

        // Other items that are put there and taken again don't count.
        shelf.keepSpot.AddChild(player.Put<Item>("Apple", 900, -260), playAnimate: false);
        Take(shelf, 900);
        // Removing an egg from the room makes space under the limit, so a new one comes although
        // the apple was taken too.
        first.Remove();
        player.Wait(1.6);
        Assert.NotNull(Offered(shelf));
    }

    [Fact]
    public void Shelves_of_the_old_room_do_not_refill_when_the_game_restarts()
    {
        Shelf();
        player.Start("Kitchen");
        // Long enough for a refill left over from the old room to be heard.
        player.Wait(1.6);
        Assert.DoesNotContain("appear", player.PlayedSounds);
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
        // There must be an item on offer; on an empty shelf this throws.
        player.Finger.Drag(Offered(shelf)!.Position, new Vector3(to, -260, 0), 0.2);
        player.Wait(0.1);
    }
}
