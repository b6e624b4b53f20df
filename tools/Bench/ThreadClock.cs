using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Marigold.Bench;

/// <summary>The processor time of the current thread. On systems other than Linux it is the time that has passed.</summary>
internal static unsafe partial class ThreadClock
{
    private const int ThreadTime = 3;

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux())
            {
                return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            }
            long* time = stackalloc long[2];
            _ = GetTime(ThreadTime, time);
            return time[0] * 1e3 + time[1] / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, long* secondsAndNanoseconds);
}
