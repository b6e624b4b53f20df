/*
 * Checks how items carry, hold, combine with and replace one another, and what happens to these
 * links when something is dragged, removed or taken over by a second finger. Each test case gets
 * its own empty room and puts in what it needs. Where the starting stack isn't itself under test,
 * it is built directly with AddItemToStack or Take without animation, and the finger then performs
 * the gesture in question. The results are read from both ends of a link: Holder or
 * ItemStackParent on the upper item, StackItem or Content on the lower one.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Items that stack on others, combine with them or turn into something else.</summary>
public class StackAndMixTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void A_cup_on_a_dish_moves_with_it_until_taken_off()
    {
        var dish = player.Put<Item>("Dish_01", 900, -250);
        var cup = player.Put<Item>("Cup_01", 900, -255);
        // Neither a tap nor a hold without movement may join the cup to the dish behind it, though
        // the two overlap.
        player.Finger.Tap("Cup_01");
        player.Finger.Hold("Cup_01");
        player.Finger.Lift();
        Assert.Null(cup.Holder); // it stands in front of the dish, but wasn't dropped on it
        player.Finger.Drag("Cup_01", dish.Position + new Vector3(30, 0, 0));
        player.Wait(0.7);
        Assert.Equal((dish, ItemState.Stack), (cup.ItemStackParent, cup.CurrentState));
        // Remembered so that the cup can be checked for sliding after the dish has been carried to
        // another place.
        var apart = cup.Position - dish.Position;
        Assert.InRange(apart.Y, 1, 80);

        player.Finger.Hold(dish.Position + new Vector3(dish.GetSize().X / 2 - 5, 0, 0)); // where the cup doesn't cover it
        player.Finger.MoveTo(new Vector3(1150, -200, 0));
        // While the dish is in the finger's grip, the cup on it is in Collect mode; it goes back
        // to Normal once it stands on its own.
        Assert.Equal(DraggableMode.Collect, cup.DraggableMode);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal(cup, dish.StackItem);
        Assert.Equal(apart.X, (cup.Position - dish.Position).X, 1f);

        player.Finger.Tap("Cup_01");
        player.Wait(0.7);
        Assert.Equal(cup, dish.StackItem);

        player.Finger.Drag("Cup_01", new Vector3(800, -250, 0));
        player.Wait(1);
        Assert.Null(dish.StackItem);
        Assert.Equal((ItemState.Idle, DraggableMode.Normal), (cup.CurrentState, cup.DraggableMode));
    }

    /// <summary>
    /// The press comes before Drop, so the dish carries the cup away under a finger that is already
    /// down. The drag that follows must still take the cup.
    /// </summary>
    [Fact]
    public void A_cup_can_be_taken_off_a_dish_that_is_just_moving()
    {
        var dish = player.Put<Item>("Dish_01", 900, -220);
        var cup = player.Put<Item>("Cup_01", 1200, -220);
        dish.AddItemToStack(cup, playAnimate: false);
        player.Finger.Press("Cup_01");
        dish.Drop(-260, playAnimate: true);
        player.Wait(0.4);
        player.Finger.MoveTo((200, 0));
        player.Finger.Lift();
        Assert.Null(cup.Holder);
    }

    /// <summary>
    /// Putting an item back normally restores its old holder. Here that holder changes while the
    /// cup is in the air, so the cup must fall to the floor instead.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cup_lands_on_the_floor_if_its_dish_is_gone_or_taken_when_it_is_put_back(bool isTaken)
    {
        var dish = player.Put<Item>("Dish_01", 900, -250);
        var (cup, apple) = (player.Put<Item>("Cup_01", 1200, -250), player.Put<Item>("Apple", 1300, -250));
        dish.AddItemToStack(cup, playAnimate: false);
        var place = cup.Position;
        player.Finger.Hold(place);
        player.Finger.MoveTo(place + new Vector3(0, 200, 0));
        if (isTaken)
        {
            // The apple takes the dish's stack place, so there is no room left for the cup.
            dish.AddItemToStack(apple, playAnimate: false);
        }
        else
        {
            // Removing a dish also removes what is stacked on it. The cup is off the dish by now
            // and must stay active.
            dish.Remove();
        }
        player.Finger.MoveTo(place);
        player.Finger.Lift();
        player.Wait(1.5);
        Assert.Equal((null, true), (cup.Holder, cup.Object.IsActive));
        // The apple has a parent in the case where it was put on the dish; otherwise it still
        // stands alone on the floor.
        Assert.Equal(isTaken, apple.IsHasParent);
    }

    /// <summary>The baby raises the hand towards the item as soon as a finger lifts it.</summary>
    [Theory]
    [InlineData("Dish_01")]
    [InlineData("WickerBasket_01")]
    public void An_item_returns_when_it_is_put_back_into_what_a_baby_holds(string container)
    {
        var baby = player.Put<Human>("Baby", 1000, -250);
        var held = player.Put<Item>(container, 1200, -250);
        held.AddItemToStack(player.Put<Item>("Cup_01", 1500, -250), playAnimate: false);
        baby.LeftHand!.Take(held, playAnimate: false);
        player.Wait(1);
        // A dish has its load in StackItem. For the basket that is null and the load comes from
        // Content, where Single throws unless there is exactly one thing.
        var item = held.StackItem ?? held.Content.Single();
        // Read after the wait, when the container has settled in the baby's hand.
        var (place, holder) = (item.Position, item.Holder);
        player.Finger.Hold(place);
        player.Finger.MoveTo(place + new Vector3(80, 100, 0));
        player.Wait(2); // the basket has a new apple by then
        // Goes back to the place remembered at the start, although the baby's hand may have moved
        // the container since then.
        player.Finger.MoveTo(place);
        player.Finger.Lift();
        player.Wait(0.7);
        Assert.Equal((holder, held), (item.Holder, baby.LeftHand.Thing));
    }

    /// <summary>
    /// In the first row the first finger holds the cup where it is and the second presses 25 units
    /// beside it, so the cup stays on the dish. In the second row the cup is 200 units up when the
    /// second finger takes it, so it has left the dish.
    /// </summary>
    [Theory]
    [InlineData(0, 25, true)]
    [InlineData(200, 0, false)]
    public void A_cup_that_a_second_finger_takes_over_leaves_its_dish_only_if_it_was_carried_away(float height, float aside, bool stays)
    {
        var dish = player.Put<Item>("Dish_01", 900, -250);
        var cup = player.Put<Item>("Cup_01", 1200, -250);
        dish.AddItemToStack(cup, playAnimate: false);
        player.Finger.Hold(cup.Position);
        player.Finger.MoveTo(cup.Position + new Vector3(0, height, 0));
        player.Wait(0.6);
        player.SecondFinger.Press(cup.Position + new Vector3(aside, 0, 0));
        player.Wait(0.1);
        // Checked while both fingers are down and again after both are lifted, so that neither the
        // takeover nor the release changes the outcome.
        Assert.Equal(stays, cup.IsHasParent);
        player.Finger.Lift();
        player.SecondFinger.Lift();
        player.Wait(1);
        Assert.Equal(stays, cup.IsHasParent);
    }

    [Fact]
    public void An_apple_flicked_from_a_dish_to_a_mouth_is_eaten()
    {
        var mimi = player.Put<Human>("Mimi", 1200, -250);
        var apple = player.Put<Item>("Apple", 700, -250);
        player.Put<Item>("Dish_01", 900, -250).AddItemToStack(apple, playAnimate: false);
        player.Finger.Press("Apple");
        // The whole way takes 0.1 seconds, which makes this a flick and not a slow drag.
        player.Finger.MoveTo(mimi.points.mouth!.Position, 0.1);
        player.Finger.Lift();
        // There is no wait before this check: the apple must be eaten at the moment the finger
        // lifts.
        Assert.False(apple.Object.IsActive);
    }

    /// <summary>
    /// The lower item can't take the apple, either because a cup is already on the dish or because
    /// a pumpkin carries nothing. The apple must then land on the floor in front, without a holder.
    /// </summary>
    [Theory]
    [InlineData("Dish_01", 5)]
    [InlineData("Dish_01", 40)] // over the cup on the dish
    [InlineData("Pumpkin", 40)]
    public void An_item_dropped_on_one_that_cannot_take_it_lands_in_front(string name, float height)
    {
        var lower = player.Put<Item>(name, 900, -250);
        lower.AddItemToStack(player.Put<Item>("Cup_01", 1200, -250), playAnimate: false); // a pumpkin can't carry it
        var apple = player.Put<Item>("Apple", 1300, -250);
        // The bottom extent is added so that height counts from the lower item's base to the
        // underside of the apple, not to its position.
        player.Finger.Drag("Apple", lower.GetBasePosition() + new Vector3(0, height + apple.GetBottomExtents(false), 0));
        player.Wait(1);
        Assert.Null(apple.Holder);
        // The apple stands its own depth in front of the lower item. With a base at -250 and a
        // depth of 20, that is -270.
        Assert.Equal(lower.GetBasePosition().Y - apple.GetSize().Z, apple.GetBasePosition().Y, 0.1f);
    }

    /// <summary>The touch area of this bow reaches below the dish.</summary>
    [Fact]
    public void A_dish_with_a_bow_on_it_stays_where_it_is_put_down()
    {
        var dish = player.Put<Item>("Dish_01", 900, -250);
        dish.AddItemToStack(player.Put<Item>("FrogBow_Red", 1200, -250), playAnimate: false);
        // A point 6 units inside the right edge, so that the finger grabs the dish and not the
        // bow.
        var edge = dish.Position + new Vector3(dish.GetSize().X / 2 - 6, 0, 0);
        // The drag is purely sideways, so the base must keep its Y of -250.
        player.Finger.Drag(edge, edge + new Vector3(50, 0, 0));
        player.Wait(1);
        Assert.Equal(-250, dish.GetBasePosition().Y, 0.1f);
    }

    [Fact]
    public void Stacks_never_form_a_cycle()
    {
        var lower = player.Put<Item>("Dish_01", 900, -250);
        var upper = player.Put<Item>("Dish_01", 1200, -250);
        lower.AddItemToStack(upper, playAnimate: false);
        player.SecondFinger.Press(upper.Position); // while held, it is drawn among the loose items
        // The upper dish already lies on the lower one. Accepting this call would make each carry
        // the other, and anything that walks along the stack would run in circles.
        upper.AddItemToStack(lower, playAnimate: false);
        Assert.Equal((upper, null), (lower.StackItem, upper.StackItem));
    }

    [Fact]
    public void Removing_an_item_removes_its_stack()
    {
        var dish = player.Put<Item>("Dish_01", 900, -250);
        var cup = player.Put<Item>("Cup_01", 1200, -250);
        dish.AddItemToStack(cup, playAnimate: false);
        // Both items report to one list, so it shows the order of removal as well as the number of
        // reports.
        var gone = new List<DraggableObject>();
        dish.OnRemove.Add(gone.Add);
        cup.OnRemove.Add(gone.Add);
        dish.Remove();
        // A second Remove must do nothing; another report would make the list longer than two.
        dish.Remove();
        Assert.Equal([cup, dish], gone);
        // Removal has two stages: the objects are inactive at once, but Exists is checked after a
        // further 1.5 seconds.
        Assert.False(cup.Object.IsActive || dish.Object.IsActive);
        player.Wait(1.5);
        Assert.False(cup.Exists() || dish.Exists());
    }

    /// <summary>
    /// The first two rows show that the order of the items doesn't matter. A null result stands for
    /// a pair that doesn't combine, so both items must survive.
    /// </summary>
    [Theory]
    [InlineData("Pancake", "Honey", "HoneyPancake")]
    [InlineData("Honey", "Pancake", "HoneyPancake")]
    [InlineData("Pancake", "Shovel_01", null)]
    public void Two_items_combine_in_place_of_the_lower_one(string lower, string upper, string? made)
    {
        // GameData.SpecialFoods is indexed in step with FoodConfig.SpecialFoods, so the index
        // found in the one selects the entry in the other.
        var known = GameData.SpecialFoods[FoodConfig.SpecialFoods.FindIndex(food => food.FoodData == FoodData.Find("HoneyPancake"))];
        // Reset first, so that a true value at the end can come from this combination alone.
        known.IsDiscovered = false;
        var below = player.Put<Item>(lower, 900, -250);
        var above = player.Put<Item>(upper, 1200, -250);
        // Read before the drag, because the lower item no longer exists once the two have
        // combined.
        var foot = below.GetBasePosition();
        player.Finger.Drag(upper, below.Position);
        player.Wait(1.5);
        Assert.Equal(made is null, above.Exists());
        Assert.Equal(made is null, below.Exists());
        Assert.Equal(made is not null, known.IsDiscovered);
        if (made is not null)
        {
            Assert.Equal((foot.X, foot.Y), (player.Get<Item>(made).GetBasePosition().X, player.Get<Item>(made).GetBasePosition().Y));
        }
    }

    [Fact]
    public void Honey_dropped_on_a_pancake_in_a_pan_combines_with_it()
    {
        var pan = player.Put<Item>("Pan_01", 900, -250);
        var pancake = player.Put<Item>("Pancake", 1200, -250);
        player.Finger.Drag("Pancake", pan.Position);
        player.Wait(1);
        player.Put<Item>("Honey", 1200, -250);
        player.Finger.Drag("Honey", pancake.Position);
        player.Wait(1);
        // The new item takes the pancake's place inside the pan, and neither ingredient is left in
        // it.
        Assert.Equal(["HoneyPancake"], pan.Content.Select(thing => thing.Object.Name));
    }

    /// <summary>
    /// Rosa stands at the same X as the pancake but 90 units lower, so she is in front of it. The
    /// honey is dropped at the pancake's position and meets her first.
    /// </summary>
    [Fact]
    public void Honey_dropped_on_a_person_does_not_combine_with_what_is_behind()
    {
        var pancake = player.Put<Item>("Pancake", 900, -210);
        player.Put<Human>("Rosa", 900, -300);
        var honey = player.Put<Item>("Honey", 1200, -300);
        player.Finger.Drag("Honey", pancake.Position);
        player.Wait(1);
        Assert.True(pancake.Object.IsActive);
        Assert.True(honey.Exists());
    }

    [Fact]
    public void An_item_transformed_in_a_hand_stays_in_that_hand()
    {
        var rosa = player.Put<Human>("Rosa", 900, -300);
        var loaf = player.Put<Item>("LoafBread", 1200, -300);
        rosa.LeftHand!.Take(loaf, playAnimate: false);
        player.Wait(1);
        player.Finger.Tap("LoafBread");
        player.Wait(0.2);
        // The hand must hold the new item after 0.2 seconds, while the old loaf is already
        // inactive.
        Assert.Equal("Bread", rosa.LeftHand.Thing?.Object.Name);
        Assert.False(loaf.Object.IsActive);
    }

    [Fact]
    public void A_tap_that_transforms_an_item_plays_both_sounds()
    {
        player.Put<Item>("ChickenMeat", 900, -250);
        player.Finger.Tap("ChickenMeat");
        // Compares the last two sounds in order, so sounds played earlier don't matter.
        Assert.Equal(["slap", "snap"], player.PlayedSounds[^2..]);
    }

    /// <summary>
    /// Joins the result tables of transformations and mixes and looks up a prefab with an Item for
    /// each result. A change added with a misspelt or missing template fails here and not during
    /// play.
    /// </summary>
    [Fact]
    public void All_results_of_changes_have_templates()
    {
        var results = ItemChanges.Instance.transformations.Values.Concat(ItemChanges.Instance.mixes.Values).SelectMany(table => table.Values);
        Assert.All(results, made => Assert.NotNull(ItemConfig.Prefab.GetPrefab(made)?.Find<Item>()));
    }

    [Fact]
    public void A_bell_summons_one_guest_and_sends_them_away()
    {
        var bell = player.Put<Item>("MagicHandBell", 900, -250);
        // The dog is entered with 1 and the cat with 0, so the guest is expected to be the dog
        // whatever the seed.
        var summoning = new Summoning { animals = { [AnimalData.Find("Dog/BrownDog")!] = 1, [AnimalData.Find("Cat/CalicoCat")!] = 0 } };
        int left = 0;
        summoning.OnLeave.Add(() => left++);
        summoning.Summon(bell, bell.GetBasePosition(), playAnimate: true);
        // Summoning again while a guest is there must not bring a second one; Assert.Single below
        // would fail on two animals.
        summoning.Summon(bell, bell.GetBasePosition(), playAnimate: true);
        player.Wait(0.5);
        var dog = Assert.Single(World.CurrentArea!.DraggableObjectParent.Children, child => child.Get<Animal>() is not null).Get<Animal>()!;
        Assert.Equal((dog, "BrownDog", 1f), (summoning.Guest, dog.Object.Name, dog.Object.LocalScale.Y));

        summoning.Dismiss(playAnimate: true);
        // Dismiss reports the leaving and deactivates the dog at once, even with animation on.
        Assert.Equal((1, false), (left, dog.Object.IsActive));
        summoning.Summon(bell, bell.GetBasePosition(), playAnimate: true);
        summoning.Guest!.Remove(); // removed by something else
        // A guest removed without Dismiss counts as leaving too, so the counter goes from 1 to 2
        // and Guest is cleared.
        Assert.Equal((2, null), (left, summoning.Guest));
    }
}
