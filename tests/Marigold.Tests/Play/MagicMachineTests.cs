/*
 * Works the altar, theatre, mirror, cauldron and carriage with simulated touches and checks what
 * they show, play and keep. A test visits the machine's area, starts it with a tap or a drag, and
 * lets game time pass in steps chosen to fall before, during or after an animation. The lengths of
 * the waits are therefore part of each check, and changing one can move the check into another
 * phase. Several tests leave the area or act again in the middle of an animation, to show that the
 * machine still ends in a consistent state.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Magic machines in their own areas.</summary>
public class MagicMachineTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void A_marble_on_the_altar_has_its_effect_until_it_is_removed()
    {
        player.Visit("TopDeck", 2200);
        player.Finger.Drag("marbles/snow", "altar/keepSpot");
        player.Wait(0.5);
        // Half a second after the drop the altar has not started, so the snowman is still hidden.
        Assert.False(player.Object("snowman").IsActive);
        player.Wait(3);
        Assert.True(player.Object("snowman").IsActive);
        Assert.Equal(0.61, GameManager.GetPlayScreen()!.GetScreenSection(), 2);

        // The snow effect has scrolled the view to section 0.61, so the view must return to the
        // altar before the finger can reach the marbles and the altar.
        GameManager.GetPlayScreen()!.MoveCameraTo(2200);
        player.Finger.Drag("marbles/firework", "altar/keepSpot"); // replaces the snow marble
        player.Wait(3);
        Assert.Equal((false, true), (player.Object("snowman").IsActive, World.IsNight));
        player.Finger.Drag("firework", (-300, -300));
        player.Wait(0.5);
        Assert.False(player.Get<ParticleEffect>("altar/fireworks").IsPlaying);
        Assert.True(World.IsNight); // it stays night
    }

    [Fact]
    public void The_altar_uses_the_marble_that_lies_on_it_when_it_starts()
    {
        player.Visit("TopDeck", 2200);
        player.Finger.Drag("marbles/snow", "altar/keepSpot");
        // The snow marble leaves before the altar starts, and the dragon marble takes its place
        // within the same delay. An altar that remembered the first marble would show the snowman.
        player.Finger.Drag("snow", (-300, -300), 0.2);
        player.Put<Item>("MarbleOfSky_Dragon", 2100, -250);
        player.Finger.Drag("MarbleOfSky_Dragon", "altar/keepSpot", 0.3);
        player.Wait(2.5);
        Assert.False(player.Object("snowman").IsActive);
        var dragon = player.Get<Animal>("CloudDragon_Perfect");
        Assert.InRange(dragon.Position.X, 1900, 2200);

        player.Finger.Drag("MarbleOfSky_Dragon", (-300, -300), 0.3);
        player.Wait(1);
        // The dragon lives only as long as its marble lies on the altar, and is removed from the
        // scene rather than hidden.
        Assert.False(dragon.Object.Exists());
    }

    [Fact]
    public void All_marbles_moved_off_the_altar_can_be_taken()
    {
        // This local player hides the field of the same name, so the furniture, the marbles and
        // the touch search below all use the stage of the empty room.
        var player = EmptyRoom.Open();
        var hollow = player.Furnish("StarAltar", 1300, -200).GetInChildren<KeepSpot>()!;
        var marbles = new[] { "Rain", "Snow", "Maple", "Rainbow", "Aurora", "ShootingStar" }
            .Select(name => player.Put<Item>($"MarbleOfSky_{name}", 900, -300)).ToArray();
        foreach (var marble in marbles)
        {
            // Each new marble moves the one before it off the altar, so the earlier ones gather
            // around it and could cover each other.
            hollow.AddChild(marble, playAnimate: true);
            player.Wait(1);
        }
        player.Wait(1);
        // A marble counts as reachable if it is the front-most thing at one or more of the sample
        // points in its touch area, so a partial overlap is allowed.
        Assert.All(marbles, marble => Assert.Contains(Enumerable.Range(0, Box.SampleCount),
            i => TouchFinder.FrontMost(player.Stage, marble.UiItem.area.Bounds.Sample(i)) == marble.UiItem));
    }

    [Fact]
    public void The_pennants_of_the_altar_still_wave_when_the_player_returns()
    {
        player.Visit("TopDeck", 2200);
        player.Put<Item>("MarbleOfSky_Maple", 2000, -300);
        player.Finger.Drag("MarbleOfSky_Maple", "altar/keepSpot");
        player.Wait(3);
        GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
        player.Wait(4);
        GameManager.SwitchArea(AreaId.TopDeck, 0.8f, showAds: false);
        player.Wait(4);
        Assert.Equal("wave", player.Get<Animator>("altar/pennants").CurrentState);
    }

    [Fact]
    public void The_altar_does_not_scroll_other_areas()
    {
        player.Visit("TopDeck", 2200);
        player.Finger.Drag("marbles/rainbow", "altar/keepSpot");
        // The player leaves straight after the drop, before the altar has started. Its delayed
        // scrolling must not move the view of the new area away from 0.5.
        GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
        player.Wait(4);
        Assert.Equal(AreaId.RoyalHall, World.CurrentArea!.AreaId);
        Assert.Equal(0.5, GameManager.GetPlayScreen()!.GetScreenSection(), 2);
    }

    [Fact]
    public void The_theatre_changes_scenes_behind_a_closed_curtain()
    {
        player.Visit("PuzzleHall", 1200);
        player.Put<Item>("JigsawKey_Egg", 900, -310);
        player.Finger.Tap("theatre/curtain");
        player.Wait(1.2);
        Assert.Equal((0, true), (Scene(), IsOpen()));

        player.Finger.Drag("doll", "theatre/hook");
        player.Wait(0.5);
        Assert.Equal(0, Scene()); // the curtain is still falling
        // The string is pulled while the curtain is still falling. This must not leave it closed:
        // it has to rise again on scene 1.
        player.Finger.Tap("theatre/string");
        player.Wait(2.5);
        Assert.Equal((1, true), (Scene(), IsOpen()));

        player.Finger.Drag("doll", "theatre/hook"); // taken off and put back before the curtain is down
        // At 0.8 seconds the curtain is down, and two seconds later it is up again on the same
        // scene, because the doll is back on the hook.
        player.Wait(0.8);
        Assert.False(IsOpen());
        player.Wait(2);
        Assert.Equal((1, true), (Scene(), IsOpen()));

        player.Finger.Drag("doll", (500, -300));
        player.Finger.Drag("JigsawKey_Egg", "theatre/hook"); // while the curtain falls
        player.Wait(3);
        // The doll's scene is 1 and the egg's is 5. The scene follows what hangs on the hook once
        // the curtain is down, not what hung there when it began to fall.
        Assert.Equal((5, true), (Scene(), IsOpen()));
        var actor = player.Get<Item>("scene5/toy/actor");
        player.Finger.Drag("scene5/toy/actor", (0, -300));
        Assert.False(actor.IsHasParent);

        player.Finger.Drag("JigsawKey_Egg", (500, -300));
        player.Wait(2.5);
        // With an empty hook the theatre returns to scene 0 and the curtain stays down until the
        // string is pulled.
        Assert.Equal((0, false), (Scene(), IsOpen()));
        player.Finger.Tap("theatre/string");
        player.Wait(1.2);
        Assert.True(IsOpen());

        // Single throws unless exactly one of the seven scenes is active, so each call also checks
        // that no two scenes show at once.
        int Scene() => Enumerable.Range(0, 7).Single(scene => player.Object($"theatre/scene{scene}").IsActive);
        bool IsOpen() => player.Object("theatre/curtain").LocalPosition.Y > 500;
    }

    [Fact]
    public void Toys_cannot_be_dropped_through_the_closed_curtain_of_the_theatre()
    {
        player.Visit("PuzzleHall", 1200);
        player.Put<Item>("JigsawKey_Doll", 900, -310);
        player.Finger.Drag("JigsawKey_Doll", "theatre/hook/hangSpot");
        player.Wait(2.5);
        var stage = player.Get<KeepSpot>("theatre/scene1/toy");
        var toy = stage.ChildObjects[0];
        // The toy is taken out while the curtain is open, so that the same drop can be tried with
        // the curtain closed and then open.
        player.Finger.Drag(toy.Position, (-300, -300));
        player.Finger.Tap("theatre/string");
        player.Wait(1.2);
        // The target is where the spot would accept this toy, so a refusal can only come from the
        // curtain. Idle means that the toy was not taken, Keep that it was.
        player.Finger.Drag(toy.Position, stage.DropPositionFor(toy));
        player.Wait(1);
        Assert.Equal(ObjectState.Idle, toy.State);

        player.Finger.Tap("theatre/string");
        player.Wait(1.2);
        player.Finger.Drag(toy.Position, stage.DropPositionFor(toy));
        player.Wait(1);
        Assert.Equal(ObjectState.Keep, toy.State);
    }

    [Fact]
    public void People_near_the_mirror_share_the_mood_of_its_guest()
    {
        player.Visit("DuchessBedroom", 1800);
        var mirror = player.Get<MagicMirror>("dressingTable");
        // With only happy actions left, the guest's mood is certain and the giggle can be
        // expected.
        mirror.actions.RemoveAll(action => action.emotion != Emotion.Happy);
        player.Put<Human>("Rosa", 1900, -300); // so that her hat doesn't cover the mirror
        player.PlayedSounds.Clear();
        player.Finger.Tap("dressingTable");
        player.Wait(0.5);
        player.Finger.Tap("dressingTable"); // ignored, as a guest is already coming
        player.Wait(1);
        Assert.True(player.Object("dressingTable/moon").IsActive);
        player.Wait(2.5);
        Assert.False(player.Object("dressingTable/moon").IsActive);
        // Two taps but one mirror sound show that the second tap started nothing.
        Assert.Single(player.PlayedSounds, "mirror");
        Assert.Contains("giggle-woman", player.PlayedSounds);
    }

    [Fact]
    public void The_cauldron_boils_from_the_start_and_swallows_items()
    {
        player.Visit("PuzzleHall", 2110);
        var pot = player.Get<MagicPot>("cauldron");
        Assert.True(pot.AudioSource.IsPlaying);
        player.Finger.Tap("cauldron");
        Assert.False(pot.AudioSource.IsPlaying);

        var apple = player.Put<Item>("Apple", 2200, -300);
        player.Finger.Drag("Apple", "cauldron/keepSpot");
        player.Wait(1);
        // An apple that was destroyed and one that was only deactivated both count as swallowed.
        Assert.False(apple.Object.Exists() && apple.Object.IsActive);
        Assert.Single(player.PlayedSounds, "gulp");
    }

    [Fact]
    public void The_carriage_does_not_push_items_in_its_way()
    {
        player.Visit("FrontPalace", 1100);
        player.Finger.Tap("pumpkin");
        player.Wait(2);
        var apple = player.Put<Item>("Apple", 1400, -260);
        var place = apple.Position;
        player.Finger.Tap("carriage/leftWheel");
        player.Wait(1);
        Assert.True(player.Get<MagicCarriage>("carriage").IsMoving);
        player.Wait(8);
        // The place was noted before the ride, and the apple must be at exactly the same position
        // nine seconds after the wheel was tapped.
        Assert.Equal(place, apple.Position);
    }

    [Fact]
    public void The_door_of_the_carriage_stays_closed_on_a_ride_that_starts_at_once()
    {
        player.Visit("FrontPalace", 1100);
        player.Finger.Tap("pumpkin");
        // The wheel is tapped only half a second after the pumpkin, while the door has yet to
        // open. The door must stay shut for the ride and open when the carriage has stopped.
        player.Wait(0.5);
        player.Finger.Tap("carriage/leftWheel");
        player.Wait(2);
        var carriage = player.Get<MagicCarriage>("carriage");
        Assert.Equal((true, false), (carriage.IsMoving, carriage.door.IsOn));
        player.Wait(7);
        Assert.Equal((false, true), (carriage.IsMoving, carriage.door.IsOn));
    }

    [Fact]
    public void The_carriage_stays_while_the_player_is_away()
    {
        player.Visit("FrontPalace", 1100);
        player.Get<MagicPumpkin>("pumpkin").transformDuration = 3;
        player.Finger.Tap("pumpkin");
        player.Wait(2);
        GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
        player.Wait(4);
        GameManager.SwitchArea(AreaId.FrontPalace, 0.3f, showAds: false);
        player.Wait(0.5);
        // About 6.5 seconds have passed since the tap, more than the duration of 3, yet the
        // pumpkin is still hidden. Time spent in another area does not use up the carriage's time.
        Assert.False(player.Object("pumpkin").IsActive);
        player.Wait(3);
        Assert.True(player.Object("pumpkin").IsActive);
    }

    [Fact]
    public void The_carriage_does_not_fetch_its_passenger_from_an_earlier_game()
    {
        // Both games share these preferences, so the second starts from what the first one saved.
        // The first has to quit before the second is opened.
        var save = new Preferences();
        var before = new Player(GameStage.Open(), save);
        before.Visit("FrontPalace", 1100);
        before.Finger.Tap("pumpkin");
        before.Wait(2);
        var passenger = before.Get<Animal>("squirrel");
        before.Get<SitSpot>("carriage/sitSpot").AddChild(passenger, playAnimate: false);
        before.Stage.Quit();

        var after = new Player(GameStage.Open(), save);
        after.Visit("FrontPalace", 1100);
        after.CloseDialogs();
        after.Wait(1);
        // The passenger variable belongs to the stage that was quit, so the squirrel of the new
        // game is looked up by its Target.
        var squirrel = World.CurrentArea!.ChildObjects.Single(character => character.Target == passenger.Target);
        after.Finger.Drag(squirrel.Position, (-400, 0), 1);
        after.Finger.Tap("pumpkin");
        after.Wait(2);
        // The squirrel was dropped 400 to the left of a view at 1100, which is x = 700. It must
        // still be there, and not in the new carriage.
        Assert.InRange(squirrel.Position.X, 650, 750);
    }

    [Fact]
    public void A_passenger_put_back_into_the_vanishing_carriage_stays_in_the_area()
    {
        player.Visit("FrontPalace", 1100);
        player.Get<MagicPumpkin>("pumpkin").transformDuration = 2;
        player.Finger.Tap("pumpkin");
        player.Wait(2);
        var (seat, squirrel) = (player.Get<SitSpot>("carriage/sitSpot"), player.Get<Animal>("squirrel"));
        seat.AddChild(squirrel, playAnimate: false);
        // The squirrel can be dragged normally again once the carriage lets it go, shortly before
        // the carriage is gone. The quick drag then puts it back into the seat within that gap.
        player.Until(() => squirrel.DraggableMode == DraggableMode.Normal);
        player.Finger.Drag("squirrel", seat.DropPositionFor(squirrel), 0.1);
        player.Until(() => player.Object("pumpkin").IsActive);
        // A squirrel that still belonged to the seat would be hidden together with the carriage.
        Assert.True(squirrel.Object.IsActive);
    }
}
