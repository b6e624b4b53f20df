using System.Diagnostics;
using System.Globalization;

namespace Marigold.Bench;

/// <summary>Prints what was measured beside what we want.</summary>
internal static class Figure
{
    public static void Print(string name, double value, double most, string unit) =>
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{name,-58} {value,10:0.###} {unit,-3} under {most,6:0.###}  {(value < most ? "met" : "missed")}"));

    /// <summary>The milliseconds that something takes the first time, everything it needs included.</summary>
    public static double Once(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The median of the milliseconds that this thread works for something once it is warm.</summary>
    public static double Usually(Action action, int times = 31)
    {
        double[] measured = Enumerable.Range(0, times).Select(_ => Work(action)).Order().ToArray();
        return measured[times / 2];
    }

    private static double Work(Action action)
    {
        double start = ThreadClock.Milliseconds;
        action();
        return ThreadClock.Milliseconds - start;
    }

    /// <summary>The bytes that something allocates each time, on the average.</summary>
    public static double Allocated(Action action, int times = 300)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < times; i++)
        {
            action();
        }
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times;
    }
}
