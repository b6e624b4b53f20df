/*
 * Lets spirits fly in an emptied kitchen and compares their positions before and after a wait. The
 * tests cover free flight, the bounds of the room, a finger's hold and a stay in a spot. Saving is
 * tested with two further players that share one Preferences object, where the first quits before
 * the second opens.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Spirits that fly by themselves.</summary>
public class FairyTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void Lamp_fairies_fly_away_but_the_players_own_stay()
    {
        var guest = player.Put<Spirit>("LampFairy_03", 1000, -200);
        var dock = GameManager.GetPlayScreen()!.dockPanel!;
        var own = dock.Object.GetInChildren<Spirit_LampFairy>()!;
        // Takes the player's own fairy out of the dock, so that both kinds are loose in the same
        // room.
        dock.Remove(own, playAnimate: true);
        player.Wait(1);
        own.Position = new(700, 0, 0);
        var home = own.Position;
        float before = guest.Position.Y;
        for (int second = 0; second < 5; second++)
        {
            // The first wait is longer, to give the guest time to set off. Together the five
            // checks span six seconds.
            player.Wait(second == 0 ? 2 : 1);
            Assert.True(guest.Position.Y > before);
            before = guest.Position.Y;
        }
        player.Until(() => !guest.Exists(), atMost: 30);
        // Compares without the depth, which says nothing about flying away.
        Assert.Equal(home.AsVector2(), own.Position.AsVector2());
    }

    [Fact]
    public void The_players_own_lamp_fairy_is_saved()
    {
        // The only thing handed from the first player to the second, so the fairy can only come
        // back through it.
        var save = new Preferences();
        var before = new Player(GameStage.Open(), save);
        before.Start("Kitchen");
        var dock = GameManager.GetPlayScreen()!.dockPanel!;
        var own = dock.Object.GetInChildren<Spirit_LampFairy>()!;
        dock.Remove(own, playAnimate: false);
        before.Wait(1);
        before.Stage.Quit();

        var after = new Player(GameStage.Open(), save);
        after.Start("RoyalHall"); // she was left in the kitchen
        GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
        after.Wait(1);
        // Compares targets, as the second run has made a new object for her.
        Assert.Contains(World.CurrentArea!.ChildObjects, character => character.Target == own.Target);
    }

    [Fact]
    public void A_sky_fairy_never_leaves_the_room()
    {
        // Starts close to the left wall, so that the bound there is tested early.
        var dawn = player.Put<Spirit_SkyFairy>("SkyFairy_Pink", 60, 200);
        dawn.flySpeed = new(8, 12);
        var last = dawn.Position;
        for (int second = 0; second < 60; second++)
        {
            player.Wait(1);
            var at = dawn.Position;
            // The extents keep her whole body inside, not just her centre, with 15 units to spare.
            Assert.InRange(at.X, dawn.GetLeftExtents(false) - 15, World.CurrentArea!.AreaLength - dawn.GetRightExtents(false) + 15);
            Assert.InRange(at.Y, Floor.BottomLine + dawn.GetBottomExtents(false) - 15, Floor.HalfScreen - dawn.GetTopExtents(false) + 15);
        }
        // Without this, a fairy that never moved would pass.
        Assert.NotEqual(last, dawn.Position);
    }

    /// <summary>Repeated drags must not add up to a higher speed.</summary>
    [Fact]
    public void A_touch_stops_a_fairy_only_while_it_lasts()
    {
        // Ranges with equal ends leave nothing to chance: no sideways drift, a rise of 1 and a
        // delay of half a second.
        var fairy = player.Put<Spirit_LampFairy>("LampFairy_04", 1000, -300);
        (fairy.flyLeftRightSpeed, fairy.flyUpSpeed, fairy.flyDelay) = (new(0, 0), new(1, 1), new(0.5f, 0.5f));
        for (int time = 0; time < 3; time++)
        {
            player.Finger.Drag("LampFairy_04", (0, -200), 0.1);
        }
        // Well past the delay of 0.5, so the next second measures steady flight.
        player.Wait(2);
        float from = fairy.Position.Y;
        player.Wait(1);
        // Speeds added up over three drags would give about three times this distance.
        Assert.InRange(fairy.Position.Y - from, 48, 61);

        player.Finger.Hold("LampFairy_04");
        var held = fairy.Position;
        player.Wait(2);
        Assert.Equal(held.AsVector2(), fairy.Position.AsVector2());
        // Collected while held, she stays put after the finger lifts, although two seconds exceed
        // her delay.
        fairy.CollectState(false);
        player.Finger.Lift();
        player.Wait(2);
        Assert.Equal(held.AsVector2(), fairy.Position.AsVector2());
    }

    [Fact]
    public void A_fairy_leaves_a_spot_after_a_second()
    {
        var spot = player.Furnish("AnythingSpot", 1000, -300).Get<IdleSpot>()!;
        var fairy = player.Put<Spirit_LampFairy>("LampFairy_05", 700, 0);
        spot.AddChild(fairy, playAnimate: true);
        // With the next wait this places her departure between 0.9 and 1.1 seconds.
        player.Wait(0.9);
        Assert.Same(spot, fairy.Holder);
        player.Wait(0.2);
        Assert.Null(fairy.Holder);
        var from = fairy.Position;
        player.Wait(3);
        Assert.True(fairy.Position.Y > from.Y);
        // She is in flight when the area is switched off, and must be gone soon after.
        World.CurrentArea!.Object.SetActive(false);
        player.Wait(1.5);
        Assert.False(fairy.Exists());
    }
}
