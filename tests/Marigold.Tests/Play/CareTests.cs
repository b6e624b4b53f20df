/*
 * Puts people, animals, items and furniture into an empty room, acts on them with one or two
 * simulated fingers or by direct calls, and checks moods, wishes, ailments and earned hearts.
 * xUnit creates a new instance for each test case, so each starts by opening the room through the
 * player field. Game time moves on through the player, and the length of a wait is often the point
 * of a test: a check just before or after a deadline pins down when an effect happens. Rewards are
 * measured as the difference from a heart count taken beforehand. Small helpers at the end perform
 * the common drags.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Wishes, care and illness of people and animals.</summary>
public class CareTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Reads the current balance anew on each access, so a test has to store it in a local before
    /// the action whose reward it measures.
    /// </summary>
    private static int Hearts => GameData.Player.Money[(int)Currency.Heart];

    [Theory]
    [InlineData("Rosa", "isBurnedStatus")]
    [InlineData("Milo", "isFrozenStatus")]
    [InlineData("OrangeTabbyCat", "isPoisonedStatus")]
    [InlineData("BrownHorse_Junior", "isSickStatus")]
    public void An_ailment_shows_and_ends_wishes_and_its_cure_earns_hearts(string name, string shown)
    {
        var character = player.Put<Resident>(name, 1000, -300);
        // Cuts "is" from the front and the six letters of "Status" from the end of the animator
        // flag, so "isBurnedStatus" becomes "Burned", the name of the enum member.
        var status = Enum.Parse<CharacterStatus>(shown[2..^6]);
        character.Mind.SetWant(Want.Bed);
        character.Ailments.Set(status, 5);
        Assert.Equal(Want.None, character.Mind.CurrentWant);
        Assert.True(character.faceAnim!.GetBool(shown));
        player.Wait(0.2);
        // Depends on the order of the enum: Poisoned and the members after it show a bubble, while
        // those before it, such as Burned, show none.
        Assert.Equal(status >= CharacterStatus.Poisoned, character.mindDialog.IsActive);
        player.Finger.Tap(character.Position);
        player.Frames(1);
        // A tap makes no healthy giggle while the character is ill. The prefix test covers all
        // sound names that begin with the word.
        Assert.DoesNotContain(player.PlayedSounds, sound => sound.StartsWith("giggle"));

        int before = Hearts;
        // All four cures are called so that one body serves all the cases. The range of hearts
        // applies to their total, so cures that don't match the ailment must not push it above 6.
        character.Ailments.Extinguish();
        character.Ailments.Defrost();
        character.Ailments.Detoxify();
        character.Ailments.Heal();
        Assert.True(character.IsDoingSomething);
        player.Wait(0.2);
        Assert.False(character.mindDialog.IsActive);
        player.Wait(0.9);
        Assert.True(character.Ailments.IsWell);
        Assert.False(character.IsDoingSomething);
        Assert.False(character.faceAnim.GetBool(shown));
        Assert.InRange(Hearts - before, 2, 6);
    }

    [Theory]
    [InlineData("Rosa")]
    [InlineData("OrangeTabbyCat")]
    public void A_sick_character_looks_sick_when_shown_again(string name)
    {
        var character = player.Put<Resident>(name, 1000, -300);
        character.Ailments.Set(CharacterStatus.Sick);
        // Hiding and showing the object must not reset the face to its normal state; the ailment
        // has to be applied to the animation again.
        character.Object.SetActive(false);
        character.Object.SetActive(true);
        player.Wait(0.5);
        Assert.Equal("sick", character.faceAnim!.CurrentState);
    }

    [Fact]
    public void Frozen_hair_is_still_stiff_when_it_comes_back_into_view()
    {
        var rosa = player.Put<Human>("Rosa", 600, -300);
        rosa.Ailments.Set(CharacterStatus.Frozen, 30);
        // Moves the view 1400 away from Rosa and back. The frost lasts 30 seconds, far longer than
        // the two short waits, so she is still frozen when her hair is checked.
        GameManager.GetPlayScreen()!.MoveCameraTo(2000);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(600);
        player.Wait(0.5);
        Assert.Equal("frozen", rosa.hairAnim.CurrentState);
    }

    [Fact]
    public void An_ignored_wish_may_cause_illness()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        // The highest chance makes the outcome certain, so the test doesn't depend on luck. The
        // wish has to run out within the 91 seconds that follow.
        rosa.data.sickChance = 100;
        rosa.Mind.SetWant(Want.Bed);
        player.Wait(91);
        Assert.True(rosa.Ailments.IsSickStatus);
    }

    [Fact]
    public void Fire_and_frost_replace_each_other_and_end_but_poison_stays()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        // Poison is set without a duration and the other two with 2 seconds. Frost set last
        // removes the fire at once but leaves the poison alone.
        rosa.Ailments.Set(CharacterStatus.Poisoned);
        rosa.Ailments.Set(CharacterStatus.Burned, 2);
        rosa.Ailments.Set(CharacterStatus.Frozen, 2);
        Assert.False(rosa.Ailments.IsBurnedStatus);
        int before = Hearts;
        // Just past the 2 seconds of the frost. An ailment that ends by itself earns no hearts,
        // unlike one that is cured.
        player.Wait(2.1);
        Assert.True(rosa.Ailments is { IsFrozenStatus: false, IsPoisonedStatus: true });
        Assert.Equal(before, Hearts);
    }

    [Theory]
    [InlineData(0.5)] // burns out before the player leaves
    [InlineData(1.8)] // the last flames are still fading then
    [InlineData(10)]
    public void A_fire_that_ends_while_the_player_is_away_stays_out(double seconds)
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Ailments.Set(CharacterStatus.Burned, (float)seconds);
        Assert.True(IsBurning());
        // The player leaves after 1.9 seconds and stays away for 10, so even the 10-second fire is
        // over before the return.
        player.Wait(1.9);
        GameManager.SwitchArea(AreaId.Garden, 0.5f, showAds: false);
        player.Wait(10);
        Assert.False(rosa.Ailments.IsBurnedStatus);
        GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
        player.Wait(2);
        // Makes sure that Rosa is really on show again; otherwise missing flames could simply mean
        // that she is hidden.
        Assert.True(rosa.Object.IsActive);
        Assert.False(IsBurning());

        // Counts looping effects only, so a short one-time effect that happens to be playing is
        // not taken for a fire.
        bool IsBurning() => rosa.Object.FindAll<ParticleEffect>().Exists(static effect => effect is { loop: true, IsPlaying: true });
    }

    /// <summary>Hot food has its effect a moment after the meal, when the eater may have been picked up or put into the dock.</summary>
    [Theory]
    [InlineData("Kim", false)]
    [InlineData("Giraffe_01", true)]
    public void Flames_are_in_the_same_place_wherever_a_character_starts_to_burn(string name, bool isInDock)
    {
        var character = player.Put<Resident>(name, 900, -300);
        // The first fire, lit while the character stands on the floor, gives the reference
        // position for the second one.
        var usual = StartToBurn();
        character.Ailments.Clear(CharacterStatus.Burned);
        player.Wait(2);
        if (isInDock)
        {
            GameManager.GetPlayScreen()!.dockPanel!.Add(character, playAnimate: false);
        }
        else
        {
            // The finger is not lifted here. StartToBurn lifts it only after setting the ailment,
            // so the fire starts while the character is in the air.
            player.Finger.Hold(name);
            player.Finger.MoveTo(new Vector3(1200, 100, 0), 0.3);
        }
        Assert.Equal(0, Vector3.Distance(usual, StartToBurn()), 30f); // the character hops

        Vector3 StartToBurn()
        {
            character.Ailments.Set(CharacterStatus.Burned, 30);
            player.Finger.Lift();
            player.Wait(2);
            // Single also fails if the character has no flames or has them twice.
            var flames = character.Object.FindAll<ParticleEffect>().Single(static effect => effect.Object.Name == "Burning").Object;
            Assert.Equal(0, flames.Turn, 10f);
            // The position is converted to the character's own axis, so the two results can be
            // compared although the character has moved to another place in between.
            return character.Axis.ToLocalPoint(flames.Position);
        }
    }

    [Fact]
    public void A_wish_for_night_is_fulfilled_only_if_night_lasts()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        // A wish for daylight ends at once because it is already day, whereas the wish for night
        // remains open.
        rosa.Mind.SetWant(Want.Day);
        Assert.Equal(Want.None, rosa.Mind.CurrentWant);
        rosa.Mind.SetWant(Want.Night);
        int before = Hearts;
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        // Night lasts for only one second here. The later wait brings the total to 3.5 seconds,
        // well past the 2.1 that suffice below, so a countdown that kept running after daybreak
        // would be noticed.
        player.Wait(1);
        GameManager.SwitchTimeCycle(DayNightCycle.Day, true);
        player.Wait(2.5);
        Assert.Equal(Want.Night, rosa.Mind.CurrentWant);
        Assert.Equal(before, Hearts);

        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        player.Wait(2.1);
        Assert.Equal(Want.None, rosa.Mind.CurrentWant);
        Assert.Equal(before + 1, Hearts);
    }

    /// <summary>The fifth stroke fulfils the wish. Then brushing has no effect for a while, unless it is wished for again.</summary>
    [Theory]
    [InlineData("Rosa")]
    [InlineData("PugDog")]
    public void A_wish_to_be_brushed_takes_five_strokes(string name)
    {
        var character = player.Put<Resident>(name, 1000, -300);
        character.Mind.SetWant(Want.Brush);
        int before = Hearts;
        for (int stroke = 1; stroke <= 5; stroke++)
        {
            // Checked before each stroke, so the heart must not come early. If the quick second
            // call counted, the fifth stroke would fall in the third round and this check would
            // fail in the fourth.
            Assert.Equal(before, Hearts);
            character.Care.Brush();
            character.Care.Brush(); // too quick to count
            player.Wait(0.2);
        }
        Assert.Equal(before + 1, Hearts);
        Assert.Equal(Want.None, character.Mind.CurrentWant);
        // Without a wish, brushing right after the fifth stroke does nothing, so the character
        // doesn't become busy. A new wish lifts that pause immediately.
        character.Care.Brush();
        Assert.False(character.IsDoingSomething);
        character.Mind.SetWant(Want.Brush);
        character.Care.Brush();
        Assert.True(character.IsDoingSomething);
    }

    /// <summary>The tool is moved to and fro over the mouth or the body.</summary>
    [Theory]
    [InlineData("Rosa", Want.BrushTeeth, "ToothBrush_01")]
    [InlineData("Rosa", Want.RubSoap, "Soap_01")]
    [InlineData("PugDog", Want.RubSoap, "Soap_01")]
    public void Brushing_teeth_and_washing_fulfil_their_wishes(string name, Want want, string tool)
    {
        var character = player.Put<Resident>(name, 1000, -300);
        (character as Animal)?.WakeUp();
        // The wish is set after waking the animal; for a person the cast gives null and the
        // wake-up is skipped.
        character.Mind.SetWant(want);
        int before = Hearts;
        player.Put<Item>(tool, 700, -300);
        player.Finger.Hold(tool);
        var goal = (want == Want.BrushTeeth ? character.mouthDetector! : character.bodyDetector!).Position;
        // The target alternates between the detector and a point 300 to its right, because the
        // tool has to move to and fro. The loop stops at the first heart; after 12 strokes without
        // one, the assertion below fails.
        for (int stroke = 0; stroke < 12 && Hearts == before; stroke++)
        {
            player.Finger.MoveTo(goal + new Vector3(stroke % 2 * 300, 0, 0), 0.3);
        }
        player.Finger.Lift();
        Assert.Equal((before + 1, Want.None), (Hearts, character.Mind.CurrentWant));
    }

    [Theory]
    [InlineData("Chicken_01")]
    [InlineData("Chicken_01/mindDialog")]
    public void A_tap_on_an_animal_or_its_bubble_lets_it_relieve_itself(string tapped)
    {
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        hen.Mind.SetWant(Want.Excrete);
        int before = Hearts;
        // The bubble appears with a delay, and the second case needs it to be there before it can
        // be tapped.
        player.Wait(0.5);
        player.Finger.Tap(tapped);
        player.Wait(2.2);
        Assert.Equal((before + 1, Want.None), (Hearts, hen.Mind.CurrentWant));
    }

    [Theory]
    [InlineData(CharacterStatus.Frozen)]
    [InlineData(CharacterStatus.Poisoned)]
    public void An_ill_person_does_not_drop_the_arm_that_holds_an_animal(CharacterStatus status)
    {
        var kim = player.Put<Human>("Kim", 1000, -290);
        var cat = player.Put<Animal>("OrangeTabbyCat", 1100, -290);
        kim.RightHand!.Take(cat, playAnimate: false);
        // Lets the arm and the cat come to rest, so that the height stored next is the one of a
        // settled pose.
        player.Wait(1);
        float before = cat.Position.Y;
        // The ailment lasts 12 seconds, so it is still in force when the height is compared. The
        // tolerance of 20 allows for small movements of the body.
        kim.Ailments.Set(status, duration: 12);
        player.Wait(2);
        Assert.Equal(before, cat.Position.Y, 20f);
    }

    /// <summary>The bubbles of animals behind a person cover the person's face.</summary>
    [Fact]
    public void A_finger_that_drags_from_a_bubble_takes_the_person_under_it()
    {
        var rosa = player.Put<Human>("Rosa", 980, -260);
        // Both ducks stand near Rosa with a wish, so their bubbles overlap her. The drag starts on
        // a part of a bubble and goes 300 to the right; from 980, Rosa must pass 1200 to show that
        // she was the one taken.
        player.Put<Animal>("Duck_01", 1000, -210).Mind.SetWant(Want.Bed);
        player.Put<Animal>("Duck_01", 1010, -210).Mind.SetWant(Want.Bed);
        player.Finger.Drag("Duck_01/mindDialog/wish", (300, 0));
        Assert.True(rosa.Position.X > 1200);
    }

    [Fact]
    public void A_wish_that_ends_while_the_character_is_hidden_leaves_no_bubble()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Mind.SetWant(Want.Food);
        player.Wait(0.5);
        Assert.True(rosa.mindDialog.IsActive);
        // The wish is cleared while the object is inactive, so the bubble can't be closed by an
        // animation that runs on screen. It must be gone as soon as the character is shown,
        // without any wait.
        rosa.Object.SetActive(false);
        rosa.Mind.SetWant(Want.None);
        rosa.Object.SetActive(true);
        Assert.False(rosa.mindDialog.IsActive);
    }

    [Fact]
    public void A_tap_dismisses_a_wish()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Mind.SetWant(Want.Food);
        player.Wait(0.5);
        player.Finger.Tap("Rosa/mindDialog");
        // The wish and the face change within a frame of the tap, but the bubble needs a little
        // longer to close.
        player.Frames(1);
        Assert.Equal(Want.None, rosa.Mind.CurrentWant);
        Assert.Equal("sad", rosa.faceAnim!.CurrentState);
        player.Wait(0.2);
        Assert.False(rosa.mindDialog.IsActive);
    }

    /// <summary>Food dropped on the mouth is eaten, even if a hand is near. The reaction depends on the character's taste.</summary>
    [Theory]
    [InlineData("Rosa", "CheesePizza", "very-happy", 5)]
    [InlineData("Rosa", "Apple", "happy", 1)]
    [InlineData("Marigold", "Onion", "anger", 0)]
    [InlineData("Bo", "Banana", "very-happy", 5)]
    [InlineData("PugDog", "Onion", "anger", 0)]
    [InlineData("BrownHorse_Junior", "Bread", "happy", 1)]
    public void Food_is_eaten_and_liked_or_disliked(string name, string dish, string mood, int thanks)
    {
        var character = player.Put<Resident>(name, 1000, -300);
        (character as Animal)?.WakeUp(); // some animals sleep by day
        // Setting the wish again can pick another food. For "very-happy" this repeats until the
        // wished food is the offered dish, and for the other moods until it is a different one.
        // Rosa must ask for CheesePizza in the first case, but for anything except Apple in the
        // second.
        do
        {
            character.Mind.SetWant(Want.Food);
        }
        while ((character.Mind.RequireFood == FoodData.Find(dish)) != (mood == "very-happy"));
        var food = player.Put<Item>(dish, 700, -300);
        int before = Hearts;
        Offer(dish, character);
        Assert.False(food.Object.IsActive);
        Assert.True(character.IsDoingSomething);
        // The mood shows about 2 seconds after the bite and the hearts follow within about another
        // second, so they are checked separately.
        player.Wait(2.1);
        Assert.Equal(mood, character.faceAnim!.CurrentState);
        player.Wait(1.1);
        Assert.Equal(before + thanks, Hearts);
        // A disliked dish is used up but doesn't satisfy the wish for food.
        Assert.Equal(mood == "anger" ? Want.Food : Want.None, character.Mind.CurrentWant);
    }

    [Theory]
    [InlineData("Apple", "munch")]
    [InlineData("StrawberrySmoothie", "drink")]
    [InlineData("CowMilk", "drink")]
    public void Drinks_are_not_munched(string dish, string sound)
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        player.Put<Item>(dish, 700, -300);
        Offer(dish, rosa);
        // Single fails if both sounds were played, if neither was, or if one was played twice.
        Assert.Equal(sound, player.PlayedSounds.Single(heard => heard is "munch" or "drink"));
    }

    /// <summary>Quick drags, shorter than a tap may last, work like slow ones.</summary>
    [Fact]
    public void A_very_quick_drag_can_feed_dress_and_stack_items()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        var apple = player.Put<Item>("Apple", 500, -300); // far enough away that her old hat doesn't fall on it
        var hat = player.Put<Item>("StrawHat_01", 1300, -300);
        var (dish, cup) = (player.Put<Item>("Dish_01", 1500, -300), player.Put<Item>("Cup_01", 1200, -300));
        // Three kinds of target are tried in turn: a head to dress, a dish to stack on and a mouth
        // to feed. The results are compared together after the last drag.
        DragQuickly(hat, rosa.points.head!.Position);
        DragQuickly(cup, dish.Position);
        DragQuickly(apple, MouthOf(rosa));
        Assert.Equal((rosa.points.head, dish, false), (hat.Object.Parent, cup.ItemStackParent, apple.Object.IsActive));
    }

    [Fact]
    public void After_five_meals_a_character_refuses_the_sixth()
    {
        var kim = player.Put<Human>("Kim", 1000, -300);
        // Five different meals, each given 2.1 seconds to be eaten before the next. The sad face
        // after the last one shows that the character is full.
        foreach (string meal in (string[])["Bread", "Cheese", "Banana", "Orange", "Carrot"])
        {
            player.Put<Item>(meal, 700, -300);
            Offer(meal, kim);
            player.Wait(2.1);
        }
        Assert.Equal("sad", kim.faceAnim!.CurrentState);
        var apple = player.Put<Item>("Apple", 700, -300);
        Offer("Apple", kim);
        player.Wait(1);
        // The refused apple stays in the room, belongs to nobody and comes down to about the
        // height of the floor where it was first put.
        Assert.True(apple.Object.IsActive && !apple.IsHasParent);
        Assert.InRange(apple.GetBasePosition().Y, -330, -300);

        // A wish for food overrides the fullness, so the same apple is now eaten.
        kim.Mind.SetWant(Want.Food);
        Offer("Apple", kim);
        Assert.False(apple.Object.IsActive);
    }

    [Theory]
    [InlineData("RedPepper", CharacterStatus.Burned)]
    [InlineData("Ice", CharacterStatus.Frozen)]
    [InlineData("Mushroom_02", CharacterStatus.Poisoned)]
    public void Some_food_has_an_effect_after_a_delay(string dish, CharacterStatus status)
    {
        var milo = player.Put<Human>("Milo", 1000, -300);
        player.Put<Item>(dish, 700, -300);
        Offer(dish, milo);
        // The two checks enclose the delay: nothing has happened after about 2.4 seconds, and the
        // effect is there about 0.2 seconds later.
        player.Wait(2.4);
        Assert.True(milo.Ailments.IsWell);
        player.Wait(0.2);
        Assert.True(milo.Ailments.Has(status));
    }

    [Fact]
    public void An_antidote_works_even_if_more_food_follows_at_once()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Ailments.Set(CharacterStatus.Poisoned);
        // The apple is eaten 2.1 seconds after the antidote, sooner than the roughly 2.5 seconds
        // that the other food effects take. A second meal must therefore not cancel an effect that
        // is still pending.
        foreach (string food in new[] { "Antidote", "Apple" })
        {
            rosa.Care.Eat(player.Put<Item_Food>(food, 700, -300));
            player.Wait(2.1);
        }
        player.Wait(1.5);
        Assert.False(rosa.Ailments.IsPoisonedStatus);
    }

    [Fact]
    public void Characters_look_at_carried_food_and_open_their_mouths()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        player.Put<Item>("WasteFood", 700, -300);
        Assert.Equal(0, rosa.styles.eyeSprite!.Object.LocalPosition.X);
        player.Finger.Hold("WasteFood");
        player.Wait(0.5);
        // The food is on her left, at 700 against 1000, so the eyes shift to negative X from their
        // rest position at 0.
        Assert.InRange(rosa.styles.eyeSprite.Object.LocalPosition.X, -8, -4);
        player.Finger.MoveTo(MouthOf(rosa));
        player.Frames(2);
        Assert.Equal("open mouth", rosa.faceAnim!.CurrentState);
    }

    /// <summary>The head shakes while the item is still held: at food when sick, and at clothes that don't fit.</summary>
    [Theory]
    [InlineData("Rosa", "Apple", true)]
    [InlineData("OrangeTabbyCat", "AdultOnesie/Onesies_027", false)]
    [InlineData("Bo", "AdultOnesie/Onesies_027", false)]
    public void Characters_shake_their_heads_at_useless_items(string name, string offered, bool isSick)
    {
        var character = player.Put<Resident>(name, 1000, -300);
        (character as Animal)?.WakeUp();
        if (isSick)
        {
            character.Ailments.Set(CharacterStatus.Sick);
        }
        var thing = player.Put<Item>(offered, 700, -300);
        player.Finger.Hold(thing.Position);
        // Food is judged at the mouth and clothes at the body, so the item is held over a
        // different spot in each case.
        player.Finger.MoveTo(isSick ? MouthOf(character) : character.Position);
        player.Frames(2);
        Assert.Equal("no", character.faceAnim!.CurrentState);
        player.Finger.Lift();
        player.Wait(1);
        // After the refusal the item must be left lying free, neither eaten nor worn.
        Assert.True(thing.Object.IsActive && !thing.IsHasParent);
    }

    [Theory]
    [InlineData("WateringCan_01", CharacterStatus.Burned)]
    [InlineData("InjectionNeedle", CharacterStatus.Sick)]
    public void A_tool_that_is_held_ready_has_to_touch_the_patient_again(string name, CharacterStatus status)
    {
        var kim = player.Put<Human>("Kim", 1000, -300);
        var tool = player.Put<Item_AbilityTool>(name, 1300, -300);
        player.Finger.Hold(name);
        // Adds the distance from the ability point to the tool's position, so that the working tip
        // and not the tool's centre lands on the body. If the tip were 50 to the left of the
        // position, the tool would be moved 50 to the right of the body.
        player.Finger.MoveTo(kim.bodyDetector!.Position + tool.Position - tool.abilityPoint.Position);
        player.Wait(1);
        // The tool is already in contact when the ailment begins, so waiting there cures nothing.
        // The 30 seconds outlast the test, which means that the final recovery can only come from
        // the new touch.
        kim.Ailments.Set(status, 30);
        player.Wait(2);
        Assert.False(kim.Ailments.IsWell);
        player.Finger.MoveTo(new Vector3(1300, -300, 0));
        player.Finger.MoveTo(kim.bodyDetector.Position + tool.Position - tool.abilityPoint.Position);
        player.Wait(2);
        Assert.True(kim.Ailments.IsWell);
        player.Finger.Lift();
    }

    [Fact]
    public void A_shower_and_a_running_tap_put_out_a_fire()
    {
        player.Furnish("Shower", 700, -182);
        player.Furnish("Basin", 1100, -182);
        player.Finger.Tap("Shower");
        player.Wait(1);
        // Each entry names the patient, the place under the water and the part to tap to make it
        // run. The name is also passed to the assertion to tell which of the two failed.
        foreach (var (name, place, tap) in new[] { ("Ana", new Vector3(700, -80, 0), "Shower/cloud"), ("Bo", new(1100, -40, 0), "Basin/offStateUiItem") })
        {
            var burning = player.Put<Human>(name, 1400, -300);
            burning.Ailments.Set(CharacterStatus.Burned, 30);
            player.Finger.Tap(tap);
            // The finger keeps holding the character under the water until the check is done. The
            // whole stay takes 2.4 seconds, so a fire of 30 seconds can't have burnt out by
            // itself.
            player.Finger.Press(burning.Position);
            player.Wait(0.4);
            player.Finger.MoveTo(place);
            player.Wait(2);
            Assert.True(burning.Ailments.IsWell, name);
            player.Finger.Lift();
        }
    }

    [Fact]
    public void The_shower_also_works_while_its_door_is_closed()
    {
        var inside = player.Furnish("Shower", 700, -182).GetInChildren<IdleSpot>()!;
        var ana = player.Put<Human>("Ana", 700, -300);
        inside.AddChild(ana, playAnimate: false);
        ana.Ailments.Set(CharacterStatus.Burned, 30);
        player.Finger.Tap("Shower/top");
        player.Wait(2);
        // The lock shows that the closed door really keeps Ana inside while the water reaches her.
        Assert.Equal((DraggableMode.Lock, true), (ana.DraggableMode, ana.Ailments.IsWell));
    }

    [Fact]
    public void A_held_character_can_be_fed_and_dressed()
    {
        var kim = player.Put<Human>("Kim", 1000, -300);
        var bread = player.Put<Item>("Bread", 700, -300);
        var hat = player.Put<Item>("StrawHat_01", 1300, -300);
        // The second finger holds Kim up during the whole test while the first one brings the
        // items. Neither feeding nor dressing may end that drag.
        player.SecondFinger.Hold("Kim");
        player.SecondFinger.MoveTo((100, 0));
        player.Finger.Drag("Bread", MouthOf(kim));
        Assert.False(bread.Object.IsActive);
        player.Wait(5);
        player.Finger.Drag("StrawHat_01", kim.points.head!.Position);
        player.Wait(1);
        Assert.Same(kim.points.head, hat.Object.Parent);
        Assert.True(kim.IsDragging);
        player.SecondFinger.Lift();
        // The hat takes on the mode of a worn item once its wearer has been let go.
        Assert.Equal(DraggableMode.Child, hat.DraggableMode);
    }

    [Theory]
    [InlineData("Bread")]
    [InlineData("Frog_01")]
    public void A_guest_behind_closed_drapes_takes_nothing(string name)
    {
        var seat = player.Furnish("WindowSeat", 1000, -182).GetInChildren<IdleSpot>()!;
        var kim = player.Put<Human>("Kim", 1000, -300);
        // Put as the common base type because the cases use both an item and an animal: bread is
        // offered to the mouth and the frog to a hand.
        var thing = player.Put<DraggableObject>(name, 700, -300);
        seat.AddChild(kim, playAnimate: false);
        player.Wait(0.1);
        player.Finger.Tap("leftDrape");
        player.Wait(1);
        player.Finger.Drag(name, name == "Bread" ? MouthOf(kim) : kim.leftReach!.Position);
        player.Wait(1);
        // Closed drapes lock the guest in place, and the offered thing must end up free in the
        // room.
        Assert.Equal((DraggableMode.Lock, DraggableMode.Normal), (kim.DraggableMode, thing.DraggableMode));
    }

    /// <summary>Feeds, carries, brushes and burns a character all at once, and leaves the room.</summary>
    [Fact]
    public void Interrupted_actions_leave_no_character_busy()
    {
        var kim = player.Put<Human>("Kim", 1000, -300);
        var bread = player.Put<Item>("Bread", 700, -300);
        var cheese = player.Put<Item>("Cheese", 1300, -300);
        player.Finger.Hold("Bread");
        player.SecondFinger.Hold("Cheese");
        player.Finger.MoveTo(MouthOf(kim));
        player.SecondFinger.MoveTo(MouthOf(kim));
        player.Finger.Lift();
        player.SecondFinger.Lift();
        player.Frames(1);
        // Both foods are at the mouth together, but only the one released first is eaten; the
        // cheese is turned away because Kim is already busy.
        Assert.Equal((false, true), (bread.Object.IsActive, cheese.Object.IsActive));
        // No time is allowed to pass on purpose between the steps from here to the change of area,
        // so each one interrupts actions that are still running. The 3 seconds afterwards are
        // enough for anything left over to end.
        player.Finger.Drag("Kim", (300, -200));
        kim.Care.Brush();
        kim.Ailments.Set(CharacterStatus.Burned, 1);
        kim.Ailments.Extinguish();
        GameManager.SwitchArea(AreaId.Garden, 0, showAds: false);
        player.Wait(3);
        Assert.False(kim.IsDoingSomething || kim.faceAnim!.GetBool("isEating"));
        Assert.True(kim.Ailments.IsWell);
    }

    /// <summary>Using the toilet fulfils the wish, if the lid is open. What is left in it disappears when it is flushed.</summary>
    [Theory]
    [InlineData("Rosa")]
    [InlineData("Bo")]
    [InlineData("PugDog")]
    public void The_toilet_is_used_and_flushed(string name)
    {
        var toilet = player.Furnish("Toilet", 1000, -182).Get<Toilet>()!;
        var character = player.Put<Resident>(name, 700, -300);
        character.Mind.SetWant(Want.Toilet);
        // With the lid closed, the seat is locked and the toilet doesn't accept a dropped apple.
        toilet.lid!.Close(false);
        var apple = player.Put<Item>("Apple", 1300, -300);
        player.Finger.Drag(apple.Position, toilet.Position + new Vector3(0, 100, 0));
        player.Wait(0.5);
        Assert.Null(apple.Holder);
        Assert.Equal(ControlSpotMode.Lock, toilet.sitSpot.ControlSpotMode);
        toilet.lid.Open(false);
        int before = Hearts;
        // Half the character's height is added so that large and small ones sit down at the same
        // level: one that is 200 tall is dragged to 140 above the toilet.
        player.Finger.Drag(name, toilet.Position + new Vector3(0, 40 + character.GetSize().Y / 2, 0));
        player.Wait(1);
        // The lid is locked open while somebody is sitting there, and taking the character away
        // unlocks it again.
        Assert.True(toilet.lid is { IsOn: true, IsLocked: true });
        Assert.True(character.Care.IsUsingToilet && character.IsDoingSomething);
        player.Wait(2);
        Assert.Equal(before + 1, Hearts);
        player.Finger.Drag(name, (-400, -200));
        Assert.False(character.Care.IsUsingToilet || toilet.lid.IsLocked);

        // Exactly one thing was left behind by the visit. The duck becomes the second, and
        // flushing has to remove both.
        Assert.Single(toilet.keepSpot.ChildObjects);
        player.Put<Item>("SqueezeDuck", 1300, -300);
        player.Finger.Drag("SqueezeDuck", toilet.Position + new Vector3(0, 110, 0)); // so wide that it reaches the flush button
        player.Wait(0.5);
        Assert.Equal(2, toilet.keepSpot.ChildObjects.Count);
        player.Finger.Tap(toilet.flushUiitem!.Position);
        player.Wait(2.2);
        Assert.Empty(toilet.keepSpot.ChildObjects);
    }

    [Fact]
    public void A_bed_fulfils_the_wish_and_a_tap_does_not_wake_the_sleeper()
    {
        var bed = player.Furnish("PeaBed", 1000, -182).GetInChildren<SleepSpot>()!;
        var cat = player.Put<Animal>("OrangeTabbyCat", 700, -300);
        cat.Mind.SetWant(Want.Bed);
        int before = Hearts;
        // The drop point is measured from the place where the bed holds its sleeper, not from the
        // bed itself.
        player.Finger.Drag("OrangeTabbyCat", bed.GetChildParent().Position + new Vector3(0, 40, 0));
        player.Wait(1);
        Assert.Equal(before + 1, Hearts);
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        // Gives the cat time to fall asleep after nightfall; the tap that follows must leave it in
        // that state.
        player.Wait(2.5);
        player.Finger.Tap("OrangeTabbyCat");
        player.Wait(0.5);
        Assert.Equal(AnimalState.Sleep, cat.CurrentState);
    }

    [Fact]
    public void An_animal_without_a_toilet_uses_the_floor()
    {
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        hen.Mind.SetWant(Want.Excrete);
        int before = Hearts;
        // Nobody taps the hen, so the wish runs out within 32 seconds and she relieves herself
        // where she stands. That earns no heart.
        player.Wait(32);
        Assert.Equal(before, Hearts);
        Assert.NotEqual(Want.Excrete, hen.Mind.CurrentWant);
        // Things that are not items give null here and so don't match.
        Assert.Contains(World.CurrentArea!.DraggableObjectParent.Children, thing => thing.Get<Item>()?.data.ToItemData() == AnimalConfig.Data.PooData);
    }

    /// <summary>The dock also shows the characters of the area that the player has just left.</summary>
    [Fact]
    public void A_character_who_is_put_into_the_dock_leaves_no_poo()
    {
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        // Forced, so she starts without having the wish. She goes into the dock while still busy,
        // and the area must stay completely empty.
        hen.Care.Excrete(force: true);
        Assert.True(hen.IsDoingSomething);
        GameManager.GetPlayScreen()!.dockPanel!.Add(hen, playAnimate: false);
        player.Wait(1.5);
        Assert.Empty(World.CurrentArea!.DraggableObjectParent.Children);
    }

    [Fact]
    public void An_animal_who_is_put_into_the_dock_while_eating_produces_nothing()
    {
        var raccoon = player.Put<Animal>("Raccoon_01", 1000, -300);
        raccoon.Care.Eat(player.Put<Item_Food>("Apple", 800, -300));
        GameManager.GetPlayScreen()!.dockPanel!.Add(raccoon, playAnimate: false);
        player.Wait(2.5);
        // Looks only for active things, unlike the test above, because eaten food is merely made
        // inactive and may still be among the children.
        Assert.DoesNotContain(World.CurrentArea!.DraggableObjectParent.Children, thing => thing.IsActive);
    }

    /// <summary>
    /// The whole move takes 0.1 seconds. The wait afterwards lets the item settle before the next
    /// drag starts.
    /// </summary>
    private void DragQuickly(Item thing, Vector3 to)
    {
        player.Finger.Press(thing.Position);
        player.Finger.MoveTo(to, 0.1);
        player.Finger.Lift();
        player.Wait(0.8);
    }

    /// <summary>
    /// Drops the dish on the mouth and runs one frame, so that callers can check at once whether it
    /// was taken.
    /// </summary>
    private void Offer(string dish, Resident character)
    {
        player.Finger.Drag(dish, MouthOf(character));
        player.Frames(1);
    }

    /// <summary>
    /// Read at the moment of the call, since the mouth moves with the character; a stored position
    /// could miss it.
    /// </summary>
    private static Vector3 MouthOf(Resident character) => character.mouthDetector!.Position;
}
