using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Money for a film: whatever a child taps, it is paid once.</summary>
public sealed class OfferTests : IDisposable
{
    private readonly Player player = EmptyRoom.Open();
    private readonly VideoRewardDialog dialog;
    private readonly int before;

    public OfferTests()
    {
        GameManager.FilmResult = FilmResult.Watched;
        player.Finger.Tap("openMenuButton");
        player.Wait(2);
        player.Finger.Tap("refillStarButton");
        player.Wait(0.5);
        dialog = GameManager.GetPlayScreen()!.videoRewardDialog!;
        before = Stars;
    }

    private static int Stars => GameData.Player.Money[(int)Currency.Star];

    private static int Reward => GameConfig.VideoReward.Rewards[(int)VideoRewardType.StarReward].Value;

    public void Dispose() => GameManager.FilmResult = GameConfig.Ads.FilmResult;

    private void Drum(int taps)
    {
        for (int i = 0; i < taps; i++)
        {
            player.Finger.Tap("videoRewardDialog/videoUiItem");
        }
    }

    [Fact]
    public void It_is_paid_once_however_often_it_is_tapped_and_then_rests()
    {
        Drum(taps: 20);
        Assert.Equal(before + Reward, Stars);
        player.Wait(2);
        Assert.False(dialog.IsDisplaying);
        player.Finger.Tap("refillStarButton");
        player.Wait(1.5);
        Assert.StartsWith("02:", dialog.offer.videoCooldownText!.text);
        Drum(taps: 5);
        Assert.Contains("refuse", player.Heard);
        Assert.Equal(before + Reward, Stars);
    }

    [Fact]
    public void A_film_that_was_not_watched_pays_nothing_and_can_be_watched_again()
    {
        GameManager.FilmResult = FilmResult.Skipped;
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.Wait(2.5);
        Assert.Equal(before, Stars);
        GameManager.FilmResult = FilmResult.Watched;
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.Wait(2.5);
        Assert.Equal(before + Reward, Stars);
    }

    [Fact]
    public void A_dialog_that_goes_during_the_film_still_pays()
    {
        player.Finger.Tap("videoRewardDialog/videoUiItem");
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.HideAllDialogs(playAnimate: false);
        player.Wait(3);
        Assert.Equal(before + Reward, Stars);
        Assert.False(dialog.IsForced);
    }

    [Fact]
    public void The_button_wakes_as_soon_as_there_is_a_film()
    {
        player.Wait(1);
        player.Finger.Tap((-560, 100)); // beside it
        player.Wait(1);
        Assert.False(dialog.IsDisplaying);
        GameManager.FilmResult = FilmResult.None;
        player.Finger.Tap("refillStarButton");
        player.Wait(0.5);
        Assert.False(dialog.offer.videoUiItem.Enabled);
        GameManager.FilmResult = FilmResult.Watched;
        player.Wait(1.1);
        Assert.True(dialog.offer.videoUiItem.Enabled);
    }

    [Fact]
    public void Nothing_is_offered_while_the_menu_leaves()
    {
        player.Wait(1); // until the button has rested
        player.SecondFinger.Press("refillStarButton");
        player.Finger.Tap("closeMenuButton");
        player.SecondFinger.Lift();
        player.Wait(1);
        Assert.False(dialog.IsDisplaying);
    }

    [Fact]
    public void Who_owns_the_whole_game_needs_no_film()
    {
        GameData.Player.UnlockGame = true;
        GameManager.TriggerEvent(GameEvent.UpdateIap);
        player.Finger.Tap("videoRewardDialog/freeUiItem");
        Assert.Equal(before + Reward, Stars);
    }
}
