/*
 * Plays the SkyLand area with simulated finger taps and checks when its unlock dialog and the
 * room's zone dialog appear, answer and close. The constructor makes the area locked and refreshes
 * the play screen, so a test begins with the area's dialog in place. The tests then change shared
 * static state in GameManager and GameData, such as the video result, the stored times or the
 * purchase flag, and let game time pass before they look at the outcome. A change to that data
 * needs a refresh or an event before the dialogs are expected to reflect it.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Locked areas, and locked zones of a room.</summary>
public class LockedAreaTests
{
    private readonly Player player = new(GameStage.Open());

    public LockedAreaTests()
    {
        player.Start("SkyLand");
        player.Wait(0.2);
        // LockTime is the moment until which the area stays open, so the default value lies in the
        // past and means locked. It has to be set before the refresh, which decides from it
        // whether the dialog shows.
        GameData.World.Areas[(int)AreaId.SkyLand].LockTime = default;
        Screen.RefreshUnlockAreaDialog();
        player.Frames(1);
    }

    private static PlayScreen Screen => GameManager.GetPlayScreen()!;

    private static UnlockAreaDialog AreaDialog => Screen.unlockAreaDialog!;

    [Theory]
    [InlineData(VideoAdResult.Watched, true)]
    [InlineData(VideoAdResult.Skipped, false)]
    [InlineData(VideoAdResult.None, false)]
    public void A_video_opens_an_area_for_30_minutes(VideoAdResult ad, bool opens)
    {
        GameManager.VideoAdResult = ad;
        Screen.RefreshUnlockAreaDialog();
        player.Finger.Tap("unlockAreaDialog/videoUiItem");
        player.Wait(1);
        // One second after the tap the result has not been applied yet, so the area is locked in
        // all three cases.
        Assert.True(World.CurrentArea!.IsLocked());
        player.Wait(2.5);
        Assert.Equal((!opens, !opens), (World.CurrentArea.IsLocked(), AreaDialog.IsDisplaying));
        if (opens)
        {
            var left = GameData.World.Areas[(int)AreaId.SkyLand].LockTime - GameData.Clock.Now;
            // The 30 minutes are already running when this is read, so slightly less than 30
            // remain.
            Assert.InRange(left.TotalMinutes, 29, 30);
        }
    }

    [Fact]
    public void A_video_can_open_an_area_after_the_computers_clock_was_set_back()
    {
        for (int i = 0; i < GameData.Times.Count; i++)
        {
            // Times one hour ahead of the clock are what remains after the clock is set back by an
            // hour.
            GameData.Times[i] = GameData.Clock.Now.AddHours(1);
        }
        Screen.RefreshUnlockAreaDialog();
        Assert.True(AreaDialog.offer.videoUiItem.Enabled);
    }

    [Fact]
    public void The_unlock_dialog_offers_an_exit_and_closes_after_a_purchase()
    {
        player.Finger.Tap("unlockAreaDialog/exitUiItem");
        player.Wait(2);
        Assert.Equal((AreaId.TopDeck, false), (World.CurrentArea!.AreaId, AreaDialog.IsDisplaying));
        GameManager.SwitchArea(AreaId.SkyLand, 0, showAds: false);
        player.Wait(2);
        Assert.True(AreaDialog.IsDisplaying);
        // A skipped video opens nothing, so only the purchase can close the dialog below.
        GameManager.VideoAdResult = VideoAdResult.Skipped;
        player.Finger.Tap("unlockAreaDialog/videoUiItem"); // the store may answer during a video
        GameData.Player.UnlockGame = true;
        GameManager.TriggerEvent(GameEvent.UpdateIap);
        player.Wait(2.5);
        Assert.False(AreaDialog.IsDisplaying);
        Assert.Contains("fanfare", player.PlayedSounds);
    }

    [Theory]
    [InlineData("videoUiItem", true)]
    [InlineData("closeUiItem", false)]
    public void A_zone_dialog_reports_its_result(string button, bool opens)
    {
        // The constructor left the area's dialog open, and it has to go before the zone dialog is
        // shown.
        AreaDialog.Hide(playAnimate: false);
        var answers = new List<bool>();
        Screen.unlockZoneDialog!.OnComplete.Add(answers.Add);
        Screen.unlockZoneDialog.Show(playAnimate: true);
        player.Wait(0.4);
        player.Finger.Tap($"unlockZoneDialog/{button}");
        player.Wait(2.5);
        // Reading answers[0] also fails the test if the dialog closed without reporting anything.
        Assert.Equal((opens, false), (answers[0], Screen.unlockZoneDialog.IsDisplaying));
    }

    [Fact]
    public void A_tap_next_to_a_dialog_closes_it_unless_it_has_just_opened()
    {
        GameData.World.Areas[(int)AreaId.SkyLand].LockTime = GameData.Clock.Now.AddHours(1); // otherwise the area's own dialog replaces this one
        Screen.RefreshUnlockAreaDialog();
        var dialog = Screen.unlockZoneDialog!;
        dialog.Show(playAnimate: true);
        player.Finger.Tap((-520, -240)); // while the dialog slides in
        Assert.True(dialog.IsDisplaying);
        // After this wait the same tap, at the same point, has to close the dialog.
        player.Wait(0.4);
        player.Finger.Tap((-520, -240));
        Assert.False(dialog.IsDisplaying);
    }
}
