/*
 * Changes the money in a running game and reads the preferences behind it to see when it is saved.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

public class AutoSaveTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_game_is_saved_on_pause_and_on_quit(bool isPutAway)
    {
        // The store starts empty, so 777 can only get there by saving.
        var store = new Preferences();
        var player = new Player(GameStage.Open(), store);
        player.Start("Kitchen");
        GameData.Player.Money[0] = 777;

        if (isPutAway)
        {
            player.Stage.Pause(true);
        }
        else
        {
            player.Stage.Quit();
        }

        Assert.Equal(777, store.Get("VOXA_Player_Money_0", 0));
    }

    [Fact]
    public void Rewards_are_saved_at_once_and_the_rest_every_minute()
    {
        var store = new Preferences();
        var player = new Player(GameStage.Open(), store);
        player.Start("Kitchen");
        int before = GameData.Player.Money[0];
        MoneyPanel.GiveMoney(Currency.Star, 5, default);
        player.Frames(1);
        Assert.Equal(before + 5, Saved());

        // Set directly, the money isn't saved at once as a reward is. After 59 seconds the store
        // still has the old amount, after 61 the new one.
        GameData.Player.Money[0] = 777;
        player.Wait(59);
        Assert.Equal(before + 5, Saved());
        player.Wait(2);
        Assert.Equal(777, Saved());

        int Saved() => store.Get("VOXA_Player_Money_0", 0);
    }
}
