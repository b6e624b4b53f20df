/*
 * Puts animals into an empty room, acts on them by finger, by stone or by direct calls, lets game
 * time pass, and then looks at what lies or stands in World.CurrentArea. Growing replaces one
 * animal object by another, so a variable that holds the old form is of no use afterwards; the
 * tests look the new form up by name through Animal. Things and Animals read the area afresh at
 * each use. Many waits are chosen to fall just before or after a timed step, so changing a
 * duration in the game can break them.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>What animals produce, and how they grow, sleep and carry riders.</summary>
public class GrowthTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Takes the direct children of the parent that have an Item, so animals drop out. Inactive
    /// items are still included, which is why some tests check IsActive as well.
    /// </summary>
    private static List<Item> Things => [.. World.CurrentArea!.DraggableObjectParent.Children.Select(child => child.Get<Item>()).OfType<Item>()];

    [Fact]
    public void A_tapped_hen_lays_an_egg_and_then_needs_a_pause()
    {
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        hen.wants.chances = [1]; // so that other wishes don't interfere
        player.Finger.Tap("Chicken_01");
        player.Wait(1.1);
        // This tap comes 1.1 seconds after the first and falls into the pause, so there must still
        // be a single egg.
        player.Finger.Tap("Chicken_01");
        player.Wait(1.1);
        var egg = Assert.Single(Things);
        Assert.Equal("Food/Egg", NameOf(egg));
        Assert.InRange(egg.GetBasePosition().Y, -330, -300);
        Assert.InRange(egg.Position.X, 1000, 1100);

        // The first egg has to go, or the Assert.Single after the pause would count two.
        egg.Object.Destroy();
        player.Wait(60);
        // A wish may have come up during the minute, and the tap should meet a hen without one.
        hen.Mind.SetWant(Want.None);
        player.Finger.Tap("Chicken_01");
        player.Wait(0.5);
        Assert.Equal("Food/Egg", NameOf(Assert.Single(Things)));
    }

    /// <summary>The book announces only dishes that the player has made.</summary>
    [Fact]
    public void A_pancake_from_a_dog_is_no_discovery()
    {
        player.Put<Animal>("BeagleDog", 1000, -300);
        player.Finger.Tap("BeagleDog");
        player.Wait(3);
        Assert.Equal("Food/Pancake", NameOf(Assert.Single(Things)));
        // Goes through the whole list, so the pancake must not mark some other dish as discovered
        // either.
        Assert.DoesNotContain(GameData.SpecialFoods, static dish => dish.IsDiscovered);
    }

    [Fact]
    public void A_cat_brings_a_fish_at_nightfall_and_when_shown_again_at_night()
    {
        var cat = player.Put<Animal>("BlackCat", 1000, -300);
        cat.WakeUp();
        cat.wants.chances = [1];
        // The cat must be awake by day too, so that the missing fish is due to the daylight and
        // not to sleep.
        cat.data.SleepOnDayChance = 0;
        // The counts add up over the rounds: one fish at nightfall and one at the first visit make
        // 2, the day adds none, and the next night brings the total to 4.
        foreach (var (cycle, fish) in new[] { (DayNightCycle.Night, 2), (DayNightCycle.Day, 2), (DayNightCycle.Night, 4) })
        {
            GameManager.SwitchTimeCycle(cycle, true);
            // The long wait lets the pause since the last fish run out before the first visit.
            player.Wait(303);
            for (int visit = 0; visit < 2; visit++) // the second visit comes too soon for another fish
            {
                // Switching the object off and on makes the cat appear anew, as when its area is
                // shown again.
                cat.Object.SetActive(false);
                cat.Object.SetActive(true);
                player.Wait(1);
            }
            Assert.Equal(fish, Things.Count(thing => NameOf(thing) == "Food/BlueFish"));
        }
    }

    [Fact]
    public void A_hen_in_a_preview_neither_sleeps_nor_lays()
    {
        // Night falls before the hen arrives, so only the preview state can keep it awake.
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        player.Wait(3);
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        hen.PreviewState(false);
        // Being shown again could set a new state, and the preview has to survive that.
        hen.Object.SetActive(false);
        hen.Object.SetActive(true);
        player.Wait(1);
        Assert.Equal(AnimalState.Preview, hen.CurrentState);
        player.Finger.Tap("Chicken_01");
        player.Wait(1);
        Assert.Empty(Things);
    }

    /// <summary>The stone replaces the animal by its next or previous form, which stands in the same place.</summary>
    [Theory]
    [InlineData("BrownHorse_Baby", "StoneOfHorse", "BrownHorse_Junior")]
    [InlineData("GreenDragon_Baby", "StoneOfDragon", "GreenDragon_Junior")]
    [InlineData("GreenDragon_Junior", "StoneOfRollback", "GreenDragon_Baby")]
    public void Stones_transform_animals(string before, string stone, string after)
    {
        player.Put<Animal>(before, 1000, -300);
        GiveStone(stone, before);
        // The stone is used up at once, though its object may still be in the list, switched off.
        Assert.DoesNotContain(Things, thing => thing.Object.IsActive);
        player.Wait(2.2);
        var grown = Animal(after);
        // Only X is rounded, to whole units; the height of the feet must be exactly -300, so the
        // new form may not float or sink.
        Assert.Equal(new Vector2(1000, -300), grown.GetBasePosition().AsVector2() with { X = MathF.Round(grown.Position.X) });
        player.Wait(1.2);
        // The sign of the X scale is ignored because an animal can face either way; only the full
        // size counts.
        Assert.Equal(1, MathF.Abs(grown.Object.LocalScale.X), 0.01f);
        Assert.Single(Animals);
    }

    [Theory]
    [InlineData("StoneOfHorse", 0)]
    [InlineData("StoneOfRollback", 0.5f)]
    public void An_animal_glows_at_the_feet_to_grow_and_at_the_body_to_shrink(string stone, float height)
    {
        var horse = player.Put<Animal>("BrownHorse_Junior", 1000, -300);
        GiveStone(stone, "BrownHorse_Junior");
        var glow = horse.Object.FindAll<ParticleEffect>().Single(effect => effect.Object.Name == "Glow");
        // Expresses the height of the glow as a share of the animal's height, measured from its
        // feet: for a horse 200 tall, a glow 100 above the feet gives 0.5. The tolerance is a
        // tenth of the height.
        Assert.Equal(height, (glow.Object.Position.Y - horse.GetBasePosition().Y) / horse.GetSize().Y, 0.1f);
    }

    [Fact]
    public void A_fully_grown_dragon_reacts_once_and_wrong_stones_fall()
    {
        var dragon = player.Put<Animal>("GreenDragon_Perfect", 1000, -300);
        GiveStone("StoneOfHorse", "GreenDragon_Perfect");
        player.Wait(1);
        // The wrong stone is not used up but comes to rest on the floor, within 30 units below the
        // drop line.
        Assert.InRange(Assert.Single(Things).GetBasePosition().Y, -330, -300);
        Things[0].Object.Destroy();

        GiveStone("StoneOfDragon", "GreenDragon_Perfect");
        // The dragon has no further form, yet the first matching stone still sets off a reaction,
        // after which the same object must exist.
        Assert.True(dragon.IsDoingSomething);
        player.Wait(2.2);
        Assert.True(dragon.Exists());
        GiveStone("StoneOfDragon", "GreenDragon_Perfect");
        Assert.False(dragon.IsDoingSomething);
        // The second stone is refused and stays in the room as an active item.
        Assert.Contains(Things, thing => thing.Object.IsActive);

        GiveStone("StoneOfRollback", "GreenDragon_Perfect");
        player.Wait(1);
        // The lookup is itself the check: it throws unless exactly one active animal has this
        // name.
        Animal("GreenDragon_Junior");
    }

    [Fact]
    public void An_animal_grows_after_six_fulfilled_wishes()
    {
        // The variable says foal, but the animal is a dragon.
        var foal = player.Put<Animal>("DeepBrownDragon_Baby", 1000, -300);
        for (int wish = 0; wish < 6; wish++)
        {
            foal.Mind.SetWant(Want.Brush);
            // Five strokes fulfil one wish, so the six rounds take 30 strokes and six seconds.
            for (int stroke = 0; stroke < 5; stroke++)
            {
                foal.Care.Brush();
                player.Wait(0.2);
            }
        }
        player.Wait(3.2);
        // The name of the target is a path, of which only the last part is compared.
        Assert.Equal("DeepBrownDragon_Junior", Assert.Single(Animals).Target!.Value.Name.Split('/')[^1]);
    }

    [Fact]
    public void An_animal_grows_only_after_all_rewards_for_its_favourite_dishes()
    {
        var dragon = player.Put<Animal>("DeepBrownDragon_Baby", 1000, -300);
        int before = GameData.Player.Money[(int)Currency.Heart];
        for (int meal = 0; meal < 3; meal++)
        {
            player.Wait(2);
            dragon.Mind.SetWant(Want.Food);
            // The game picks the dish, so the test asks which one is wanted and strips the folders
            // from the prefab name, as Put is given the bare name.
            string dish = ItemConfig.Prefab.GetPrefab(dragon.Mind.RequireFood!)!.Name.Split('/')[^1];
            dragon.Care.Eat(player.Put<Item_Food>(dish, 700, -300));
            player.Wait(2.1);
        }
        player.Wait(1.5);
        // Three meals bring 15 hearts. Both values are read at the same moment: the hearts are
        // complete while growing has not begun, and 0.6 seconds later it has.
        Assert.Equal((before + 15, false), (GameData.Player.Money[(int)Currency.Heart], dragon.IsDoingSomething));
        player.Wait(0.6);
        Assert.True(dragon.IsDoingSomething);
    }

    /// <summary>What happens to the animal in the two seconds before it changes.</summary>
    [Theory]
    [InlineData("carried")]
    [InlineData("seated")]
    [InlineData("left")]
    [InlineData("put away")]
    public void A_growing_animal_is_never_lost(string meanwhile)
    {
        var chair = player.Furnish("Chair", 700, -300);
        var small = player.Put<Animal>("PinkHeartDragon_Baby", 1000, -300);
        World.Authentication(small);
        // Being authenticated and listed as a child of the area are ties that the new form has to
        // take over, which the last assertions check.
        World.CurrentArea!.AddChild(small);
        if (meanwhile == "seated")
        {
            chair.GetInChildren<SitSpot>()!.AddChild(small, false);
        }
        GiveStone("StoneOfDragon", "PinkHeartDragon_Baby");
        switch (meanwhile)
        {
            case "carried":
                player.Finger.Hold("PinkHeartDragon_Baby");
                // The move lasts 2.5 seconds, longer than the two seconds before the change, so
                // the animal is replaced while in the finger.
                player.Finger.MoveTo((200, 0), 2.5);
                player.Finger.Lift();
                break;
            case "left":
                GameManager.SwitchArea(AreaId.Garden, 0.5f, false);
                // Four seconds away are longer than the change takes, so it falls due while the
                // area is not on screen.
                player.Wait(4);
                GameManager.SwitchArea(AreaId.Kitchen, 0.5f, false);
                player.Wait(3);
                break;
            case "put away":
                var dock = GameManager.GetPlayScreen()!.dockPanel!;
                dock.Add(small, playAnimate: false);
                player.Wait(4);
                // In the dock the change has to wait: the old form is still there after four
                // seconds and grows only once it is taken out.
                Assert.True(small.Object.IsActiveSelf);
                dock.Remove(small, playAnimate: false);
                break;
        }
        player.Wait(3);
        var grown = Animal("PinkHeartDragon_Junior");
        Assert.Single(Animals);
        Assert.True(World.IsAuthentication(grown));
        Assert.Contains(grown, World.CurrentArea!.ChildObjects);
        // The seated animal must hand its seat to the new form; in the other cases the new form
        // must not end up on the chair.
        Assert.Equal(meanwhile == "seated", grown.Holder is SitSpot);
    }

    /// <summary>It stays through the night, while the player is in another area, and when a tap wakes it.</summary>
    [Theory]
    [InlineData("CloudBed", "Sheep_01")]
    [InlineData("AnythingSpot", "Sheep_01")]
    [InlineData("Chair", "Chicken_01")]
    [InlineData("Perch", "OrangeTabbyCat")]
    [InlineData("Pond", "BeagleDog")]
    public void A_sleeping_animal_keeps_its_place(string furniture, string name)
    {
        var place = player.Furnish(furniture, 1000, -300).GetInChildren<GuestSpot>()!;
        var animal = player.Put<Animal>(name, 1000, -300);
        World.Authentication(animal);
        World.CurrentArea!.AddChild(animal);
        // With the chance at 100, falling asleep doesn't depend on luck.
        animal.data.SleepOnNightChance = 100;
        place.AddChild(animal, playAnimate: false);
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        player.Wait(2.5);
        Assert.Equal((AnimalState.Sleep, place), (animal.CurrentState, animal.Holder));

        GameManager.SwitchArea(AreaId.Garden, 0.5f, false);
        player.Wait(3);
        GameManager.SwitchArea(AreaId.Kitchen, 0.4f, false);
        player.Wait(4);
        Assert.Same(place, animal.Holder);
        // Coming back must restore the pose that belongs to the place as well as the holder, or
        // the animal would stand on its bed.
        Assert.Equal(place.GuestState, animal.State);

        // Light sleep lets the following tap wake the animal, which must not make it leave its
        // place.
        animal.LightSleep();
        player.Finger.Tap(animal.Position);
        player.Wait(1);
        Assert.Same(place, animal.Holder);
        GameManager.SwitchTimeCycle(DayNightCycle.Day, true);
        player.Wait(3);
        Assert.Same(place, animal.Holder);
        Assert.Equal(place.GuestState, animal.State);
    }

    [Theory]
    [InlineData("Milo")]
    [InlineData("Rabbit_02")] // tall, because of its ears
    public void A_horse_carries_its_rider(string name)
    {
        var horse = player.Put<Animal>("BrownHorse_Junior", 1000, -300);
        var rider = player.Put<Resident>(name, 700, -300);
        player.Finger.Drag(name, horse.Position + new Vector3(30, 90, 0));
        player.Wait(1);
        Assert.Equal(ObjectState.Sit, rider.State);
        Assert.True(rider.Object.IsBelow(horse.Object));

        var to = horse.Position + new Vector3(-150, 40, 0);
        // The finger takes the horse 60 to the left of and 80 below its position. The same offset
        // is taken off the goal, so the horse itself should arrive at the goal.
        player.Finger.Drag(horse.Position - new Vector3(60, 80, 0), to - new Vector3(60, 80, 0));
        player.Wait(1);
        Assert.Equal(to.X, horse.Position.X, 5f); // its own saddle doesn't push it aside
        Assert.True(rider.Object.IsBelow(horse.Object));
        GiveStone("StoneOfRollback", "BrownHorse_Junior");
        player.Wait(2);
        // The smaller form can't carry the rider, who must be set down near the floor and not
        // vanish with the old horse.
        Assert.Equal(ObjectState.Idle, rider.State);
        Assert.InRange(rider.GetBasePosition().Y, -330, -200);
    }

    [Fact]
    public void A_thought_bubble_is_not_mirrored_when_the_horse_turns_round()
    {
        var horse = player.Put<Animal>("BrownHorse_Junior", 1000, -300);
        var milo = player.Put<Human>("Milo", 700, -300);
        horse.Object.GetInChildren<SitSpot>()!.AddChild(milo, playAnimate: false);
        milo.Mind.SetWant(Want.Bed);
        // The bubble hangs on a rider who turns with the horse, so the mirroring has to be undone
        // for its text or picture to stay the right way round.
        horse.Flip(-1, force: false);
        Assert.True(milo.mindDialog.Scale.X > 0);
    }

    [Fact]
    public void An_animal_that_outgrows_a_saddle_does_not_vanish_behind_the_horse()
    {
        var horse = player.Put<Animal>("BrownHorse_Junior", 1000, -300);
        var turtle = player.Put<Animal>("Turtle_01_Baby", 700, -300);
        horse.Object.GetInChildren<SitSpot>()!.AddChild(turtle, playAnimate: false);
        turtle.Evolution(true);
        player.Wait(3);
        // More than 100 units to the side counts as clear of the horse, since the new form no
        // longer fits the saddle.
        Assert.True(MathF.Abs(Animal("Turtle_01_Junior").Position.X - horse.Position.X) > 100);
    }

    /// <summary>
    /// Leaves out inactive animals, so a single entry also shows that the replaced form is out of
    /// sight.
    /// </summary>
    private static List<Animal> Animals => World.CurrentArea!.Object.FindAll<Animal>().FindAll(animal => animal.Object.IsActive);

    private static Animal Animal(string name) => Animals.Single(animal => animal.Target!.Value.Name.Split('/')[^1] == name);

    private static string NameOf(Item thing) => ItemConfig.Prefab.GetPrefab(thing.data.ToItemData())!.Name;

    /// <summary>
    /// Drops a new stone on the named animal and lets only two frames pass, so the waits of the
    /// callers count from about the moment of the drop. The animal must be the only active one of
    /// that name.
    /// </summary>
    private void GiveStone(string stone, string animal)
    {
        player.Put<Item>(stone, 600, -300);
        player.Finger.Drag(stone, Animal(animal).Position);
        player.Frames(2);
    }
}
