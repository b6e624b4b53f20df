/*
 * Plays a long game hour by hour and reports the memory and the real time after each. An even seed
 * includes the lessons. Faults are printed as they occur, and the result is 1 if there were any,
 * otherwise 0.
 */
using System.Diagnostics;
using Marigold.Driver;

namespace Marigold.Endurance;

internal static class Hours
{
    public static int Play(int hours, int seed)
    {
        int faults = 0;
        var watch = Stopwatch.StartNew();
        // Kept before the console is silenced, as the reports below still need it.
        var said = Console.Out;
        Console.SetOut(TextWriter.Null); // the game tells much
        Console.SetError(TextWriter.Null);
        var game = new LongPlay(seed, withLessons: seed % 2 == 0);
        game.Fault.Add(fault =>
        {
            faults++;
            said.WriteLine(fault);
        });
        for (int hour = 1; hour <= hours; hour++)
        {
            game.Play(TimeSpan.FromHours(1));
            // Collects first, so that the number shows what is still held and not garbage.
            long memory = GC.GetTotalMemory(forceFullCollection: true);
            said.WriteLine($"hour {hour}: {memory / 1e6:0} MB, {watch.Elapsed.TotalSeconds:0} s");
        }
        return Math.Min(faults, 1);
    }
}
