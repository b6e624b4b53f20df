using System.Runtime.InteropServices;

namespace Marigold.Game;

/// <summary>The local time. Changes to the computer's clock have no effect on it while the game is running.</summary>
public sealed class TrustedClock(DateTime start, Func<TimeSpan> running)
{
    /// <summary>The time at which <c>running</c> was 0. It is kept in UTC, so that daylight saving can begin or end during the game.</summary>
    private readonly DateTime origin = start.ToUniversalTime() - running();

    public TrustedClock() : this(DateTime.Now, SinceBoot)
    {
    }

    public DateTime Now => (origin + running()).ToLocalTime();

    /// <summary>The next midnight. Its kind is unspecified, so it means midnight in whatever time zone the player is by then.</summary>
    public DateTime NextDay => DateTime.SpecifyKind(Now.Date.AddDays(1), DateTimeKind.Unspecified);

    /// <summary>Time since the computer was started, including sleep, during which the usual counters stop.</summary>
    private static TimeSpan SinceBoot()
    {
        const int LinuxBootTime = 7;
        const int MacMonotonicRaw = 4;
        if (OperatingSystem.IsLinux() || OperatingSystem.IsMacOS())
        {
            clock_gettime(OperatingSystem.IsLinux() ? LinuxBootTime : MacMonotonicRaw, out var passed);
            return TimeSpan.FromSeconds((long)passed.Seconds) + TimeSpan.FromTicks(passed.Nanoseconds / 100);
        }
        return TimeSpan.FromMilliseconds(Environment.TickCount64);
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Instant passed);

    private struct Instant
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
