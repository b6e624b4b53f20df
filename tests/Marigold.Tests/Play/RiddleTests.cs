/*
 * Solves the riddles by dragging and tapping as a player would, then reads back the state of
 * doors, towers, items and lights. Each test first visits an area, and names objects by their path
 * there; an object that is moved elsewhere gets another path. The waits let animations end before
 * the next step, except where a test acts during a movement on purpose. Played sounds add up over
 * a test unless they are cleared, so a check for a single sound covers all the steps before it.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The riddles of the palace, solved and undone in their own areas.</summary>
public class RiddleTests
{
    /// <summary>
    /// Created anew for each test. The stage is open before the test body runs, which lets a test
    /// change the player's data before it visits an area.
    /// </summary>
    private readonly Player player = new(GameStage.Open());

    /// <summary>
    /// Tries a wrong key, then the right one, then takes the right one away again. The door has to
    /// follow the key each time, and the wand behind it can be taken only while the door is open.
    /// </summary>
    [Fact]
    public void The_apple_door_is_open_while_its_key_hangs_on_the_hook()
    {
        player.Visit("PuzzleHall", 640);
        var door = player.Get<Door>("appleDoor");
        var wand = player.Get<Item>("appleDoor/wand");
        var wrong = player.Put<Item>("EggKey", 480, -250);
        var right = player.Put<Item>("AppleKey", 540, -300);

        player.Finger.Drag("EggKey", "appleDoor/hook");
        player.Wait(2);
        // The hook accepts the wrong key, too, so hanging there is not enough: the door stays shut
        // and the wand locked.
        Assert.Equal((true, false, DraggableMode.Lock), (wrong.IsHasParent, door.IsOn, wand.DraggableMode));
        Assert.Single(player.PlayedSounds, "refuse");

        // Clears the hook for the right key.
        player.Finger.Drag("EggKey", (260, -270));
        player.Finger.Drag("AppleKey", "appleDoor/hook");
        player.Wait(1);
        player.Finger.Tap("AppleKey"); // a tap on the hanging key has no effect
        player.Wait(1);
        Assert.Equal((true, false, DraggableMode.Child), (door.IsOn, player.Object("appleDoor/hint").IsActive, wand.DraggableMode));
        // Counted after the extra tap, so this also shows that the tap didn't unlock the door
        // again.
        Assert.Single(player.PlayedSounds, "unlock");

        player.Finger.Drag("AppleKey", (100, -300));
        player.Wait(1);
        Assert.Equal((false, true, DraggableMode.Lock), (door.IsOn, door.IsLocked, wand.DraggableMode));
        Assert.True(player.Object("appleDoor/hint").IsActive);
        Assert.False(right.IsHasParent);
    }

    /// <summary>The key lies in a cave in front of the palace.</summary>
    [Fact]
    public void The_apple_key_can_be_carried_in_the_dock()
    {
        player.Visit("FrontPalace", 2240);
        player.Object("cave/key").Name = "appleKey"; // a unique name, as other areas have keys, too
        // The menu is open for each move into or out of the dock, and closed again before the area
        // changes or the key is used.
        SwitchMenu(UiMode.Menu);
        player.Finger.Drag("appleKey", (100, -250), 1);
        player.Wait(1);
        SwitchMenu(UiMode.Normal);
        GameManager.SwitchArea(AreaId.PuzzleHall, 0, showAds: false);
        player.Wait(2);
        SwitchMenu(UiMode.Menu);
        // The key now belongs to the dock panel, hence the longer path. Once dropped in the room
        // it is found by its name alone.
        player.Finger.Drag("dockPanel/appleKey", (200, 60), 1);
        SwitchMenu(UiMode.Normal);
        player.Finger.Drag("appleKey", "appleDoor/hook");
        player.Wait(2);
        Assert.True(player.Get<Door>("appleDoor").IsOn);
    }

    [Fact]
    public void A_key_that_returns_comes_out_from_behind_a_character()
    {
        player.Visit("PuzzleHall", 1230);
        var doll = player.Get<Item>("doll");
        doll.Remove();
        // Rosa takes the doll's place while it is away. When it is back, a touch there must find
        // the doll and not her, or the player couldn't pick it up.
        player.Put<Human>("Rosa", doll.Position.X, -320);
        player.Wait(7);
        Assert.Same(doll.UiItem, TouchFinder.FrontMost(player.Stage, doll.Position.AsVector2()));
    }

    /// <summary>Two taps move the lift to its third room, where the key of the egg door lies.</summary>
    [Fact]
    public void The_lift_brings_the_egg_door_key()
    {
        player.Visit("PuzzleHall", 2100);
        var key = player.Get<Item>("lift/key");
        player.Finger.Tap("lift/switch");
        player.Wait(0.2);
        player.Finger.Tap("lift/switch"); // ignored while the lift moves
        player.Wait(2);
        // Shows the second room. Had the second tap counted, the lift would be on its way to the
        // key or already there.
        Assert.Equal((true, false), (player.Object("lift/jigsaw").IsActive, key.Object.IsActive));
        player.Finger.Tap("lift/switch");
        player.Wait(2);
        Assert.Equal((false, true), (player.Object("lift/jigsaw").IsActive, key.Object.IsActive));
        Assert.True(player.Object("lift/sticker").IsActive);

        var door = player.Get<Door>("eggDoor");
        // The brush is a wrong key: it has to be refused and leave the door locked before the real
        // key is tried.
        player.Finger.Drag("brush", "eggDoor/keyDetector");
        player.Wait(2);
        Assert.True(door.IsLocked);
        player.Finger.Drag("lift/key", "eggDoor/keyDetector");
        player.Wait(2);
        Assert.True(door.IsOn);
        player.Finger.Drag("eggDoor/rollback", (500, -300));
        player.Wait(1);
        // Taken out of the door, the item has lost the door's prefix from its path and can be
        // moved freely.
        Assert.Equal(DraggableMode.Normal, player.Get<Item>("rollback").DraggableMode);
        // Other sounds are left out, so this checks the order of the two answers: first the brush,
        // then the key.
        Assert.Equal(["refuse", "unlock"], player.PlayedSounds.Where(sound => sound is "refuse" or "unlock"));

        // Placed before the lift moves again, to show that it doesn't carry her along.
        var visitor = player.Put<Human>("Rosa", 1900, -200);
        var place = visitor.Position;
        player.Finger.Tap("lift/switch");
        player.Wait(2);
        player.Finger.Tap("lift/switch");
        player.Wait(2);
        Assert.Equal(116, player.Get<PuzzleTower>("lift").towerObject.LocalPosition.Y);
        Assert.Equal(place, visitor.Position); // the tables of the lift pass behind her
    }

    /// <summary>The window of the lift hides the rooms above it, but not their lights.</summary>
    [Fact]
    public void The_sticker_in_the_lift_shines_only_while_the_lift_stands()
    {
        player.Visit("PuzzleHall", 1930);
        player.Finger.Tap("lift/switch");
        player.Wait(2);
        player.Finger.Tap("lift/switch");
        // Long enough for the lift to have started and too short for it to arrive, so the next
        // check falls within the movement. The sticker is already active then, but its light must
        // still be off.
        player.Wait(0.5);
        var light = player.Get<Light>("lift/sticker");
        Assert.Equal((true, false), (light.Object.IsActive, light.Enabled));
        player.Wait(1);
        Assert.True(light.Enabled);
    }

    [Theory]
    [InlineData("PuzzleHall", "EggKey", 2120, "eggDoor/keyDetector")]
    [InlineData("RoyalHall", "OldChestKey", 1930, "chest/keyDetector")]
    public void A_key_that_is_flicked_to_its_lock_unlocks_it(string area, string key, float x, string keyhole)
    {
        player.Visit(area, 2200);
        player.Put<Item>(key, x, -310);
        player.Finger.Press(key);
        // A tenth of a second makes this a flick, and nothing waits after the finger is lifted:
        // the lock must respond to the release itself.
        player.Finger.MoveTo(keyhole, 0.1);
        player.Finger.Lift();
        Assert.Contains("unlock", player.PlayedSounds);
    }

    /// <summary>
    /// The combination is one tap on the left flag and three on the right. The tower must stay down
    /// until the last of them, then rise and bring the view along, and sink again when a flag is
    /// changed.
    /// </summary>
    [Fact]
    public void The_secret_tower_rises_while_its_flags_show_crown_and_sun()
    {
        player.Visit("FrontPalace", 2700);
        var tower = player.Get<SecretTower>("secretTower");
        var marble = player.Get<Item>("secretTower/marble");
        var screen = GameManager.GetPlayScreen()!;
        player.Finger.Tap("secretTower/leftFlag");
        GameManager.GetPlayScreen()!.MoveCameraTo(3500);
        player.Finger.Tap("secretTower/rightFlag");
        player.Finger.Tap("secretTower/rightFlag");
        // One right tap is still missing, so nothing may have moved or appeared yet.
        Assert.Equal((0, false), (tower.towerObject.LocalPosition.Y, marble.Object.IsActive));
        player.Finger.Tap("secretTower/rightFlag");
        // If this tap counted, it would turn the flag past the sun or crown and spoil the
        // combination.
        player.Finger.Tap("secretTower/rightFlag"); // ignored, as the flags are locked by now
        player.Wait(5);
        Assert.Equal((135, true), (tower.towerObject.LocalPosition.Y, marble.Object.IsActive));
        // The view was scrolled to the tower without any touch.
        Assert.Equal(tower.targetScreenSection, screen.GetScrollPosition(), 0.001f);

        player.Finger.Drag("secretTower/marble", (300, -280));
        player.Wait(1);
        screen.MoveCameraTo(2700);
        // One more tap breaks the combination, which sends the tower down.
        player.Finger.Tap("secretTower/leftFlag");

        // Meanwhile the view of another area must not scroll.
        GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
        player.Wait(5);
        Assert.Equal(0.5f, screen.GetScreenSection(), 0.001f);
        // The tower finishes sinking although the player has left its area.
        Assert.Equal(0, tower.towerObject.LocalPosition.Y);
    }

    [Fact]
    public void The_secret_tower_does_not_wait_for_scrolling_while_it_is_in_view()
    {
        player.Visit("FrontPalace", 2700);
        var tower = player.Get<SecretTower>("secretTower");
        // With the view already at its target there is nothing to scroll, so the tower should
        // start after its own delay.
        GameManager.GetPlayScreen()!.SetScrollPosition(tower.targetScreenSection);
        foreach (string flag in new[] { "leftFlag", "rightFlag", "rightFlag", "rightFlag" })
        {
            player.Finger.Tap($"secretTower/{flag}");
        }
        // Half of the movement has passed here. The tower rises from 0 to 135, so a height from 1
        // to 134 means that it is on its way; had it waited for scrolling, it could still be at 0.
        player.Wait(tower.towerMoveDelay + tower.towerMoveDuration / 2);
        Assert.InRange(tower.towerObject.LocalPosition.Y, 1, 134);
    }

    [Fact]
    public void The_knight_statue_drops_armour_that_can_be_put_back()
    {
        player.Visit("RoyalHall", 640);
        var knight = player.Get<KnightStatue>("knight");
        (knight.helmDropChance, knight.rightShieldDropChance) = (100, 100);
        (knight.leftWeaponDropChance, knight.rightWeaponDropChance, knight.leftShieldDropChance) = (0, 0, 0);
        // The chances set above leave nothing to luck: 100 makes the helm and the right shield
        // fall, and 0 keeps the other pieces in place.
        player.Finger.Tap((-250, 0));
        player.Finger.Tap((-250, 0));
        player.Wait(2);
        var helm = player.Get<Item>("helm");
        // The knight was tapped twice, but the armour may fall only once.
        Assert.Single(player.PlayedSounds, "armour");
        Assert.Equal((false, true, false), (helm.IsHasParent, player.Get<Item>("sword").IsHasParent, player.Get<Item>("rightShield").IsHasParent));
        // The helm must land on the strip of floor between these lines, where it can be picked up.
        Assert.InRange(helm.GetBasePosition().Y, Floor.BottomLine, Floor.Line);

        player.Finger.Drag("helm", "knight/helmHangSpot");
        player.Wait(1);
        // On the knight the helm changes to the picture of a worn one.
        Assert.Equal((knight.helmHangSpot, "KnightHelm_01_Worn"), (helm.Holder, helm.sprite.PictureName));

        player.Finger.Drag("rightShield", knight.Position + new Vector3(-40, 150, 0)); // over hooks that are taken
        // The shield was let go at a distance from the knight's origin, not on a named hook, and
        // must still find its own.
        Assert.Equal(knight.rightShieldHangSpot, player.Get<Item>("rightShield").Holder);
    }

    [Fact]
    public void Stopping_the_waterfall_opens_the_place_behind_it()
    {
        player.Visit("SkyLand", 1100);
        var fall = player.Get<SecretWaterfall>("waterfall");
        var marble = player.Get<Item>("waterfall/marble");
        Assert.Equal(DraggableMode.Lock, marble.DraggableMode);
        player.Finger.Tap((90, 100));
        // Comes before the water has stopped and must not start it again. Further down, a single
        // tap is enough for each change.
        player.Finger.Tap((90, 100));
        player.Wait(1.2);
        Assert.Equal((false, DraggableMode.Child, true), (fall.IsFlowing, marble.DraggableMode, fall.secretObject.IsActive));
        player.Finger.Drag("waterfall/marble", (-300, -300));
        player.Finger.Tap("waterfall/sticker");
        Assert.True(player.Get<StickerSpot>("waterfall/sticker").stickerData.Record.IsDiscovered);
        // Cancels what the discovery has scheduled, so that it can't run during the taps that
        // follow.
        player.Stage.Tweens.Kill("delayed-discovery");
        player.Finger.Tap((90, 100));
        player.Wait(1.2);
        // The place is hidden again as soon as the water flows.
        Assert.Equal((true, false), (fall.IsFlowing, fall.secretObject.IsActive));

        player.Finger.Tap((90, 100));
        player.Wait(1.2);
        player.Finger.Tap("waterfall/secret/sticker"); // this must not hit the waterfall
        // A new object sees the discovery as well, since the record depends on the collection and
        // number given here and not on the sticker that was tapped.
        Assert.True(new StickerData(StickerCollection.MysteriousLand, 0).Record.IsDiscovered);
    }

    [Fact]
    public void Opening_the_shower_door_startles_the_bather()
    {
        player.Visit("Bathroom", 640);
        player.Finger.Tap("bathroom/shower/leaf");
        player.Wait(1);
        player.Finger.Drag("bo", (-70, -50));
        player.Wait(1);
        Assert.True(player.Get<Human>("bo").IsHasParent);
        player.Finger.Tap((-150, 80));
        player.Wait(1);
        // Marks how many sounds came before the last tap, so that a gasp from an earlier step
        // doesn't count.
        int heard = player.PlayedSounds.Count;
        player.Finger.Tap("bathroom/shower/leaf");
        player.Wait(1);
        Assert.Contains("gasp-baby", player.PlayedSounds.Skip(heard));
    }

    [Fact]
    public void A_marble_chimes_on_its_stand()
    {
        player.Visit("TopDeck", 2360);
        player.Finger.Drag("marbles/rain", (100, -300));
        player.Wait(1);
        // Drops the sounds of taking the marble away, so that only putting it on the stand can
        // supply the chime.
        player.PlayedSounds.Clear();
        // Lying in the room, the marble has a new parent and therefore a new path.
        player.Finger.Drag("draggableObjectParent/rain", "marbles/hollow2");
        player.Wait(1);
        Assert.Contains("marble", player.PlayedSounds);
    }

    [Fact]
    public void The_glass_house_is_locked_until_the_player_unlocks_it()
    {
        player.Visit("Garden", 2100);
        var spot = player.Get<KeepPlantSpot>("glassHouse/stand");
        player.Finger.Tap("glassHouse/lock");
        player.Wait(0.5);
        player.Finger.Tap("unlockZoneDialog/closeUiItem"); // declined
        player.Wait(0.5);
        // Closing the dialog must change nothing: the stand is still locked and can be tried
        // again.
        Assert.Equal(ControlSpotMode.Lock, spot.ControlSpotMode);

        player.Finger.Tap("glassHouse/lock");
        player.Wait(0.5);
        // Reports success straight to whoever listens to the dialog, so the test needs no real
        // unlocking through its buttons.
        GameManager.GetPlayScreen()!.unlockZoneDialog!.OnComplete.Raise(true);
        Assert.True(player.Object("glassHouse/ribbon").IsActive);
        player.Wait(2.1);
        // The ribbon is still there right after the success; only when it has gone is the stand
        // checked for use.
        Assert.Equal((false, ControlSpotMode.Normal), (player.Object("glassHouse/ribbon").IsActive, spot.ControlSpotMode));
        Assert.Single(player.PlayedSounds, "unlock");
    }

    [Fact]
    public void Buying_the_full_game_unlocks_the_glass_house_at_once()
    {
        player.Visit("Garden", 2100);
        // The garden is already open when the flag changes, so the event is what tells it about
        // the purchase.
        GameData.Player.UnlockGame = true;
        GameManager.TriggerEvent(GameEvent.UpdateIap);
        player.Wait(2.1);
        Assert.False(player.Object("glassHouse/ribbon").IsActive);
    }

    [Fact]
    public void The_glass_house_opens_by_itself_with_the_full_game()
    {
        // Set before any visit, and the test starts in the kitchen, so that the garden is entered
        // with the full game from the start.
        GameData.Player.UnlockGame = true;
        player.Visit("Kitchen", 2100);
        // The number of unlock sounds expected at each visit: the first opens the house with one,
        // the second finds it open and stays silent.
        foreach (int heard in new[] { 1, 0 })
        {
            player.PlayedSounds.Clear();
            GameManager.SwitchArea(AreaId.Garden, 1, showAds: false);
            player.Wait(3);
            Assert.Equal(heard, player.PlayedSounds.Count(sound => sound == "unlock"));
            Assert.False(player.Object("glassHouse/ribbon").IsActive);
            Assert.Equal(ControlSpotMode.Normal, player.Get<KeepPlantSpot>("glassHouse/stand").ControlSpotMode);
            GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
            player.Wait(1);
        }
    }

    private void SwitchMenu(UiMode mode)
    {
        GameManager.GetPlayScreen()!.SwitchUiMode(mode, playAnimate: true);
        // Lets the menu finish its animation, so that the next drag doesn't meet moving panels.
        player.Wait(2);
    }
}
