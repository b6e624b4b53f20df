using System.Diagnostics;
using System.Globalization;

namespace Marigold.Bench;

/// <summary>Measures the performance of actions, and prints the results next to their limits.</summary>
internal static class Figure
{
    public static void Print(string name, double value, double limit, string unit) =>
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{name,-58} {value,10:0.###} {unit,-3} under {limit,6:0.###}  {(value < limit ? "met" : "missed")}"));

    /// <summary>The milliseconds until an action is finished, including all waiting.</summary>
    public static double Elapsed(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The median processor time of an action on this thread, in milliseconds.</summary>
    public static double MedianTime(Action action, int times = 31)
    {
        double[] measured = Enumerable.Range(0, times).Select(_ => MeasureOnce(action)).Order().ToArray();
        return measured[times / 2];
    }

    private static double MeasureOnce(Action action)
    {
        double start = ThreadClock.Milliseconds;
        action();
        return ThreadClock.Milliseconds - start;
    }

    /// <summary>
    /// The bytes that an action allocates on average in a typical second of the game, which has 30 frames. An item that is created now and
    /// then doesn't count.
    /// </summary>
    public static double Allocated(Action action, int seconds = 61)
    {
        double[] measured = Enumerable.Range(0, seconds).Select(_ => AllocatedInSecond(action)).Order().ToArray();
        return measured[seconds / 2];
    }

    private static double AllocatedInSecond(Action action)
    {
        const int Frames = 30;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            action();
        }
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
    }
}
