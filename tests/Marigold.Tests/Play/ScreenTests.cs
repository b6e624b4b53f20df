/*
 * Starts the game at its boot scene, its main scene or directly in an area, and checks which
 * screen, popup and buttons are up as time passes. Most of it turns on the loading curtain, the
 * Load popup: switches of area or screen run behind it, and further requests are dropped until it
 * opens, which explains many of the waits. The scrolling tests either move the player's fingers or
 * put pointer events straight into the stage's queue, to decide which events share a frame. They
 * then compare camera positions.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The home screen, the loading curtain, the menu, and scrolling.</summary>
public class ScreenTests
{
    private readonly Player player = new(GameStage.Open(), new());

    private static PlayScreen Play => GameManager.GetPlayScreen()!;
    /// <summary>
    /// The curtain is itself a popup, so its being active tells that a switch is still under way.
    /// </summary>
    private static bool IsCovered => GameManager.GetPopup(PopupType.Load)!.IsActivate;

    [Fact]
    public void The_home_screen_comes_first_and_a_tap_opens_the_palace()
    {
        player.Start("Boot");
        player.Wait(2.7);
        Assert.Equal((ScreenType.Home, false), (GameManager.GetCurrentScreen(), IsCovered));
        Assert.False(GameData.IsReadOnly);
        GameData.Quests.ForEach(quest => quest.IsCompleted = true);

        player.Finger.Tap("homeScreen/palace");
        // The world is hidden in the same moment as the tap, before any time passes, so the change
        // of area is never seen.
        Assert.True(IsCovered && player.Stage.Drawing.IsWorldHidden);
        player.Wait(1.6);
        Assert.False(player.Stage.Drawing.IsWorldHidden);
        Assert.Equal((AreaId.FrontPalace, ScreenType.Play, false), (World.CurrentArea!.AreaId, GameManager.GetCurrentScreen(), IsCovered));
        Assert.Equal(0.77f, Play.GetScreenSection(), 0.01f);

        // The scroll position has to survive a trip to the home screen, during which the area is
        // switched off: 0.3 is expected again instead of the 0.77 the palace opened with.
        Play.ScrollToSection(0.3f);
        GameManager.SwitchScreen(ScreenType.Home, showAds: false);
        Assert.False(World.CurrentArea.Object.IsActive);
        player.Wait(1.1);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        Assert.Equal(0.3f, Play.GetScreenSection(), 0.01f);
    }

    [Fact]
    public void A_discovery_made_just_before_going_home_is_announced_on_return()
    {
        player.Start("Kitchen");
        player.Wait(0.2);
        // The announcement falls due after 2 seconds, in the middle of the 4 spent on the home
        // screen, so it has to be kept until the return.
        Discoveries.Announce(player.Put<Animal>("SkyGodHorse_Junior", 1000, -300), delay: 2);
        GameManager.SwitchScreen(ScreenType.Home, showAds: false);
        player.Wait(4);
        GameManager.SwitchScreen(ScreenType.Play, showAds: false);
        player.Wait(2);
        // The two dialogs take turns: the discovery comes first, and the daily reward waits until
        // it has gone.
        Assert.Equal((true, false), (Play.discoveriesDialog!.IsDisplaying, Play.dailyRewardDialog!.IsDisplaying));
        player.Wait(5);
        Assert.Equal((false, true), (Play.discoveriesDialog.IsDisplaying, Play.dailyRewardDialog.IsDisplaying));
    }

    /// <summary>One finger opens the settings while another starts the game.</summary>
    [Fact]
    public void Settings_that_open_while_the_game_starts_can_be_closed()
    {
        player.Start("Game");
        player.Wait(2);
        // Both buttons are held before either finger lifts, so the two clicks follow each other
        // with no time between them for the settings to block the start.
        player.Finger.Hold("homeScreen/gear");
        player.SecondFinger.Hold("homeScreen/playButton");
        player.Finger.Lift();
        player.SecondFinger.Lift();
        player.Wait(1.6);
        // The settings remain open across the switch to the play screen, and their close button
        // has to work there.
        Assert.Equal((ScreenType.Play, true), (GameManager.GetCurrentScreen(), GameManager.GetPopup(PopupType.Setting)!.IsActivate));
        player.Finger.Tap("setting/closeUiItem");
        Assert.False(GameManager.GetPopup(PopupType.Setting)!.IsActivate);
    }

    [Fact]
    public void Switching_areas_does_not_close_the_request_for_a_rating()
    {
        player.Start("Kitchen");
        player.Wait(0.2);
        GameData.World.Areas.ForEach(area => area.IsSetStarterHuman = true);
        GameManager.SwitchArea(AreaId.Garden, 0, showAds: false);
        player.Wait(3);
        GameManager.SwitchArea(AreaId.Kitchen, 0, showAds: false);
        player.Wait(2);
        // The popup must still be up after the curtain has opened on the kitchen, so the end of a
        // switch may not close popups other than its own.
        Assert.True(GameManager.GetPopup(PopupType.RateUs)!.IsActivate);
    }

    [Fact]
    public void The_game_needs_a_network_unless_it_was_bought()
    {
        // Fixes the answer of the network check, so the test does not depend on the machine's
        // connection.
        Reachability.FixedResult = false;
        player.Start("Boot");
        player.Wait(3);
        Assert.True(player.Get<Popup>("offline").IsActivate);
        // Without a network the game stops at its boot scene: the world does not exist yet, and
        // the popup found is the one in that scene.
        Assert.Null(player.Stage.Find("world"));

        Reachability.FixedResult = true;
        player.Finger.Tap("offline/again");
        player.Wait(2);
        Assert.Equal("Game", player.Stage.Scenes.Current);
        Reachability.FixedResult = false;
        player.Stage.Focus(true); // the player returns to the game
        // Regaining focus repeats the check, and this time the popup of the running game opens.
        Assert.True(GameManager.GetPopup(PopupType.Offline)!.IsActivate);
        GameData.Player.UnlockGame = true;
        // The network is still reported as missing, so it is the unlocked game alone that closes
        // the popup.
        Reachability.Check();
        Assert.False(GameManager.GetPopup(PopupType.Offline)!.IsActivate);
    }

    [Fact]
    public void Area_screen_and_time_of_day_cannot_change_while_the_curtain_is_closed()
    {
        player.Start("Kitchen");
        GameManager.SwitchArea(AreaId.Garden, 0, showAds: false);
        // Half a second in, the curtain is still closed, so the three requests that follow are
        // dropped rather than queued: when it has opened, garden, play screen and day are
        // unchanged.
        player.Wait(0.5);
        GameManager.SwitchArea(AreaId.Bathroom, 0, showAds: false);
        GameManager.SwitchScreen(ScreenType.Home, showAds: false);
        GameManager.SwitchTimeCycle(DayNightCycle.Night, playAnimate: false);
        player.Wait(0.6);
        Assert.Equal((AreaId.Garden, ScreenType.Play, false), (World.CurrentArea!.AreaId, GameManager.GetCurrentScreen(), World.IsNight));
    }

    [Fact]
    public void Switching_areas_closes_a_menu_that_is_half_open()
    {
        player.Start("Kitchen");
        player.Wait(0.2);
        player.Finger.Tap("openMenuButton");
        // The mode changes at once, but after 0.2 seconds the camera and buttons are still on
        // their way; the switch must bring them to their normal end state, not leave them in
        // between.
        player.Wait(0.2);
        Assert.Equal(UiMode.Menu, Play.UiMode);
        GameManager.SwitchArea(AreaId.Garden, 0, showAds: false);
        player.Wait(2);
        Assert.Equal((UiMode.Normal, 0), (Play.UiMode, player.Stage.Camera!.Position.Y));
        Assert.False(Play.closeMenuFsButton!.IsDisplaying || Play.homeButton!.IsDisplaying);
        Assert.True(Play.openMenuButton!.IsDisplaying);
    }

    [Fact]
    public void The_menu_moves_the_room_up_while_it_is_open()
    {
        player.Start("Garden");
        player.Wait(0.2);
        player.Finger.Tap("openMenuButton");
        player.Wait(1.2);
        // The camera goes down by 250, which makes the room appear higher and frees the lower part
        // of the view for the menu.
        Assert.Equal(-250, player.Stage.Camera!.Position.Y);
        Assert.True(Play.homeButton!.IsDisplaying && Play.closeMenuFsButton!.IsDisplaying && !Play.openMenuButton!.IsDisplaying);
        player.Finger.Tap("closeMenuButton");
        player.Wait(1.5);
        Assert.Equal(0, player.Stage.Camera!.Position.Y);
        Assert.True(Play.openMenuButton!.IsDisplaying && !Play.homeButton.IsDisplaying);
    }

    [Fact]
    public void A_resting_finger_lets_another_scroll()
    {
        player.Visit("Kitchen", 1500);
        float before = player.Stage.Camera!.Position.X;
        // This finger stays down on empty ground near the lower edge and never moves.
        player.Finger.Press((0, -345));
        player.Wait(1);
        // The second finger moves 100 to the left, so the camera moves 100 to the right; a resting
        // finger that counted too would hold it back or halve the distance.
        player.SecondFinger.Drag((300, -345), (200, -345), 1);
        Assert.Equal(100, player.Stage.Camera.Position.X - before, 1f);
    }

    [Fact]
    public void Beside_a_small_item_a_tap_presses_it_and_a_drag_scrolls()
    {
        player.Visit("Kitchen", 680);
        var area = player.Object("lightSwitch").Get<Collider>()!.Bounds;
        // A point 15 units to the right of the switch's collider, turned from world into view
        // coordinates, since fingers work in the view.
        var beside = player.Stage.Camera!.ToView(new(area.Max.X + 15, area.Center.Y));
        player.Finger.Tap(beside);
        player.Wait(0.5);
        Assert.Single(player.PlayedSounds, "switch");
        // The same starting point now begins a drag to the right. The camera has to move left from
        // 680, and the number of switch sounds must stay at one.
        player.Finger.Drag(beside, (300, 0));
        Assert.True(player.Stage.Camera.Position.X < 660);
        Assert.Single(player.PlayedSounds, "switch");
    }

    [Fact]
    public void Scrolling_starts_where_the_finger_was_pressed()
    {
        player.Visit("Kitchen", 1500);
        float before = player.Stage.Camera!.Position.X;
        var fingers = player.Stage.Fingers.Queue;
        fingers.Add(new(PointerPhase.Down, 1, new(200, -345)));
        fingers.Add(new(PointerPhase.Move, 1, new(100, -345)));
        // Press and first move are handled in one frame. The distance still counts from the press
        // at 200, so ending at 60 gives 140; counting from the first position seen after the press
        // would give 40.
        player.Frames(1);
        fingers.Add(new(PointerPhase.Move, 1, new(60, -345)));
        player.Frames(1);
        Assert.Equal(140, player.Stage.Camera.Position.X - before, 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_flick_of_few_frames_scrolls_its_whole_distance(int frames)
    {
        player.Visit("Kitchen", 1500);
        float before = player.Stage.Camera!.Position.X;
        PointerEvent[] flick =
        [
            new(PointerPhase.Down, PointerEvent.Mouse, new(200, -345)),
            new(PointerPhase.Move, PointerEvent.Mouse, new(60, -345)),
            new(PointerPhase.Up, PointerEvent.Mouse, new(-100, -345)),
        ];
        for (int i = 0; i < flick.Length; i++)
        {
            player.Stage.Fingers.Queue.Add(flick[i]);
            // With 1, all three events wait for the first frame of the final Wait; with 2, the
            // press gets a frame of its own and move and release share the next; with 3, each
            // event has its own frame.
            if (i < frames - 1)
            {
                player.Frames(1);
            }
        }
        player.Wait(0.2);
        // From 200 to -100 makes 300, including the last stretch, which arrives with the release.
        // The narrow tolerance also rules out any gliding on afterwards.
        Assert.Equal(300, player.Stage.Camera!.Position.X - before, 0.01f);
    }

    [Fact]
    public void Every_area_reacts_to_touch_and_scrolls_by_its_lower_edge()
    {
        player.Start("Kitchen");
        player.Wait(0.2);
        GameData.Player.UnlockGame = true;
        foreach (var area in Enum.GetValues<AreaId>())
        {
            GameManager.SwitchArea(area, 0, showAds: false);
            // Gives the curtain time to open; otherwise the next area in the loop would be refused
            // and the same one tested again.
            player.Wait(1.1);
            for (float x = 10; x < World.CurrentArea!.AreaLength; x += 20)
            {
                // Nothing may lie in front along the lower edge, checked every 20 units, or a
                // finger there would press it instead of scrolling. Area and x stand on both sides
                // so that a failure names the place.
                Assert.Equal((area, x, null), (area, x, TouchFinder.FrontMost(player.Stage, new(x, -345))?.Object.Name));
            }
            Assert.Equal((area, null), (area, World.CurrentArea.EnvironmentParent.FindAll<TouchItem>().Find(IgnoresTouch)?.Object.Name));
        }
    }

    [Fact]
    public void Leaving_an_area_ends_its_forced_music()
    {
        player.Start("Kitchen");
        player.Wait(0.2);
        GameManager.PlayMusic(World.CurrentArea!.nightMusic, force: true);
        // Forced music would go on sounding in the next area if the switch did not end it; hearing
        // the garden's own music proves that it did.
        GameManager.EnableForceMusic();
        GameManager.SwitchArea(AreaId.Garden, 0, showAds: false);
        player.Wait(1.1);
        Assert.Contains("garden", player.PlayedSounds);
    }

    /// <summary>
    /// Finds items that swallow a touch without effect: they are active and block what lies behind,
    /// yet neither pass the press on, nor have a handler, nor can be dragged.
    /// </summary>
    private static bool IgnoresTouch(TouchItem item) =>
        item.Object.IsActive && !item.letsThrough && item.alsoPress is null && !item.Pressed.HasHandlers && !item.Clicked.HasHandlers && item.Object.Get<DraggableObject>() is null;
}
