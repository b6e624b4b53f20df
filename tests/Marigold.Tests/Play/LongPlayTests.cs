using Marigold.Driver;

namespace Marigold.Tests;

/// <summary>Some minutes of the whole game in rude hands; tools/Endurance plays on for days.</summary>
public class LongPlayTests
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Nobody_and_nothing_is_lost_in_the_whole_game(int seed, bool withLessons)
    {
        var faults = new List<string>();
        var game = new LongPlay(seed, withLessons);
        game.Fault.Add(faults.Add);
        game.Play(TimeSpan.FromMinutes(6));
        game.Reopen();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
