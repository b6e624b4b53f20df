namespace Marigold.Engine;

/// <summary>An operation of a component that goes on over several frames. It ends when its object is deactivated.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;

    // The first part runs at once.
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

    /// <summary>Runs to the next wait, or to the end, if what it waited for has come.</summary>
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
        catch (Exception fault)
        {
            IsRunning = false;
            Log.Error(Owner, "routine", fault);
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

        // First, so that it can be stopped by what it does at once.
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

    /// <summary>Goes on with those that waited for this moment.</summary>
    public void Reach(Wait.Kind moment, double now)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.IsRunning && Meets(routine.WaitsFor, moment))
            {
                routine.Continue(now);
            }
        }
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    // Seconds and conditions are looked at once a frame.
    private static bool Meets(Wait.Kind waited, Wait.Kind moment) => moment switch
    {
        Wait.Kind.Frame => waited is Wait.Kind.Frame or Wait.Kind.Seconds or Wait.Kind.Until,
        _ => waited == moment,
    };
}
