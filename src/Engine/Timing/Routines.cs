namespace Marigold.Engine;

/// <summary>A component's coroutine. It ends when the component's object is deactivated.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;

    // Already due, so that the part before the first wait runs at once.
    private double due = double.NegativeInfinity;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }
    internal Wait.Kind WaitsFor => steps.Current.For;

    public void Stop() => IsRunning = false;

    /// <summary>If the current wait is over, runs to the next wait or to the end.</summary>
    internal void Continue(double now)
    {
        try
        {
            if (IsDue(now))
            {
                IsRunning = steps.MoveNext() && IsRunning;
                due = now + steps.Current.Length;
            }
        }
        catch (Exception exception)
        {
            IsRunning = false;
            Log.Error(Owner, "routine", exception);
        }
    }

    private bool IsDue(double now) => WaitsFor switch
    {
        Wait.Kind.Frame => now > due,
        Wait.Kind.Seconds => now >= due - FrameClock.Tolerance,
        Wait.Kind.Until => steps.Current.Condition!(),
        _ => true,
    };
}

internal sealed class Routines
{
    private readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps, double now)
    {
        var routine = new Routine(owner, steps);

        // Added before it runs, so that its first part can already stop it.
        running.Add(routine);
        routine.Continue(now);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in running)
        {
            if (routine.Owner == owner)
            {
                routine.Stop();
            }
        }
    }

    /// <summary>Continues the routines that wait for this moment of the frame.</summary>
    public void ContinueAt(Wait.Kind moment, double now)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.IsRunning && IsCheckedAt(routine.WaitsFor, moment))
            {
                routine.Continue(now);
            }
        }
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    // Seconds and conditions are checked once a frame.
    private static bool IsCheckedAt(Wait.Kind waited, Wait.Kind moment) => moment switch
    {
        Wait.Kind.Frame => waited is Wait.Kind.Frame or Wait.Kind.Seconds or Wait.Kind.Until,
        _ => waited == moment,
    };
}
