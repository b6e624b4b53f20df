using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Wishes, care and illness, which people and animals have in common.</summary>
public class CareTests
{
    private readonly Player player = EmptyRoom.Open();

    private static int Hearts => GameData.Player.Money[(int)Currency.Heart];

    [Theory]
    [InlineData("Rosa", "isBurnedStatus")]
    [InlineData("Milo", "isFrozenStatus")]
    [InlineData("OrangeTabbyCat", "isPoisonedStatus")]
    [InlineData("BrownHorse_Junior", "isSickStatus")]
    public void Who_suffers_shows_it_wants_nothing_and_is_thankful_for_the_cure(string name, string shown)
    {
        var who = player.Put<Resident>(name, 1000, -300);
        var status = Enum.Parse<CharacterStatus>(shown[2..^6]);
        who.Mind.SetWant(Want.Bed);
        who.Ailments.Set(status, 5);
        Assert.Equal(Want.None, who.Mind.CurrentWant);
        Assert.True(who.faceAnim!.GetBool(shown));
        player.Wait(0.2);
        Assert.Equal(status >= CharacterStatus.Poisoned, who.mindDialog.IsActive);
        player.Finger.Tap(who.Position);
        player.Frames(1);
        Assert.Equal("sad", who.faceAnim.CurrentState);

        int before = Hearts;
        who.Ailments.Extinguish();
        who.Ailments.Defrost();
        who.Ailments.Detoxify();
        who.Ailments.Heal();
        Assert.True(who.IsDoingSomething);
        player.Wait(0.2);
        Assert.False(who.mindDialog.IsActive);
        player.Wait(0.9);
        Assert.True(who.Ailments.IsWell);
        Assert.False(who.IsDoingSomething);
        Assert.False(who.faceAnim.GetBool(shown));
        Assert.InRange(Hearts - before, 2, 6);
    }

    [Theory]
    [InlineData("Rosa")]
    [InlineData("OrangeTabbyCat")]
    public void Who_is_ill_also_looks_it_after_being_out_of_sight(string name)
    {
        var who = player.Put<Resident>(name, 1000, -300);
        who.Ailments.Set(CharacterStatus.Sick);
        who.RefreshAnimator(playAnimate: false); // as when she comes into view again
        player.Wait(0.5);
        Assert.Equal("sick", who.faceAnim!.CurrentState);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_waits_in_vain_falls_ill_but_not_if_he_could_not_show_his_wish(bool isShown)
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.data.sickChance = 100;
        if (!isShown)
        {
            rosa.Mind.EnableForceHideMind();
        }
        rosa.Mind.SetWant(Want.Bed);
        player.Wait(91);
        Assert.Equal(isShown, rosa.Ailments.IsSickStatus);
    }

