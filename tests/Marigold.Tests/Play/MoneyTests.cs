/*
 * Checks how a star counter follows the balance while money flies in. The constructor sets the
 * balance to 10 and raises UpdateMoney, so the counter starts at "10". Earn then credits stars
 * through GiveMoney, and the tests advance time with player.Wait and compare the balance, the text
 * and the panel position.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The counter of earned money.</summary>
public class MoneyTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly MoneyPanel panel;

    public MoneyTests()
    {
        GameData.Player.Money[(int)Currency.Star] = 10;
        GameManager.TriggerEvent(GameEvent.UpdateMoney);
        panel = player.Get<MoneyPanel>("starPanel");
    }

    private string Shown => panel.moneyText.text;

    private void Earn(int stars) => MoneyPanel.GiveMoney(Currency.Star, stars, player.Stage.Camera!.Position);

    [Fact]
    public void Money_is_credited_at_once_and_counted_when_it_arrives()
    {
        Assert.False(panel.IsDisplaying);
        Earn(5);
        player.Wait(0.2);
        Assert.NotNull(player.Stage.Find("FlyingMoney"));
        Earn(3);
        Assert.Equal((18, "10"), (GameData.Player.Money[(int)Currency.Star], Shown));
        // The first flight is now 1.05 s old and has landed (10 + 5); the second is 0.85 s old and
        // still in the air, so its 3 are missing.
        player.Wait(0.85);
        Assert.Equal("15", Shown);
        player.Wait(0.2);
        Assert.Equal("18", Shown);
        player.Wait(0.85);
        Assert.True(panel.IsDisplaying);
        player.Wait(0.2);
        Assert.False(panel.IsDisplaying);
        Assert.Equal(2, player.PlayedSounds.Count(sound => sound == "coin"));
        Assert.Null(player.Stage.Find("FlyingMoney"));
    }

    [Fact]
    public void Other_counters_wait_for_their_own_money()
    {
        var hearts = player.Get<MoneyPanel>("heartPanel").moneyText;
        string before = hearts.text;
        Earn(5);
        player.Wait(1.5);
        // The earlier stars have landed, and these hearts are still flying at 0.9 s. Neither may
        // change the heart text yet.
        MoneyPanel.GiveMoney(Currency.Heart, 3, default);
        player.Wait(0.9);
        Assert.Equal(before, hearts.text);
    }

    [Fact]
    public void Spending_while_money_flies_in_keeps_the_counter_right()
    {
        Earn(5);
        player.Wait(0.5);
        GameData.Player.Money[(int)Currency.Star] -= 8;
        GameManager.TriggerEvent(GameEvent.UpdateMoney);
        // 10 + 5 - 8 = 7: the update shows the whole balance, including the 5 still flying. Their
        // landing must not add them again and show 12.
        Assert.Equal("7", Shown);
        player.Wait(0.6);
        Assert.Equal("7", Shown);
        player.Wait(1.4);
        Assert.Equal("7", Shown);
    }

    [Fact]
    public void Money_that_arrives_after_the_menu_has_closed_is_counted()
    {
        var play = GameManager.GetPlayScreen()!;
        play.SwitchUiMode(UiMode.Menu, playAnimate: true);
        player.Wait(2);
        Earn(5);
        play.SwitchUiMode(UiMode.Normal, playAnimate: true);
        player.Wait(1.1);
        Assert.Equal((panel.HidePosition, "15"), (panel.LocalPosition, Shown));
        player.Wait(1.5);
        Assert.Equal(panel.HidePosition, panel.LocalPosition);
    }
}
