using Marigold.Driver;

namespace Marigold.Tests;

/// <summary>Plays the whole game at random for a few minutes. tools/Endurance does so for days.</summary>
public class LongPlayTests
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Random_play_of_the_whole_game_finds_no_fault(int seed, bool withQuests)
    {
        var faults = new List<string>();
        var game = new LongPlay(seed, withQuests);
        game.Fault.Add(faults.Add);
        game.Play(TimeSpan.FromMinutes(6));
        game.Reopen();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
