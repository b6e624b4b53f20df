/*
 * Feeds the two machines by finger, taps them and checks what lies in their mouths. Feed sets up a
 * machine and drops items into it one after another, and Inside lists what it holds in the order
 * of arrival. Cooking empties the mouth, keeps it shut for about five seconds and then leaves one
 * dish there, so the tests wait a little over five seconds for a result. Other tests check where a
 * tap or a drop counts, and that foods in one mouth do not cover each other.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The magic stove and the magic juicer, which cook what is in their mouths when tapped.</summary>
public class CookingMachineTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Each machine is tried with a known recipe and with food that has none. The latter gives the
    /// machine's own waste and a sound of its own.
    /// </summary>
    [Theory]
    [InlineData("MagicStove", "Egg CowMilk", "Pancake", "ready")]
    [InlineData("MagicStove", "Ice", "WasteFood", "burnt")]
    [InlineData("MagicJuicer", "Strawberry CowMilk", "StrawberrySmoothie", "juice-ready")]
    [InlineData("MagicJuicer", "Bread Beef", "WasteDrink", "yuck")]
    public void A_tap_cooks_a_dish_from_the_ingredients(string name, string food, string dish, string heard)
    {
        var machine = Feed(name, food.Split(' '));
        player.Finger.Tap(name);
        Assert.True(machine.IsCooking);
        player.Wait(1);
        Assert.Empty(machine.keepSpot.ChildObjects);
        player.Finger.Tap(machine.Position + new Vector3(0, 90, 0)); // the mouth stays shut while it cooks
        Assert.False(machine.door.IsOn);
        // The waits add up to 4.8 seconds here, when it must still cook, and to 5.1 after the next
        // one, when it must be done.
        player.Wait(3.8);
        Assert.True(machine.IsCooking);
        player.Wait(0.3);
        Assert.Equal([dish], Inside(machine));
        Assert.Contains(heard, player.PlayedSounds);
        Assert.True(machine.door.IsOn);
        // Waste is not a discovery, so a special food may be marked as found only after a real
        // dish.
        Assert.Equal(!dish.StartsWith("Waste"), GameData.SpecialFoods.Exists(known => known.IsDiscovered));

        machine.Cook(); // a dish that is still in the machine is an ingredient like any other
        player.Wait(5.1);
        // Method 0 belongs to the stove and 1 to the juicer. Neither a finished dish nor waste has
        // a recipe when cooked alone, so the result is waste.
        Assert.Equal([FoodConfig.Cook.Methods[name == "MagicStove" ? 0 : 1].WasteData.GetItemName()], Inside(machine));
    }

    [Theory]
    [InlineData("MagicStove", "Bread", "ToastBread")]
    [InlineData("MagicJuicer", "Strawberry", "StrawberryJuice")]
    public void Impatient_taps_leave_the_dish_alone(string name, string food, string dish)
    {
        var machine = Feed(name, food);
        var edge = machine.Position + new Vector3(0, name == "MagicStove" ? 200 : 40, 0); // not on the dish
        // The waits between the taps come to 4.4 seconds, and the last second goes past the end of
        // cooking. A tap that cooked the finished dish again would turn it into something else or
        // leave the mouth empty.
        for (int i = 0; i < 22; i++)
        {
            player.Finger.Tap(edge);
            player.Wait(0.2);
        }
        player.Wait(1);
        Assert.Equal([dish], Inside(machine));
    }

    [Theory]
    [InlineData("MagicStove", "hat")]
    [InlineData("MagicJuicer", "lid")]
    public void A_tap_on_the_top_of_a_machine_starts_it_too(string name, string top)
    {
        var machine = Feed(name, "Strawberry");
        player.Finger.Tap(player.Object($"{name}/{top}").Position + new Vector3(0, 40, 0)); // its lower edge belongs to the machine
        Assert.True(machine.IsCooking);
    }

    /// <summary>
    /// The face is not the mouth, yet a drop on it has to count as feeding the machine.
    /// </summary>
    [Theory]
    [InlineData("MagicStove")]
    [InlineData("MagicJuicer")]
    public void Food_dropped_on_the_face_of_a_machine_goes_in(string name)
    {
        var machine = player.Furnish(name, 1250, -182).Get<CookingMachine>()!;
        player.Put<Item>("Strawberry", 1500, -280);
        player.Finger.Drag("Strawberry", $"{name}/face");
        player.Wait(0.7);
        Assert.Equal(["Strawberry"], Inside(machine));
    }

    [Fact]
    public void A_machine_cooks_again_as_soon_as_its_dish_is_taken_out()
    {
        var machine = Feed("MagicStove", "Ice"); // burnt, so that no discovery is announced
        var face = machine.Position + new Vector3(0, 200, 0);
        player.Finger.Tap(face);
        player.Wait(5.1);
        player.Finger.Drag(Assert.Single(machine.keepSpot.ChildObjects).Position, new Vector3(1500, -290, 0));
        // AddChild puts the egg in at once, without a drag and its waits, so the next tap comes as
        // soon as possible after the dish has left.
        machine.keepSpot.AddChild(player.Put<Item>("Egg", 1600, -280), playAnimate: false);
        player.Finger.Tap(face);
        Assert.True(machine.IsCooking);
    }

    [Fact]
    public void Stoves_accept_only_food_and_can_be_locked()
    {
        var machine = Feed("MagicStove", "PancakeFlour", "AppleKey", "WateringCan_01", "CowMilk");
        // The key and the watering can are refused and leave no gap, while the foods before and
        // after them go in.
        Assert.Equal(["PancakeFlour", "CowMilk"], Inside(machine));
        var face = machine.Position + new Vector3(0, 200, 0); // above the food in its mouth
        machine.Lock();
        player.Finger.Tap(face);
        Assert.False(machine.IsCooking);
        machine.Unlock();
        player.Finger.Tap(face);
        Assert.True(machine.IsCooking);
    }

    [Fact]
    public void Items_dropped_on_one_spot_lie_side_by_side()
    {
        // All three are let go at the same place, so the distance between them comes from the keep
        // spot alone.
        var machine = Feed("MagicStove", "Strawberry", "Egg", "Blueberry");
        AssertApart(machine);
    }

    [Fact]
    public void All_items_in_a_full_stove_remain_in_reach()
    {
        var machine = Feed("MagicStove", "Strawberry", "Egg", "Blueberry", "RedPepper", "Pumpkin");
        Assert.Equal(5, machine.keepSpot.ChildObjects.Count);
        Assert.All(machine.keepSpot.ChildObjects, food =>
        {
            // Tries nine places along the middle of the food's touch area, from 10 to 90 percent
            // of its width: for an area from 100 to 200 these are 110, 120 and so on up to 190.
            // One place where this food is front-most is enough to pick it up.
            var (min, max) = food.UiItem.area.Bounds;
            var across = Enumerable.Range(1, 9).Select(i => new Vector2(float.Lerp(min.X, max.X, i / 10f), (min.Y + max.Y) / 2));
            Assert.Contains(food.UiItem, across.Select(place => TouchFinder.FrontMost(player.Stage, place)));
        });
    }

    [Fact]
    public void Items_dropped_by_two_fingers_at_once_lie_side_by_side()
    {
        var machine = Feed("MagicStove", "Egg");
        var mouth = machine.keepSpot.Position;
        Hand[] fingers = [player.Finger, player.SecondFinger];
        string[] names = ["Strawberry", "RedPepper"];
        for (int i = 0; i < fingers.Length; i++)
        {
            fingers[i].Press(player.Put<Item>(names[i], 850 + i * 120, -290).Position);
        }
        player.Wait(0.3);
        // Both foods are brought over the mouth before either finger lifts, so neither can yet
        // count the other as a neighbour inside.
        foreach (var finger in fingers)
        {
            finger.MoveTo(mouth + new Vector3(0, 40, 0), 0.2);
        }
        foreach (var finger in fingers)
        {
            finger.Lift();
        }
        player.Wait(1);
        // The egg from Feed and the two dropped foods make three.
        Assert.Equal(3, machine.keepSpot.ChildObjects.Count);
        AssertApart(machine);
    }

    [Fact]
    public void A_missing_dish_uses_up_no_ingredients()
    {
        var machine = Feed("MagicStove", "Ice", "Honey");
        var recipes = FoodConfig.Cook.Methods[(int)CookMethod.Bake].Recipes;
        // Adds a recipe that matches exactly what lies in the mouth but leads to the missing dish,
        // id 9999.
        recipes.Add(new() { MaterialsData = [.. machine.keepSpot.ChildObjects.OfType<Item>().Select(item => item.data.ToItemData())], ResultData = new(9999) });
        player.Finger.Tap("MagicStove");
        // The recipes are shared by all tests, so the added one, which is the last, is taken out
        // right after the tap.
        recipes.RemoveAt(recipes.Count - 1);
        player.Wait(6);
        // With no dish to show for it, the machine must still hold both ingredients in their old
        // order.
        Assert.Equal(["Ice", "Honey"], Inside(machine));
    }

    /// <summary>
    /// Sorts the foods from left to right and wants more than 30 between neighbours: 1200, 1235,
    /// 1270 passes, while 1200, 1235, 1260 fails. It needs at least three foods and looks at the
    /// first three.
    /// </summary>
    private static void AssertApart(CookingMachine machine)
    {
        var places = machine.keepSpot.ChildObjects.Select(food => food.Position.X).Order().ToList();
        Assert.True(places[1] - places[0] > 30 && places[2] - places[1] > 30, string.Join(" ", places));
    }

    private static IEnumerable<string> Inside(CookingMachine machine) => machine.keepSpot.ChildObjects.Select(thing => thing.Object.Name);

    /// <summary>
    /// Drops the items one by one 50 above the keep spot and lets each settle before the next. It
    /// does not check that they were accepted, so a refused item simply stays outside and the
    /// caller has to look.
    /// </summary>
    private CookingMachine Feed(string name, params string[] food)
    {
        var machine = player.Furnish(name, 1250, -182).Get<CookingMachine>()!;
        foreach (string thing in food)
        {
            player.Put<Item>(thing, 1500, -280);
            player.Finger.Drag(thing, machine.keepSpot.Position + new Vector3(0, 50, 0));
            player.Wait(0.7);
        }
        return machine;
    }
}
