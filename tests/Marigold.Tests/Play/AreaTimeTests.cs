/*
 * Unlocks the current area for a given time and follows the countdown panel until the area locks
 * again. OpenFor sets the deadline and then triggers the event, after which each test lets time
 * pass or moves the deadline.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The countdown of an area that a video has unlocked for a while.</summary>
public class AreaTimeTests
{
    private readonly Player player = EmptyRoom.Open();

    private AreaTimeCounterPanel Panel => player.Get<AreaTimeCounterPanel>("areaTimeCounterPanel");

    /// <summary>
    /// The deadline is stored before the event, so that listeners already find it.
    /// </summary>
    private static void OpenFor(TimeSpan time)
    {
        World.CurrentArea!.lockArea = true;
        GameData.World.Areas[(int)World.CurrentArea.AreaId].LockTime = GameData.Clock.Now + time;
        GameManager.TriggerEvent(GameEvent.UnlockArea);
    }

    [Theory]
    [InlineData("1:05:09", "1:05:09")]
    [InlineData("0:04:07", "04:07")]
    [InlineData("1.01:00:00", "1:00:00")]
    public void The_panel_shows_the_time_left(string left, string shown)
    {
        // The extra 0.9 seconds keep the frame that follows from taking a second off: 1:05:09.9
        // still shows as 1:05:09. Of a day and an hour only the hour is shown.
        OpenFor(TimeSpan.Parse(left) + TimeSpan.FromSeconds(0.9));
        player.Frames(1);
        Assert.True(Panel.timeCounterObject.IsActive);
        Assert.Equal(shown, Panel.timeCounterText.text);
    }

    [Fact]
    public void When_time_is_up_the_panel_hides_the_menu_closes_and_the_area_locks()
    {
        int heard = 0;
        GameManager.StartListening(GameEvent.LockArea, () => heard++);
        OpenFor(TimeSpan.FromHours(1));
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.SwitchUiMode(UiMode.Menu, playAnimate: true);
        // Moves the deadline to the present instead of waiting an hour.
        GameData.World.Areas[(int)World.CurrentArea!.AreaId].LockTime = GameData.Clock.Now;
        player.Wait(3);
        // The event must come once, not again in each later frame.
        Assert.Equal(1, heard);
        Assert.False(Panel.timeCounterObject.IsActiveSelf);
        Assert.Equal(UiMode.Normal, GameManager.GetPlayScreen()!.UiMode);
    }

    [Fact]
    public void When_time_is_up_a_carried_item_can_still_be_dropped()
    {
        var apple = player.Put<Item>("Apple", 960, -300);
        OpenFor(TimeSpan.FromSeconds(1.5));
        player.Finger.Hold("Apple");
        player.Finger.MoveTo((0, 100));
        player.Wait(2);
        // Time was up after 1.5 seconds, but the finger still has the apple.
        Assert.True(apple.IsTouching);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal((DraggableMode.Normal, true), (apple.DraggableMode, apple.IsNoGravity));
    }
}
