/*
 * Cooks in an empty room by dropping food on a utensil and letting time pass. Cooking replaces the
 * food by another object, so most tests compare the names in Content, not the object they put in.
 * Heat comes from SetHeatState or from a stove below, while a toaster needs neither. Grips 50
 * units beside the middle of a pan are meant for the pan and not for the food in it.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Cooking with pans, pots, toasters and the stove.</summary>
public class KitchenTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void An_egg_is_fried_only_while_the_pan_is_hot()
    {
        var pan = player.Put<Item_Pan>("Pan_01", 900, -250);
        player.Put<Item>("Egg", 1200, -250);
        player.Finger.Drag("Egg", pan.Position + new Vector3(0, 20, 0));
        player.Wait(3);
        // Three seconds in a cold pan change nothing, though the same time would do in a hot one.
        Assert.Equal(["Egg"], pan.Content.Select(thing => thing.Object.Name));

        pan.SetHeatState(true, playAnimate: true);
        player.Wait(1);
        player.Finger.Hold(pan.Position + new Vector3(50, 0, 0));
        // The pan is carried off after one second of heat, which is too short for the egg.
        player.Finger.MoveTo(new Vector3(1100, -150, 0));
        player.Finger.Lift();
        player.Wait(3);
        Assert.Equal(["Egg"], pan.Content.Select(thing => thing.Object.Name)); // the pan cooled down before the egg was done

        pan.SetHeatState(true, playAnimate: true);
        // With the heat on again and the pan left alone, 2.5 seconds are enough.
        player.Wait(2.5);
        Assert.Equal(["FriedEgg"], pan.Content.Select(thing => thing.Object.Name));
        Assert.Contains("ready", player.PlayedSounds);

        player.Wait(20);
        Assert.Equal(["FriedEgg"], pan.Content.Select(thing => thing.Object.Name)); // nothing burns
    }

    [Fact]
    public void An_egg_that_is_fried_as_soon_as_it_is_dropped_still_lands_in_the_middle_of_the_pan()
    {
        var pan = player.Put<Item_Pan>("Pan_01", 900, -250);
        player.Put<Item>("Egg", 1200, -250);
        player.Finger.Hold("Egg");
        player.Finger.MoveTo(pan.Position + new Vector3(-50, 40, 0));
        pan.SetHeatState(true, playAnimate: true);
        // The egg is held over the hot pan until 0.1 seconds before the cooking time is up, so it
        // gets fried while still on its way into the pan. The fried egg must take over the rest of
        // that way.
        player.Wait(pan.cookDuration - 0.1);
        player.Finger.Lift();
        player.Wait(1);
        var egg = Assert.Single(pan.Content);
        Assert.Equal("FriedEgg", egg.Object.Name);
        // Zero is the middle, because the position is relative to the parent; one unit of
        // deviation is allowed.
        Assert.Equal(0, egg.LocalPosition.X, 1f);
    }

    [Fact]
    public void A_toaster_makes_toast_of_bread()
    {
        var toaster = player.Put<Item_Toaster>("Toaster_01", 900, -250);
        player.Put<Item>("Bread", 1200, -250);
        var apple = player.Put<Item>("Apple", 1000, -300);
        // The apple goes first, while the toaster is empty, so it is refused for what it is and
        // not for lack of room.
        player.Finger.Drag("Apple", toaster.Position + new Vector3(0, 40, 0));
        player.Finger.Drag("Bread", toaster.Position + new Vector3(0, 40, 0));
        player.Wait(3.5);
        Assert.Equal(["ToastBread"], toaster.Content.Select(thing => thing.Object.Name));
        // Half the width is the edge of the toaster, so the refused apple has to lie beyond it.
        Assert.True(MathF.Abs(apple.Position.X - toaster.Position.X) > toaster.GetSize().X / 2); // next to it, so that neither is hidden
    }

    [Fact]
    public void A_toaster_can_move_to_the_table_while_toasting()
    {
        var table = player.Furnish("Table", 1200, -300).GetInChildren<KeepSpot>()!;
        var toaster = player.Put<Item_Toaster>("Toaster_01", 900, -250);
        player.Put<Item>("Bread", 700, -250);
        player.Finger.Drag("Bread", toaster.Position + new Vector3(0, 40, 0));
        // Long enough for the bread to settle, but too short for toast, so the move falls into the
        // toasting.
        player.Wait(0.6);
        player.Finger.Drag("Toaster_01", new Vector3(1200, -130, 0));
        player.Wait(3);
        // The table holds the toaster alone; the toast belongs to the toaster, even though it was
        // made on the table.
        Assert.Equal([toaster], table.ChildObjects);
        Assert.Equal(["ToastBread"], toaster.Content.Select(thing => thing.Object.Name));
    }

    [Fact]
    public void Toast_that_is_buttered_in_a_toaster_lands_on_the_same_table()
    {
        var table = player.Furnish("Table", 1200, -300).GetInChildren<KeepSpot>()!;
        var toaster = player.Put<Item_Toaster>("Toaster_01", 900, -250);
        player.Finger.Drag("Toaster_01", new Vector3(1200, -130, 0));
        player.Put<Item>("ToastBread", 700, -250);
        player.Finger.Drag("ToastBread", toaster.Position + new Vector3(0, 40, 0));
        player.Wait(0.7);
        player.Put<Item>("Butter", 700, -250);
        player.Finger.Drag("Butter", toaster.Content[0].Position);
        player.Wait(1.5);
        // The buttered toast no longer fits the toaster and goes to whatever holds it. It comes
        // second in the list because the toaster was there first.
        Assert.Equal(["Toaster_01", "ButterJamBreadToast"], table.ChildObjects.Select(thing => thing.Object.Name));
    }

    [Fact]
    public void Removing_a_pan_removes_its_contents()
    {
        var pan = player.Put<Item_Pan>("Pan_01", 900, -250);
        var egg = player.Put<Item>("Egg", 1200, -250);
        egg.Position = pan.Position;
        // Adding without animation makes the egg count as content at once, with no wait needed.
        pan.Object.GetInChildren<KeepSpot>()!.AddChild(egg, playAnimate: false);
        Assert.Equal([egg], pan.Content);
        pan.Remove();
        Assert.True(egg.IsRemoving);
    }

    [Fact]
    public void A_stove_heats_the_pot_on_it_while_its_fire_burns()
    {
        var stove = player.Furnish("Stove", 900, -194).Get<Stove>()!;
        var pot = player.Put<Item_Pot>("Pot_01", 1200, -250);
        player.Put<Item>("Mushroom_01", 1300, -250);
        player.Finger.Drag("Pot_01", new Vector3(900, 40, 0));
        player.Wait(0.7);
        Assert.Equal([pot], stove.keepSpot.ChildObjects);
        player.Finger.Drag("Mushroom_01", pot.Position + new Vector3(0, 40, 0));
        player.Wait(1);
        // The stove burns from the start, so this first click puts the fire out, and four seconds
        // without it leave the mushroom raw.
        stove.propLight.HandleClick();
        player.Wait(4);
        Assert.Equal(["Mushroom_01"], pot.Content.Select(thing => thing.Object.Name));

        // The second click lights it again, and now the same four seconds make the soup.
        stove.propLight.HandleClick();
        player.Wait(4);
        Assert.Equal(["MushroomSoup"], pot.Content.Select(thing => thing.Object.Name));
    }

    [Fact]
    public void A_pot_and_a_pan_stand_side_by_side_on_the_stove()
    {
        var stove = player.Furnish("Stove", 900, -194).Get<Stove>()!;
        foreach (string name in new[] { "Pan_01", "Pot_01" })
        {
            player.Put<Item>(name, 1200, -250);
            // Both are dropped at the same point, so the stove itself has to find room for the
            // second one; the list keeps the order of arrival.
            player.Finger.Drag(name, new Vector3(900, 40, 0));
            player.Wait(0.7);
        }
        Assert.Equal(["Pan_01", "Pot_01"], stove.keepSpot.ChildObjects.Select(thing => thing.Object.Name));
    }

    [Fact]
    public void A_pan_can_move_from_the_stove_to_the_table_while_cooking()
    {
        player.Furnish("Stove", 1200, -194);
        var table = player.Furnish("Table", 1500, -300).GetInChildren<KeepSpot>()!;
        var pan = player.Put<Item_Pan>("Pan_01", 1000, -250);
        player.Put<Item>("Egg", 1050, -250);
        player.Finger.Drag("Egg", pan.Position + new Vector3(0, 20, 0));
        player.Wait(1);
        player.Finger.Drag(pan.Position + new Vector3(50, 0, 0), new Vector3(1200, 40, 0));
        player.Wait(1);
        // The pan was never heated by hand, so the visible heat comes from the stove.
        Assert.True(pan.Object.Find("heatedObject")!.IsActive);

        player.Finger.Drag(pan.Position + new Vector3(50, 0, 0), new Vector3(1500, -150, 0));
        player.Wait(3);
        Assert.Equal([pan], table.ChildObjects);
        // One second on the stove is too short for the egg, and on the table the pan loses its
        // heat, so the egg stays raw.
        Assert.Equal(["Egg"], pan.Content.Select(thing => thing.Object.Name));
    }
}
