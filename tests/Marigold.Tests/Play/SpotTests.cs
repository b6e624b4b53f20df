/*
 * Drives a room through a simulated finger and checks which holder a character or item ends up
 * with: a seat, a table, a hand, the water or none. xUnit creates a new instance of the class for
 * each test case, so the constructor opens a fresh stage with seed 3, visits the kitchen and looks
 * up rosa, the chair and the table before a test starts. Tests set in another area call Visit
 * again. After a gesture they usually let game time pass, so that a drop has settled before
 * Holder, ChildObjects or Thing is read.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Putting characters and items on furniture and into hands, and taking them away.</summary>
public class SpotTests
{
    /// <summary>
    /// Drop points for the finger, in room coordinates. They must stay within what the chair and
    /// table accept, and Ground must stay clear of both.
    /// </summary>
    private static readonly Vector3 Chair = new(1410, -150, 0);
    private static readonly Vector3 Table = new(1250, -100, 0);
    private static readonly Vector3 Ground = new(700, -150, 0);

    private readonly Player player = new(GameStage.Open(seed: 3));
    private readonly Human rosa;
    private readonly SitSpot seat;
    private readonly KeepSpot table;

    public SpotTests()
    {
        player.Visit("Kitchen", 1100);
        rosa = player.Get<Human>("rosa");
        seat = player.Get<SitSpot>("chair");
        table = player.Get<KeepSpot>("table");
        // The hat ends up at (780, -270), beside and below the Ground drop point.
        player.Get<Item>("chefHat").Position = Ground + new Vector3(80, -120, 0); // moved here from the other end of the room
    }

    [Fact]
    public void A_person_put_on_a_chair_sits_there_until_taken_away()
    {
        Drag("rosa", Chair);
        Assert.Equal((HumanState.Sit, DraggableMode.Child), (rosa.CurrentState, rosa.DraggableMode));
        Assert.Equal([rosa], seat.ChildObjects);

        // A tap is a press without a drag, so it must leave her seated; the drag to Ground is what
        // frees the seat.
        player.Finger.Tap("rosa");
        player.Wait(0.6);
        Assert.Equal([rosa], seat.ChildObjects);

        Drag("rosa", Ground);
        Assert.Equal(HumanState.Idle, rosa.CurrentState);
        Assert.Empty(seat.ChildObjects);
    }

    /// <summary>Small children press for long, and their fingers slip. On the squirrel, the finger is also over the moat.</summary>
    [Theory]
    [InlineData("FrontPalace", 1610, "squirrel", 14, 0)]
    [InlineData("PuzzleHall", 2500, "cure", 0, -14)]
    public void Nothing_changes_its_place_when_pressed_or_put_back(string area, float middle, string name, float slipX, float slipY)
    {
        player.Visit(area, middle);
        var thing = player.Get<DraggableObject>(name);
        // Read once before the loop, so that later rounds are compared with the starting holder
        // and not with the result of the round before.
        var (place, holder) = (thing.Position, thing.Holder);
        // Three rounds: a short press, a long press, and a drag 200 units to the left and back.
        // For the squirrel, the last one goes to 14 - 200 = -186 beside its place and then returns
        // to +14.
        foreach (var (seconds, distance) in new[] { (0.1, 0), (0.5, 0), (0.5, 200) })
        {
            player.Finger.Press(place);
            player.Finger.MoveTo(place + new Vector3(slipX - distance, slipY, 0), seconds);
            // The way back takes 200 / 400 = 0.5 seconds. With distance 0 it takes no time and the
            // finger stays where it slipped to.
            player.Finger.MoveTo(place + new Vector3(slipX, slipY, 0), distance / 400f);
            player.Finger.Lift();
            player.Wait(0.6);
            Assert.Equal(holder, thing.Holder);
        }
    }

    [Fact]
    public void An_item_dropped_on_an_animal_does_not_sink_in_the_water_behind()
    {
        player.Visit("FrontPalace", 1610);
        var crystal = player.Put<Item>("Crystal_01", 1400, -330);
        player.Finger.Drag(crystal.Position, player.Get<Animal>("squirrel").Position + new Vector3(0, 30, 0));
        player.Wait(1);
        // No holder means that neither the animal nor the water behind it took the crystal.
        Assert.Null(crystal.Holder);
    }

    [Fact]
    public void A_toy_dropped_on_a_persons_hat_does_not_hide_on_the_worktop_behind()
    {
        // Same X as the Table drop point but 90 units lower, which puts her in front of the
        // worktop.
        Drag("rosa", new(1250, -190, 0));
        var bear = player.Put<Item>("BearDoll_01", 1400, -330);
        player.Finger.Drag(bear.Position, rosa.Position + new Vector3(0, 180, 0));
        player.Wait(1);
        Assert.Null(bear.Holder);
        // The bear started at X 1400. A null holder alone would also fit a bear that the finger
        // had failed to pick up.
        Assert.NotEqual(1400, bear.Position.X);
    }

    /// <summary>
    /// Each row aims at a point just off a shelf, with the bin or cauldron below it. The item
    /// starts 200 units to the left, so the first row drags from X 1440 to 1640.
    /// </summary>
    [Theory]
    [InlineData("Kitchen", 1640, 95, "BearDoll_01")]
    [InlineData("Kitchen", 1685, 130, "BearDoll_01")]
    [InlineData("PuzzleHall", 2500, 135, "BearDoll_01")]
    [InlineData("PuzzleHall", 2570, 180, "KingLongStaff")]
    public void An_item_that_misses_a_shelf_does_not_fall_into_the_bin_or_cauldron_below(string area, float x, float y, string name)
    {
        player.Visit(area, x);
        var thing = player.Put<Item>(name, x - 200, -330);
        player.Finger.Drag(thing.Position, new Vector3(x, y, 0));
        player.Wait(0.7);
        // Whether the item was swallowed is read from its active state, so it doesn't matter where
        // exactly it lands.
        Assert.True(thing.Object.IsActive);
    }

    [Fact]
    public void An_item_that_does_not_fit_into_a_full_basket_lands_in_front()
    {
        player.Visit("Kitchen", 2600);
        var basket = player.Get<Item>("berries");
        var bell = player.Put<Item>("MagicHandBell", 2500, -340);
        player.Finger.Drag(bell.Position, basket.Position + new Vector3(20, 40, 0));
        player.Wait(1);
        Assert.Null(bell.Holder);
        // A lower Y is nearer to the front of the room, so the bell has to come to rest below the
        // basket's base.
        Assert.True(bell.GetBasePosition().Y < basket.GetBasePosition().Y);
    }

    /// <summary>The taps of small children are often as long as a drag. The menu lifts the room while the finger stays where it is.</summary>
    [Theory]
    [InlineData("Apple", 7, false)]
    [InlineData("OrangeTabbyCat", 10, false)]
    [InlineData("Apple", 20, true)]
    public void A_long_press_takes_nothing_out_of_a_childs_hand(string name, int frames, bool opensMenu)
    {
        // Noa gets the item through Take and not by a drag, so the press below is the first
        // gesture that could pull it out of the hand.
        var hand = player.Put<Human>("Noa", 900, -330).RightHand!;
        var held = player.Put<DraggableObject>(name, 700, -300);
        hand.Take(held, playAnimate: false);
        player.Wait(0.7);
        player.Finger.Press(held.Axis.Position);
        if (opensMenu)
        {
            GameManager.GetPlayScreen()!.SwitchUiMode(UiMode.Menu, playAnimate: true);
        }
        // With 7 frames, 6 pass here before the finger lifts. The three rows cover short presses
        // and one that lasts while the menu opens.
        player.Frames(frames - 1);
        player.Finger.Lift();
        Assert.Equal(held, hand.Thing);
    }

    /// <summary>
    /// The apple is put on the table while the bear hangs in the air, so the place the bear would
    /// return to is occupied when the finger comes back.
    /// </summary>
    [Fact]
    public void A_toy_that_is_put_back_does_not_hide_what_stands_in_its_place_now()
    {
        // This local hides the field of the same name; it is a second table, made for this test.
        var table = player.Furnish("Table", 900, -250).GetInChildren<KeepSpot>()!;
        var (bear, apple) = (player.Put<Item>("BigBearDoll_01", 900, -300), player.Put<Item>("Apple", 1200, -300));
        table.AddChild(bear, playAnimate: false);
        // Read after AddChild, because the table decides where the bear stands.
        var place = bear.Position;
        player.Finger.Hold(place);
        player.Finger.MoveTo(place + new Vector3(0, 250, 0));
        apple.Position = place;
        table.AddChild(apple, playAnimate: false);
        player.Finger.MoveTo(place);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Same(table, bear.Holder);
        // The bear goes back to the same table, but more than 30 units beside the apple.
        Assert.NotInRange(bear.Position.X, place.X - 30, place.X + 30);
    }

    /// <summary>Boats float above their position.</summary>
    [Fact]
    public void A_boat_can_be_moved_within_the_moat()
    {
        player.Visit("FrontPalace", 1790);
        var boat = player.Put<Item>("Boat_01", 1750, -330);
        player.Finger.Drag(boat.Position, new Vector3(1750, -110, 0));
        player.Wait(2);
        // The second drag grabs the boat at its Axis, because a press at Position would be below
        // the floating boat.
        player.Finger.Drag(boat.Axis.Position, boat.Axis.Position + new Vector3(80, 0, 0));
        player.Wait(2);
        Assert.IsType<WaterArea>(boat.Holder);
    }

    /// <summary>
    /// Tries seven press lengths, from 5 to 11 frames, to cover the moment at which a press turns
    /// into a lift. The check in each round also ensures that the next one starts with her seated.
    /// </summary>
    [Fact]
    public void A_guest_released_just_when_lifted_stays_seated()
    {
        Drag("rosa", Chair);
        for (int frames = 5; frames < 12; frames++)
        {
            player.Finger.Press("rosa");
            player.Frames(frames);
            player.Finger.Lift();
            player.Wait(0.6);
            Assert.Equal([rosa], seat.ChildObjects);
        }
    }

    [Fact]
    public void A_table_takes_items_until_it_is_full()
    {
        // The kitchen starts with two things on the table, so cupcake, apple and can bring it to
        // five. The hat would be the sixth and is refused.
        Assert.Equal(["pan", "fruit"], table.ChildObjects.Select(thing => thing.Object.Name));
        Drag("cupcake", Table);
        Assert.Equal("place-food", player.PlayedSounds[^1]);
        Drag("apple", Table);
        Drag("can", Table);
        Assert.Equal(5, table.ChildObjects.Count);
        Assert.All(table.ChildObjects, thing => Assert.Equal(-192, thing.GetBasePosition().Y, 1f));

        var hat = player.Put<Item>("ChefHat", 1450, -320);
        Drag("ChefHat", Table);
        // A thing that the table had taken would be in Child mode, as a seated person is.
        Assert.Equal(DraggableMode.Normal, hat.DraggableMode);
        Assert.True(hat.GetBasePosition().Y < -300, "the hat isn't in front of the table");
    }

    /// <summary>
    /// Remove takes the fruit off the table, but it comes back later. The test fills its place
    /// first, checks that it stays away, then frees a place.
    /// </summary>
    [Fact]
    public void A_used_up_item_returns_as_soon_as_there_is_space()
    {
        Drag("can", Table);
        var fruit = player.Get<Item>("fruit");
        float before = fruit.Position.X;
        fruit.Remove();
        // One second is too short for the fruit to return, so pan and can are alone and the three
        // drags below fill the table to five.
        player.Wait(1);
        Assert.Equal(["pan", "can"], table.ChildObjects.Select(thing => thing.Object.Name));
        player.Put<Item>("ChefHat", 1450, -320);
        foreach (string name in new[] { "cupcake", "apple", "ChefHat" })
        {
            Drag(name, Table);
        }
        player.Wait(5);
        Assert.False(fruit.Object.IsActive);

        Drag("cupcake", Ground);
        player.Wait(1);
        Assert.Contains(fruit, table.ChildObjects);
        // It returns to its old X and has grown to full size again.
        Assert.Equal((before, 1f), (fruit.Position.X, fruit.Object.LocalScale.X));
    }

    [Fact]
    public void Fruit_cut_on_a_full_table_keeps_its_place_while_a_used_up_item_waits_for_one()
    {
        var usedUp = player.Get<Item>("fruit");
        usedUp.Remove();
        // With the pan still there, these four make five, so the fruit finds no place while the
        // test waits.
        foreach (var thing in new[] { player.Put<Item>("Watermelon", 1450, -320), player.Get<Item>("cupcake"), player.Get<Item>("apple"), player.Get<Item>("can") })
        {
            table.AddChild(thing, playAnimate: false);
        }
        player.Wait(7);
        player.Get<Item>("Watermelon").Transformation(ItemTransformationTrigger.OnClick, playAnimate: true);
        player.Wait(1);
        // The slice must take over the melon's place directly. If the swap left a gap, the waiting
        // fruit could slip into it.
        Assert.Equal(table, player.Get<Item>("Watermelon_Slide").Holder);
        Assert.False(usedUp.Object.IsActive);
    }

    [Fact]
    public void A_hand_takes_items_dropped_on_it()
    {
        Drag("cupcake", rosa.rightReach!.Position);
        Assert.Equal(player.Get<Item>("cupcake"), rosa.RightHand!.Thing);
        Drag("rosa", Chair);
        // The reach position is read again, because the hand has moved with her to the chair. The
        // hand is still holding the cupcake and must let go of it for the apple.
        Drag("apple", rosa.rightReach.Position);
        Assert.Equal(player.Get<Item>("apple"), rosa.RightHand.Thing);
        Assert.Null(player.Get<Item>("cupcake").Holder);
    }

    [Theory]
    [InlineData(-25)]
    [InlineData(25)]
    public void An_item_dropped_in_front_of_a_body_falls_into_the_nearer_hand(float aside)
    {
        var cup = player.Put<Item>("Cup_01", 1450, -320);
        float x = rosa.Position.X + aside;
        player.Finger.Drag(cup.Position, new Vector3(x, rosa.Position.Y + 90, 0)); // beyond the reach of both hands
        // Picks the hand with the smaller horizontal distance to the drop. With hands 40 units to
        // either side, a drop 25 to the right is 15 from one and 65 from the other.
        Assert.Equal(cup, new[] { rosa.LeftHand!, rosa.RightHand! }.MinBy(hand => MathF.Abs(hand.Point.Position.X - x))!.Thing);
    }

    /// <summary>
    /// Drags by name and lets 0.8 seconds pass so that the drop settles. Tests that need another
    /// waiting time, or a drag between points, use player.Finger directly.
    /// </summary>
    private void Drag(string name, Vector3 to)
    {
        player.Finger.Drag(name, to);
        player.Wait(0.8);
    }
}
