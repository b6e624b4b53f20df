using System.Runtime.InteropServices;

namespace Marigold.Game;

/// <summary>
/// The local time at the start of the game, counted on from there. Whoever changes the computer's clock
/// during play doesn't get tomorrow's present today.
/// </summary>
public sealed class TrustedClock(DateTime start, Func<TimeSpan> running)
{
    private readonly TimeSpan before = running();

    public TrustedClock() : this(DateTime.Now, SinceBoot)
    {
    }

    public DateTime Now => start + (running() - before);

    /// <summary>Midnight: from then on there are new presents. Its kind is unspecified, so that it is midnight wherever the player is by then.</summary>
    public DateTime NextDay => DateTime.SpecifyKind(Now.Date.AddDays(1), DateTimeKind.Unspecified);

    /// <summary>
    /// How long the computer is on, its sleep included: the usual counters stand still under a closed lid,
    /// and next morning the palace would still be in last evening.
    /// </summary>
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
