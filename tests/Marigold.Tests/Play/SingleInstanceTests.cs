using Marigold.Desktop;

namespace Marigold.Tests;

public class SingleInstanceTests
{
    /// <summary>Where the pipe can't be created, the game runs all the same. On Windows, it isn't in a folder.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("/missing/", false)]
    public void The_game_answers_a_second_start_if_it_can(string folder, bool canAnswer)
    {
        var instance = new SingleInstance($"{folder}Marigold-test-{Environment.ProcessId}");
        instance.Answer(() => true);
        bool isAnswered = instance.ShowRunningGame() || instance.ShowRunningGame(); // on a busy machine, the first one may be too early
        Assert.Equal(canAnswer || OperatingSystem.IsWindows(), isAnswered);
    }
}
