/*
 * Checks that both pausing and quitting write the player's money to the Preferences, which the
 * test creates itself so that it can read them once the game has been left.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

public class LeaveTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_leaves_the_game_finds_it_saved(bool isPutAway)
    {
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
}
