/*
 * Checks that watching a video pays its star reward once, whatever else is touched meanwhile. The
 * constructor opens the menu and then the star offer, waits for both, and notes the balance, so
 * each test starts with the dialog requested and compares against that balance plus the configured
 * reward. Tests pick the outcome of the video through GameManager.VideoAdResult before they tap.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Rewards for watching a video, which are paid only once.</summary>
public class OfferTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly VideoRewardDialog dialog;
    private readonly int before;

    public OfferTests()
    {
        player.Finger.Tap("openMenuButton");
        player.Wait(2);
        player.Finger.Tap("refillStarButton");
        player.Wait(0.5);
        dialog = GameManager.GetPlayScreen()!.videoRewardDialog!;
        // Read before a video starts, so that later checks measure just what the video paid.
        before = Stars;
    }

    private static int Stars => GameData.Player.Money[(int)Currency.Star];

    private static int Reward => GameConfig.VideoReward.Rewards[(int)VideoRewardType.StarReward].Value;

    private void TapRepeatedly(int taps)
    {
        for (int i = 0; i < taps; i++)
        {
            player.Finger.Tap("videoRewardDialog/videoUiItem");
        }
    }

    [Fact]
    public void Repeated_taps_earn_one_reward_and_start_the_cooldown()
    {
        // The first tap has to block the other 19, or the balance would grow by several rewards.
        TapRepeatedly(taps: 20);
        Assert.Equal(before + Reward, Stars);
        player.Wait(2);
        Assert.False(dialog.IsDisplaying);
        player.Finger.Tap("refillStarButton");
        player.Wait(1.5);
        // The dialog has to be opened again to read the countdown, which then shows between two
        // and three minutes left.
        Assert.StartsWith("02:", dialog.offer.videoCooldownText!.text);
        TapRepeatedly(taps: 5);
        Assert.Contains("refuse", player.PlayedSounds);
        Assert.Equal(before + Reward, Stars);
    }

    [Fact]
    public void A_skipped_video_pays_nothing_and_can_be_watched_again()
    {
        GameManager.VideoAdResult = VideoAdResult.Skipped;
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.Wait(2.5);
        Assert.Equal(before, Stars);
        // A skipped video starts no cooldown, so the same button works again without reopening the
        // dialog.
        GameManager.VideoAdResult = VideoAdResult.Watched;
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.Wait(2.5);
        Assert.Equal(before + Reward, Stars);
    }

    [Fact]
    public void A_dialog_closed_during_the_video_still_pays()
    {
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.HideAllDialogs(playAnimate: false);
        player.Wait(3);
        Assert.Equal(before + Reward, Stars);
        // The payment arrives although the dialog is gone, and its forced state must be released
        // as well.
        Assert.False(dialog.IsForced);
    }

    [Fact]
    public void A_finger_that_still_holds_the_home_button_cannot_leave_during_a_video()
    {
        dialog.Hide(playAnimate: false);
        player.Wait(1); // until the button reacts again
        // The press lands before the dialog opens and the lift comes after the video was tapped. A
        // button that acted on the lift alone would leave the play screen.
        player.SecondFinger.Press("homeButton");
        player.Finger.Tap("refillStarButton");
        player.Wait(0.5);
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.SecondFinger.Lift();
        player.Wait(3);
        Assert.Equal((before + Reward, ScreenType.Play), (Stars, GameManager.GetCurrentScreen()));
    }

    [Fact]
    public void The_video_button_is_enabled_once_a_video_is_available()
    {
        player.Wait(1);
        player.Finger.Tap((-560, 100)); // outside the dialog, which closes it
        player.Wait(1);
        Assert.False(dialog.IsDisplaying);
        GameManager.VideoAdResult = VideoAdResult.None;
        player.Finger.Tap("refillStarButton");
        player.Wait(0.5);
        Assert.False(dialog.offer.videoUiItem.Enabled);
        // The dialog stays open here, so it has to notice the new result by itself, within 1.1 s.
        GameManager.VideoAdResult = VideoAdResult.Watched;
        player.Wait(1.1);
        Assert.True(dialog.offer.videoUiItem.Enabled);
    }

    [Fact]
    public void An_offer_that_opens_while_the_menu_closes_can_be_closed()
    {
        player.Wait(1); // until the button reacts again
        // Held down while the menu is told to close, so the lift asks for the offer during the
        // closing.
        player.SecondFinger.Press("refillStarButton");
        player.Finger.Tap("closeMenuButton");
        player.SecondFinger.Lift();
        player.Wait(1);
        Assert.True(dialog.IsDisplaying);
        player.Finger.Tap("videoRewardDialog/closeUiItem");
        Assert.False(dialog.IsDisplaying);
    }

    [Fact]
    public void The_full_game_gives_rewards_for_free()
    {
        GameData.Player.UnlockGame = true;
        GameManager.TriggerEvent(GameEvent.UpdateIap);
        // The reward is there without any wait, since no video is played.
        player.Finger.Tap("videoRewardDialog/freeUiItem");
        Assert.Equal(before + Reward, Stars);
    }
}
