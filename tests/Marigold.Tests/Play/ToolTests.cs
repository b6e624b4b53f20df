/*
 * Carries tools to their targets and checks what happens while they are held there. Objects are
 * put into an empty room and moved with the finger; a second finger takes the tool where the
 * target or its holder is being held as well. Time decides most outcomes, so the waits are part of
 * what is tested: an effect must not come too early, and must not go on after the tool is let go.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Tools, which work on what they are held against while a finger carries them.</summary>
public class ToolTests
{
    /// <summary>
    /// A point well above the floor. It keeps a tool clear of its target in one test, and is where
    /// two fingers meet in another.
    /// </summary>
    private static readonly Vector3 Away = new(1300, 100, 0);

    private readonly Player player = EmptyRoom.Open();

    [Theory]
    [InlineData(true, "RoastCorn")]
    [InlineData(false, "Corn")]
    public void A_flame_roasts_corn(bool isLit, string what)
    {
        var corn = player.Put<Item>("Corn", 900, -250);
        player.Put<Item>("AntiqueCandlestick", 1200, -250);
        if (isLit)
        {
            player.Finger.Tap("AntiqueCandlestick");
            player.Wait(1);
        }
        player.Finger.Hold("AntiqueCandlestick");
        player.Finger.MoveTo(corn.Position);
        // After 0.3 s the corn must still be there even over a lit flame; the change comes before
        // the full second is over.
        player.Wait(0.3);
        Assert.True(corn.Object.IsActive);
        player.Wait(0.7);
        // Roasting replaces the item: RoastCorn is another object, and the raw corn becomes
        // inactive. Without a flame the search finds the same corn.
        Assert.Equal(what, player.Get<Item>(what).Object.Name);
        Assert.Equal(!isLit, corn.Object.IsActive);
        player.Finger.Lift();
    }

    [Fact]
    public void A_hair_dryer_picked_up_right_after_a_tap_keeps_blowing()
    {
        var dryer = player.Put<Item>("HairDryer_01", 1200, -250);
        player.Finger.Tap("HairDryer_01");
        player.Finger.Hold("HairDryer_01");
        // Long enough for a late end of the tap's effect to show, which must not silence the dryer
        // that is now held.
        player.Wait(1.5);
        Assert.True(dryer.AudioSource.IsPlaying);
    }

    [Fact]
    public void A_held_watering_can_works_at_fixed_intervals()
    {
        var apple = player.Put<Item>("Apple", 900, -250);
        var can = player.Put<Item_AbilityTool>("WateringCan_01", 1200, -250);
        int times = 0;
        can.abilityPoint.OnAbilityWork.Add(_ => times++);
        // The collider is on only while the can is carried, so a can that stands about doesn't
        // work on its neighbours.
        Assert.False(can.abilityPoint.abilityCollider.Enabled);

        player.Finger.Hold("WateringCan_01");
        player.Finger.MoveTo(apple.Position + new Vector3(48, 6, 0));
        player.Wait(0.3);
        Assert.Equal(1, times);
        player.Finger.MoveTo(Away, 0.2);
        player.Finger.MoveTo(apple.Position + new Vector3(48, 6, 0), 0.2);
        // Leaving and coming back within 0.4 s must not earn an extra turn, so the cooldown has to
        // run on while the target is out of reach.
        Assert.Equal(1, times);
        player.Wait(2.2);
        // About 2.9 s have passed since the can arrived. Turns near 0, 1 and 2 s make 3.
        Assert.Equal(3, times);

        player.Finger.Lift();
        player.Wait(2);
        Assert.Equal(3, times);
        Assert.False(can.abilityPoint.abilityCollider.Enabled);

        can.abilityCooldown = 0.1f; // not a whole number of frames
        player.Finger.Drag("WateringCan_01", apple.Position + new Vector3(48, 6, 0), 1);
        // Three turns came before, so one second with the short cooldown must add at least three
        // more.
        Assert.True(times > 5);
    }

    [Theory]
    [InlineData("BlankScroll", false)]
    [InlineData("Book_01", false)]
    [InlineData("Lantern_01", true)]
    public void Taps_open_and_close_items_and_only_a_lantern_stays_open_when_held(string name, bool staysOpen)
    {
        var thing = player.Put<OpenableItem>(name, 900, -250);
        bool Tapped()
        {
            player.Finger.Tap(name);
            player.Wait(1.1);
            return thing.IsOpened;
        }
        // Tuple elements are evaluated from left to right, so these are three taps in a row: open,
        // closed, open. The item is therefore open when it is held next.
        Assert.Equal((true, false, true), (Tapped(), Tapped(), Tapped()));
        player.Finger.Hold(name);
        Assert.Equal(staysOpen, thing.IsOpened);
        player.Finger.Lift();
    }

    [Fact]
    public void An_item_that_an_unrolled_scroll_covers_moves_in_front()
    {
        var cup = player.Put<Item>("Cup_01", 900, -285);
        var scroll = player.Put<Item_Scroll>("MagicStoveHintScroll", 900, -290);
        player.Finger.Tap("MagicStoveHintScroll");
        player.Wait(1);
        Assert.True(scroll.IsOpened);
        // A smaller Z is nearer to the viewer. Without the change the open scroll would hide the
        // cup.
        Assert.True(cup.Position.Z < scroll.Position.Z);
    }

    [Fact]
    public void A_flame_roasts_corn_in_a_hand_only_once_its_holder_is_put_down()
    {
        var rosa = player.Put<Human>("Rosa", 900, -300);
        var corn = player.Put<Item>("Corn", 1200, -300);
        rosa.LeftHand!.Take(corn, playAnimate: false);
        player.Put<Item>("AntiqueCandlestick", 1200, -250);
        player.Finger.Tap("AntiqueCandlestick");
        player.Wait(1);
        player.Finger.Hold(rosa.Position);
        player.SecondFinger.Hold("AntiqueCandlestick");
        player.SecondFinger.MoveTo(corn.Position);
        // Time enough to roast, yet the corn must stay raw as long as Rosa herself is carried.
        player.Wait(1);
        Assert.Equal(corn, rosa.LeftHand.Thing);
        // The candlestick stays where it is, so putting Rosa down is all that lets the roasting
        // begin. The new item must then take the old one's place in the hand.
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal("RoastCorn", rosa.LeftHand.Thing?.Object.Name);
    }

    [Fact]
    public void Corn_roasted_while_held_falls_to_the_floor()
    {
        player.Put<Item>("Corn", 900, -250);
        player.Put<Item>("AntiqueCandlestick", 1200, -250);
        player.Finger.Tap("AntiqueCandlestick");
        player.Wait(1);
        player.Finger.Hold("Corn");
        player.Finger.MoveTo(Away);
        player.SecondFinger.Hold("AntiqueCandlestick");
        player.SecondFinger.MoveTo(Away - new Vector3(0, 50, 0));
        player.Wait(1);
        var roast = player.Get<Item>("RoastCorn");
        // The finger moves 500 to the left, but the roasted corn must stay near X 1300: the finger
        // held the raw corn, and its hold doesn't pass to the replacement.
        player.Finger.MoveTo(new Vector3(800, 0, 0));
        Assert.Equal(Away.X, roast.Position.X, 30f);
        player.Finger.Lift();
        player.SecondFinger.Lift();
        player.Wait(1.5);
        Assert.True(roast.GetBasePosition().Y < -170, "the corn isn't on the floor");
    }
}
