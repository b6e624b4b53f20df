using Marigold.Desktop;

namespace Marigold.Tests;

public class SingleInstanceTests
{
    [Fact]
    public void The_game_runs_even_if_it_cannot_answer_a_second_start()
    {
        string? folder = Environment.GetEnvironmentVariable("TMPDIR");
        Environment.SetEnvironmentVariable("TMPDIR", "/missing"); // where the socket would be; Windows needs no folder for it
        try
        {
            var instance = new SingleInstance("game.save");
            instance.Answer(() => true);
            Assert.Equal(OperatingSystem.IsWindows(), instance.ShowRunningGame());
        }
        finally
        {
            Environment.SetEnvironmentVariable("TMPDIR", folder);
        }
    }
}
