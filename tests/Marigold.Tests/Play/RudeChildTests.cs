/*
 * Plays scenes through Fumble, which opens a stage, lets a RudeChild loose on it, makes the child
 * let go and hands back the player, whose world is then checked.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>After a minute and a half of fumbling everything has to be in reach and at rest.</summary>
public class RudeChildTests
{
    [Theory]
    [InlineData("Kitchen")]
    [InlineData("Garden")]
    [InlineData("FrontPalace")]
    [InlineData("RoyalHall")]
    [InlineData("PuzzleHall")]
    [InlineData("DuchessBedroom")]
    [InlineData("Bathroom")]
    [InlineData("TopDeck")]
    [InlineData("SkyLand")]
    public void Nothing_is_lost_broken_or_stuck(string scene)
    {
        var player = Fumble(scene, seconds: 90);
        // What the child released last may still be falling, so it gets five seconds to settle
        // before LostAndFound looks.
        player.Wait(5);

        Assert.Empty(LostAndFound.Amiss());
    }

    [Fact]
    public void The_same_fingers_give_the_same_play_to_the_last_bit()
    {
        // ToArray keeps the vertices of the first run, which the second run, on its own stage, has
        // to match exactly.
        var first = Fumble("Kitchen", seconds: 30).Picture.Vertices.ToArray();
        var second = Fumble("Kitchen", seconds: 30).Picture.Vertices.ToArray();
        Assert.Equal(first, second);
    }

    private static Player Fumble(string scene, double seconds)
    {
        var player = new Player(GameStage.Open());
        player.Start(scene);
        var child = new RudeChild(player);
        child.Play(seconds);
        child.LetGo();
        return player;
    }
}
