/*
 * Cracks eggs in an emptied kitchen by taps, tools, falls and water, and checks when an animal
 * comes out. Egg places the egg and adds a handler that stores the animal in the hatched field, so
 * a null there means that nothing has hatched yet. TapTimes taps the place where Egg put it. The
 * test framework makes a new instance for each test, so room and field start fresh.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Eggs, and the animals that hatch from them.</summary>
public class EggTests
{
    private readonly Player player = EmptyRoom.Open();
    private Animal? hatched;

    [Fact]
    public void Ten_taps_hatch_an_animal_for_the_player()
    {
        var egg = Egg("CommonEgg_01");
        // One tap short of ten; the wait then shows that the egg does not hatch late either.
        TapTimes(9);
        player.Wait(2);
        Assert.Null(hatched);
        TapTimes(1);
        player.Wait(0.5);
        TapTimes(3); // taps during hatching have no effect
        player.Wait(2);
        Assert.False(egg.Object.IsActive);
        Assert.Equal(1, hatched!.Object.LocalScale.Y);
        Assert.True(World.IsAuthentication(hatched));
        Assert.Contains(hatched, World.CurrentArea!.ChildObjects);
        Assert.True(hatched.Target!.Value.Record.IsDiscovered);
    }

    [Theory]
    [InlineData("Shovel_01")]
    [InlineData("Sword_01")]
    [InlineData("HeartWand")]
    public void Tools_and_weapons_open_an_egg_while_held_over_it(string tool)
    {
        var egg = Egg("BlueStarDragonEgg");
        egg.requireTapTimes = 3;
        TapTimes(7);
        player.Put<Item>(tool, 1400, -250);
        player.Finger.Hold(tool);
        player.Finger.MoveTo(egg.Position + new Vector3(20, 30, 0));
        player.Wait(7);
        player.Finger.Lift();
        Assert.Equal("BlueStarDragon_Baby", hatched?.Object.Name);
    }

    [Fact]
    public void Two_falls_hatch_an_egg_but_placing_it_does_not()
    {
        player.Furnish("Table", 1500, -250);
        var egg = Egg("CommonEgg_01");
        // Lifts the egg onto the table and sets it down there twice more. None of this may count
        // as a fall.
        for (int i = 0; i < 3; i++)
        {
            player.Finger.Drag("CommonEgg_01", new Vector3(1500, -90, 0));
            player.Wait(1);
        }
        Assert.Equal((ItemState.Keep, null), (egg.CurrentState, hatched));
        // The first fall, from the table to the floor; the drag to 1100 gives the second.
        player.Finger.Drag("CommonEgg_01", new Vector3(1200, -250, 0));
        player.Wait(1);
        player.Finger.Drag("CommonEgg_01", new Vector3(1100, -250, 0));
        player.Wait(3);
        Assert.NotNull(hatched);
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(0.15)]
    public void An_egg_that_is_about_to_hatch_falls_to_the_floor(double seconds)
    {
        var egg = Egg("CommonEgg_01");
        // Leaves the egg one tap short, without playing the animation, so that the next knock
        // completes it.
        egg.Tap(egg.requireTapTimes - 1, playAnimate: false);
        player.Finger.Press("CommonEgg_01");
        player.Finger.MoveTo((0, 320), seconds);
        player.Finger.Lift();
        player.Wait(1);
        // Heights grow upwards, so a foot below the line means that the egg lies on the floor.
        Assert.True(egg.GetBasePosition().Y < Floor.Line, $"it hangs at {egg.GetBasePosition().Y}");
    }

    [Fact]
    public void An_egg_that_is_picked_up_again_at_once_does_not_hatch_in_the_air()
    {
        var egg = Egg("CommonEgg_01");
        egg.Tap(egg.requireTapTimes - 1, playAnimate: false);
        player.Finger.Drag("CommonEgg_01", new Vector3(1200, -250, 0));
        // No wait before this press: the egg is caught again before it can open.
        player.Finger.Press("CommonEgg_01");
        player.Finger.MoveTo((0, 200), 1);
        // Still held, so hatching must not have begun. It follows after the finger lifts.
        Assert.False(egg.IsDoingSomething);
        player.Finger.Lift();
        player.Wait(3);
        Assert.NotNull(hatched);
    }

    [Fact]
    public void Eggs_also_hatch_in_the_swimming_pool()
    {
        player.Furnish("SwimmingPool", 1100, -310);
        var egg = Egg("YellowFrogEgg");
        player.Finger.Drag("YellowFrogEgg", new Vector3(1100, -200, 0));
        for (int i = 0; i < 10; i++)
        {
            player.Wait(0.6);
            // Aims at the egg's current position, as it may move in the water; TapTimes would keep
            // to one place.
            player.Finger.Tap(egg.Position);
        }
        player.Wait(2);
        // If nothing hatched or the holder is no GuestSpot, the value is null and the test fails.
        Assert.Equal(ObjectState.Swim, (hatched?.Holder as GuestSpot)?.GuestState); // the animal itself may be asleep
    }

    [Fact]
    public void A_cracked_egg_that_was_thrown_away_returns_whole()
    {
        var chest = player.Put<Item_Chest>("SkyChest", 1100, -250);
        chest.keepSpot.Object.SetActive(true);
        player.Wait(0.2);
        // Single also checks that the chest holds exactly one egg.
        var egg = chest.Content.OfType<Item_Egg>().Single();
        egg.Tap(9, playAnimate: true);
        egg.Remove();
        player.Wait(8);
        Assert.Equal(chest.keepSpot, egg.Holder);
        // Nine taps again: had the earlier cracks remained, the first of these would have been the
        // tenth and started the hatching.
        egg.Tap(9, playAnimate: true);
        Assert.False(egg.IsDoingSomething);
        egg.Tap(1, playAnimate: true);
        Assert.True(egg.IsDoingSomething);
        egg.Remove(); // as when it is flushed down the toilet while the animal looks out
        player.Wait(8);
        // After the return the egg shows its resting picture, and the animal no longer looks out.
        Assert.Equal((true, false), (egg.hiatus.Object.IsActive, egg.peeking.IsActive));
    }

    /// <summary>
    /// The handler is added before any tap, so that no hatching is missed.
    /// </summary>
    private Item_Egg Egg(string name)
    {
        var egg = player.Put<Item_Egg>(name, 1100, -250);
        egg.OnHatchComplete.Add((_, animal) => hatched = animal);
        return egg;
    }

    /// <summary>
    /// Only works while the egg stands where Egg put it, as the aim is fixed 40 above that spot.
    /// </summary>
    private void TapTimes(int times)
    {
        for (int i = 0; i < times; i++)
        {
            player.Finger.Tap(new Vector3(1100, -210, 0));
            player.Wait(0.2);
        }
    }
}