    [Fact]
    public void Fire_and_frost_drive_each_other_out_and_pass_but_poison_stays()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Ailments.Set(CharacterStatus.Poisoned);
        rosa.Ailments.Set(CharacterStatus.Burned, 2);
        rosa.Ailments.Set(CharacterStatus.Frozen, 2);
        Assert.False(rosa.Ailments.IsBurnedStatus);
        int before = Hearts;
        player.Wait(2.1);
        Assert.True(rosa.Ailments is { IsFrozenStatus: false, IsPoisonedStatus: true });
        Assert.Equal(before, Hearts);
    }

    [Theory]
    [InlineData(0.5)] // it has gone out before
    [InlineData(1.8)] // while its last flames die down
    [InlineData(10)]
    public void A_fire_that_goes_out_while_nobody_is_there_does_not_burn_again(double seconds)
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Ailments.Set(CharacterStatus.Burned, (float)seconds);
        Assert.True(IsAflame());
        player.Wait(1.9);
        GameManager.SwitchArea(AreaId.Garden, 0.5f, showAds: false);
        player.Wait(10);
        Assert.False(rosa.Ailments.IsBurnedStatus);
        GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
        player.Wait(2);
        Assert.True(rosa.Object.IsActive);
        Assert.False(IsAflame());

        bool IsAflame()
        {
            var effects = new List<ParticleEffect>();
            rosa.Object.GetAllInChildren(effects);
            return effects.Exists(static effect => effect is { loop: true, IsPlaying: true });
        }
    }

    [Fact]
    public void A_wish_for_the_night_is_paid_only_while_it_is_still_night()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Mind.SetWant(Want.Day);
        Assert.Equal(Want.None, rosa.Mind.CurrentWant);
        rosa.Mind.SetWant(Want.Night);
        int before = Hearts;
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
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

    /// <summary>The fifth stroke of the comb is the last one; then it is enough for a while, unless she wishes for it again.</summary>
    [Theory]
    [InlineData("Rosa")]
    [InlineData("PugDog")]
    public void A_wish_to_be_brushed_takes_five_strokes(string name)
    {
        var who = player.Put<Resident>(name, 1000, -300);
        who.Mind.SetWant(Want.Brush);
        int before = Hearts;
        for (int stroke = 1; stroke <= 5; stroke++)
        {
            Assert.Equal(before, Hearts);
            who.Care.Brush();
            who.Care.Brush(); // too quick to count
            player.Wait(0.2);
        }
        Assert.Equal(before + 1, Hearts);
        Assert.Equal(Want.None, who.Mind.CurrentWant);
        who.Care.Brush();
        Assert.False(who.IsDoingSomething);
        who.Mind.SetWant(Want.Brush);
        who.Care.Brush();
        Assert.True(who.IsDoingSomething);
    }

    [Fact]
    public void A_tap_chases_a_thought_away()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        rosa.Mind.SetWant(Want.Food);
        player.Wait(0.5);
        player.Finger.Tap("Rosa/mindDialog");
        player.Frames(1);
        Assert.Equal(Want.None, rosa.Mind.CurrentWant);
        Assert.Equal("sad", rosa.faceAnim!.CurrentState);
        player.Wait(0.2);
        Assert.False(rosa.mindDialog.IsActive);
    }

    /// <summary>What is held before the mouth is eaten, whatever hand is near; then come thanks, a headache or nothing at all.</summary>
    [Theory]
    [InlineData("Rosa", "CheesePizza", "very-happy", 5)]
    [InlineData("Rosa", "Apple", "happy", 1)]
    [InlineData("Marigold", "Onion", "anger", 0)]
    [InlineData("Bo", "Banana", "very-happy", 5)]
    [InlineData("PugDog", "Onion", "anger", 0)]
    [InlineData("BrownHorse_Junior", "Bread", "happy", 1)]
    public void Food_goes_to_the_mouth_and_is_judged(string name, string dish, string mood, int thanks)
    {
        var who = player.Put<Resident>(name, 1000, -300);
        (who as Animal)?.WakeUp(); // some like to sleep by day
        do
        {
            who.Mind.SetWant(Want.Food);
        }
        while ((who.Mind.RequireFood == FoodData.Find(dish)) != (mood == "very-happy"));
        var food = player.Put<Item>(dish, 700, -300);
        int before = Hearts;
        Offer(dish, who);
        Assert.False(food.Object.IsActive);
        Assert.True(who.IsDoingSomething);
        player.Wait(2.1);
        Assert.Equal(mood, who.faceAnim!.CurrentState);
        player.Wait(1.1);
        Assert.Equal(before + thanks, Hearts);
        Assert.Equal(mood == "anger" ? Want.Food : Want.None, who.Mind.CurrentWant);
    }

    [Theory]
    [InlineData("Apple", "munch")]
    [InlineData("StrawberrySmoothie", "drink")]
    [InlineData("CowMilk", "drink")]
    public void Nobody_munches_a_drink(string dish, string sound)
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        player.Put<Item>(dish, 700, -300);
        Offer(dish, rosa);
        Assert.Equal(sound, player.Heard.Single(heard => heard is "munch" or "drink"));
    }

    /// <summary>A touch that is too short for a drag.</summary>
    [Fact]
    public void What_is_snatched_is_eaten_worn_and_mixed_like_what_is_carried()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        var apple = player.Put<Item>("Apple", 500, -300); // so far that no old hat falls on it
        var hat = player.Put<Item>("StrawHat_01", 1300, -300);
        var (dish, cup) = (player.Put<Item>("Dish_01", 1500, -300), player.Put<Item>("Cup_01", 1200, -300));
        Snatch(hat, rosa.points.head!.Position);
        Snatch(cup, dish.Position);
        Snatch(apple, MouthOf(rosa));
        Assert.Equal((rosa.points.head, dish, false), (hat.Object.Parent, cup.ItemStackParent, apple.Object.IsActive));
    }

    [Fact]
    public void After_five_meals_it_is_enough_and_the_sixth_falls_down()
    {
        var kim = player.Put<Human>("Kim", 1000, -300);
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
        Assert.True(apple.Object.IsActive && !apple.IsHasParent);
        Assert.InRange(apple.GetBasePosition().Y, -330, -300);

        kim.Mind.SetWant(Want.Food);
        Offer("Apple", kim);
        Assert.False(apple.Object.IsActive);
    }

    [Theory]
    [InlineData("RedPepper", CharacterStatus.Burned)]
    [InlineData("Ice", CharacterStatus.Frozen)]
    [InlineData("Mushroom_02", CharacterStatus.Poisoned)]
    public void Some_food_does_something_a_little_later(string dish, CharacterStatus status)
    {
        var milo = player.Put<Human>("Milo", 1000, -300);
        player.Put<Item>(dish, 700, -300);
        Offer(dish, milo);
        player.Wait(2.4);
        Assert.True(milo.Ailments.IsWell);
        player.Wait(0.2);
        Assert.True(milo.Ailments.Has(status));
    }

    [Fact]
    public void She_looks_at_what_is_carried_past_and_opens_her_mouth_for_it()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        player.Put<Item>("WasteFood", 700, -300); // she will see
        Assert.Equal(0, rosa.styles.eyeSprite!.Object.LocalPosition.X);
        player.Finger.Hold("WasteFood");
        player.Wait(0.5);
        Assert.InRange(rosa.styles.eyeSprite.Object.LocalPosition.X, -8, -4);
        player.Finger.MoveTo(MouthOf(rosa));
        player.Frames(2);
        Assert.Equal("open mouth", rosa.faceAnim!.CurrentState);
    }

    /// <summary>No is said before anything falls to the floor: by who is sick, and by whom it doesn't fit.</summary>
    [Theory]
    [InlineData("Rosa", "Apple", true)]
    [InlineData("OrangeTabbyCat", "AdultOnesie/Onesies_027", false)]
    [InlineData("Bo", "AdultOnesie/Onesies_027", false)]
    public void Whoever_has_no_use_for_a_thing_shakes_the_head(string name, string offered, bool isSick)
    {
        var who = player.Put<Resident>(name, 1000, -300);
        (who as Animal)?.WakeUp();
        if (isSick)
        {
            who.Ailments.Set(CharacterStatus.Sick);
        }
        var thing = player.Put<Item>(offered, 700, -300);
        player.Finger.Hold(thing.Position);
        player.Finger.MoveTo(isSick ? MouthOf(who) : who.Position);
        player.Frames(2);
        Assert.Equal("no", who.faceAnim!.CurrentState);
        player.Finger.Lift();
        player.Wait(1);
        Assert.True(thing.Object.IsActive && !thing.IsHasParent);
    }

    [Fact]
    public void A_shower_and_a_running_tap_put_out_whoever_burns()
    {
        player.Furnish("Shower", 700, -182);
        player.Furnish("Basin", 1100, -182);
        player.Finger.Tap("Shower");
        player.Wait(1);
        foreach (var (who, place, tap) in new[] { ("Ana", new Vector3(700, -80, 0), "Shower/cloud"), ("Bo", new(1100, -40, 0), "Basin/offStateUiItem") })
        {
            var burning = player.Put<Human>(who, 1400, -300);
            burning.Ailments.Set(CharacterStatus.Burned, 30);
            player.Finger.Tap(tap);
            player.Finger.Press(burning.Position);
            player.Wait(0.4);
            player.Finger.MoveTo(place);
            player.Wait(2);
            Assert.True(burning.Ailments.IsWell, who);
            player.Finger.Lift();
        }
    }

    [Fact]
    public void One_child_can_hold_her_while_another_feeds_and_dresses_her()
    {
        var kim = player.Put<Human>("Kim", 1000, -300);
        var bread = player.Put<Item>("Bread", 700, -300);
        var hat = player.Put<Item>("StrawHat_01", 1300, -300);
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
        Assert.Equal(DraggableMode.Child, hat.DraggableMode);
    }

    /// <summary>Two fingers feed her, a third thing happens, and the room is left halfway: she swallows, and is free again.</summary>
    [Fact]
    public void Nobody_stays_busy_whatever_a_rude_child_does()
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
        Assert.Equal((false, true), (bread.Object.IsActive, cheese.Object.IsActive));
        player.Finger.Drag("Kim", (300, -200));
        kim.Care.Brush();
        kim.Ailments.Set(CharacterStatus.Burned, 1);
        kim.Ailments.Extinguish();
        GameManager.SwitchArea(AreaId.Garden, 0, showAds: false);
        player.Wait(3);
        Assert.False(kim.IsDoingSomething || kim.faceAnim!.GetBool("isEating"));
        Assert.True(kim.Ailments.IsWell);
    }

    private void Snatch(Item thing, Vector3 to)
    {
        player.Finger.Press(thing.Position);
        player.Finger.MoveTo(to, 0.1);
        player.Finger.Lift();
        player.Wait(0.8);
    }

    private void Offer(string dish, Resident who)
    {
        player.Finger.Drag(dish, MouthOf(who));
        player.Frames(1);
    }

    private static Vector3 MouthOf(Resident who) => who.mouthDetector!.Position;

    /// <summary>Whoever has to go is thankful for a toilet. What falls in stays until somebody flushes.</summary>
    [Theory]
    [InlineData("Rosa")]
    [InlineData("Bo")]
    [InlineData("PugDog")]
    public void The_toilet_is_used_and_flushed(string name)
    {
        var toilet = player.Furnish("Toilet", 1000, -182).Get<Toilet>()!;
        var who = player.Put<Resident>(name, 700, -300);
        who.Mind.SetWant(Want.Toilet);
        toilet.lid!.Close(false);
        var apple = player.Put<Item>("Apple", 1300, -300);
        player.Finger.Drag(apple.Position, toilet.Position + new Vector3(0, 100, 0));
        player.Wait(0.5);
        Assert.Null(apple.Holder);
        int before = Hearts;
        player.Finger.Drag(name, toilet.Position + new Vector3(0, 40 + who.GetSize().Y / 2, 0));
        player.Wait(1);
        Assert.True(toilet.lid is { IsOn: true, IsLocked: true });
        Assert.True(who.Care.IsUsingToilet && who.IsDoingSomething);
        player.Wait(2);
        Assert.Equal(before + 1, Hearts);
        player.Finger.Drag(name, (-400, -200));
        Assert.False(who.Care.IsUsingToilet || toilet.lid.IsLocked);

        Assert.Single(toilet.keepSpot.ChildObjects);
        player.Finger.Tap(toilet.flushUiitem!.Position);
        player.Wait(2.2);
        Assert.Empty(toilet.keepSpot.ChildObjects);
    }

    [Fact]
    public void A_bed_makes_a_wish_come_true_and_nobody_wakes_up_in_it()
    {
        var bed = player.Furnish("PeaBed", 1000, -182).GetInChildren<SleepSpot>()!;
        var cat = player.Put<Animal>("OrangeTabbyCat", 700, -300);
        cat.Mind.SetWant(Want.Bed);
        int before = Hearts;
        player.Finger.Drag("OrangeTabbyCat", bed.GetChildParent().Position + new Vector3(0, 40, 0));
        player.Wait(1);
        Assert.Equal(before + 1, Hearts);
        GameManager.SwitchTimeCycle(DayNightCycle.Night, true);
        player.Wait(2.5);
        player.Finger.Tap("OrangeTabbyCat");
        player.Wait(0.5);
        Assert.Equal(AnimalState.Sleep, cat.CurrentState);
    }

    [Fact]
    public void An_animal_that_nobody_helps_goes_where_it_stands()
    {
        var hen = player.Put<Animal>("Chicken_01", 1000, -300);
        hen.Mind.SetWant(Want.Excrete);
        int before = Hearts;
        player.Wait(32);
        Assert.Equal(before, Hearts);
        Assert.NotEqual(Want.Excrete, hen.Mind.CurrentWant);
        Assert.Contains(World.CurrentArea!.DraggableObjectParent.Children, thing => thing.Get<Item>()?.data.ToItemData() == AnimalConfig.Data.PooData);
    }
}
