/*
 * Plays scenes with random touches and checks that LostAndFound reports no faults afterwards, and
 * that repeating a run gives the same picture. Both tests use PlayRandomly, which opens a new
 * stage for each run and lets go of everything at the end.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

public class RandomTouchTests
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
    public void Random_touches_leave_everything_in_reach_and_at_rest(string scene)
    {
        var player = PlayRandomly(scene, seconds: 90);
        // Gives whatever was let go last time to come to rest before the check.
        player.Wait(5);

        Assert.Empty(LostAndFound.FindFaults());
    }

    [Fact]
    public void The_same_touches_give_exactly_the_same_picture()
    {
        // Copied into an array, so that the second run can't alter what it is compared with.
        var first = PlayRandomly("Kitchen", seconds: 30).Picture.Vertices.ToArray();
        var second = PlayRandomly("Kitchen", seconds: 30).Picture.Vertices.ToArray();
        Assert.Equal(first, second);
    }

    private static Player PlayRandomly(string scene, double seconds)
    {
        var player = new Player(GameStage.Open());
        player.Start(scene);
        var child = new RandomFingers(player);
        child.Play(seconds);
        child.LetGo();
        return player;
    }
}
