/*
 * Drives the daily and surprise reward dialogs with taps in an empty room and compares the money
 * gained with what the dialog or the test row promises. Each test notes the total first, opens a
 * dialog, and looks at the difference once the animations have had time to end. Reward buttons are
 * tapped six times, so a second payment would make the difference too large.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Daily and surprise rewards, which pay what they show, and only once.</summary>
public class PresentTests
{
    /// <summary>
    /// xUnit creates the class anew for each case, so each one gets its own room. The properties
    /// below read game state that this call sets up.
    /// </summary>
    private readonly Player player = EmptyRoom.Open();

    private static PlayScreen Screen => GameManager.GetPlayScreen()!;

    /// <summary>
    /// Adds up all kinds of money, so a test needn't know which kind a reward pays.
    /// </summary>
    private static int Total => GameData.Player.Money.Sum();

    private static DateTime Due
    {
        get => GameData.Times[(int)GameConfig.DailyReward.TimeKey];
        set => GameData.Times[(int)GameConfig.DailyReward.TimeKey] = value;
    }

    [Theory]
    [InlineData(0, 2, "claimUiItem", 20, 3)]
    [InlineData(0, 2, "videoUiItem", 40, 3)]
    [InlineData(0, 6, "claimUiItem", 3, 0)]
    [InlineData(-1, 2, "claimUiItem", 10, 1)]
    [InlineData(1, 2, "claimUiItem", 0, 2)]
    [InlineData(0, -5, "claimUiItem", 10, 1)] // from a damaged save
    public void Each_day_has_its_reward_and_a_missed_day_resets_them(int dueInDays, int combo, string button, int paid, int next)
    {
        // Counts from midnight today: 0 is due now, -1 was missed yesterday, 1 comes tomorrow.
        // With a combo of 2 these pay 20, 10 and 0 and leave the combo at 3, 1 and 2. A combo of 6
        // pays 3 and wraps to 0.
        Due = GameData.Clock.Now.Date.AddDays(dueInDays);
        GameData.Player.DailyRewardCombo = combo;
        int before = Total;
        Screen.dailyRewardDialog!.Show(playAnimate: true);
        player.Wait(0.4);
        for (int i = 0; i < 6; i++)
        {
            player.Finger.Tap($"dailyRewardDialog/{button}");
        }
        player.Wait(2.3);
        Assert.Equal((paid, next), (Total - before, GameData.Player.DailyRewardCombo));
        Assert.Equal(GameData.Player.Money.Select(money => $"{money}"), Screen.moneyPanels.Select(panel => panel!.moneyText.text));
        Assert.DoesNotContain("coin", player.PlayedSounds); // it is counted at once, without flying there
        // Holds for the row that pays nothing, too, as its date was already tomorrow.
        Assert.Equal(GameData.Clock.NextDay, Due);
    }

    [Theory]
    [InlineData("claimUiItem", 1)]
    [InlineData("videoUiItem", 2)]
    public void A_surprise_reward_pays_the_amount_that_it_shows(string button, int times)
    {
        var dialog = Screen.surpriseRewardDialog!;
        int before = Total;
        dialog.InitSurpriseReward();
        dialog.Show(playAnimate: true);
        player.Wait(0.4);
        player.Finger.Tap("openMenuButton");
        Assert.Equal(UiMode.Normal, Screen.UiMode); // the menu stays closed while a reward is shown
        var gift = player.Object("surpriseRewardDialog/giftUiItem").Position;
        player.Finger.Tap(gift);
        player.Finger.Tap(gift);
        Assert.False(dialog.IsForced); // a double tap only opens the gift
        // The amount is read from the opened gift, as it isn't fixed; the video button pays it
        // twice.
        int value = int.Parse(dialog.offer.normalRewardText.text);
        for (int i = 0; i < 6; i++)
        {
            player.Finger.Tap($"surpriseRewardDialog/{button}");
        }
        // The characters around the number keep it from matching part of a longer one: for 5 taken
        // twice the text must contain ">10 ", which 110 would not satisfy.
        player.Until(() => dialog.rewardText.text.Contains($">{value * times} "), atMost: 3);
        player.Wait(3.5);
        Assert.Equal((value * times, false), (Total - before, dialog.IsDisplaying));
    }

    [Fact]
    public void The_counter_includes_a_surprise_reward_that_disappears_before_it_is_taken()
    {
        int before = Total;
        Screen.surpriseRewardDialog!.InitSurpriseReward();
        Screen.surpriseRewardDialog.Show(playAnimate: true);
        player.Wait(0.4);
        // No button was tapped, yet the money must be credited and the panels must already show
        // it.
        Screen.HideAllDialogs(playAnimate: false); // as when the area changes or its time runs out
        Assert.InRange(Total, before + 1, before + 15);
        Assert.Equal(GameData.Player.Money.Select(money => $"{money}"), Screen.moneyPanels.Select(panel => panel!.moneyText.text));
    }
}
