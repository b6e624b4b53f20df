using System.Diagnostics;
using Marigold.Driver;

namespace Marigold.Endurance;

/// <summary>Plays the whole game for hours, and prints errors and the memory in use.</summary>
internal static class LongRun
{
    public static int Play(int hours, int seed)
    {
        int faults = 0;
        var watch = Stopwatch.StartNew();
        var output = Console.Out;
        Console.SetOut(TextWriter.Null); // hides the game's own log
        Console.SetError(TextWriter.Null);
        var game = new LongPlay(seed, withQuests: seed % 2 == 0);
        game.Fault.Add(fault =>
        {
            faults++;
            output.WriteLine(fault);
        });
        for (int hour = 1; hour <= hours; hour++)
        {
            game.Play(TimeSpan.FromHours(1));
            long memory = GC.GetTotalMemory(forceFullCollection: true);
            output.WriteLine($"hour {hour}: {memory / 1e6:0} MB, {watch.Elapsed.TotalSeconds:0} s");
        }
        return Math.Min(faults, 1);
    }
}
