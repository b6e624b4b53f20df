/*
 * Keeps the calls in a list and runs the due ones when Advance is given the current time. Cancel
 * and a finished single call only clear an entry's Operation; Advance removes such entries after
 * its loop, so indices stay valid while operations add or cancel calls.
 */
namespace Marigold.Engine;

/// <summary>
/// Delayed and repeated calls of components' own methods. The method itself identifies the call, so no handle is needed. Calls
/// continue while the component is inactive.
/// </summary>
internal sealed class Invocations
{
    private struct Entry
    {
        public Component Owner;
        public Action? Operation;
        public double Due;
        public float Interval;
    }

    private readonly List<Entry> pending = [];

    public void Add(Component owner, Action operation, double due, float interval) =>
        pending.Add(new() { Owner = owner, Operation = operation, Due = due, Interval = interval });

    public bool IsPending(Component owner, Action operation)
    {
        foreach (var entry in pending)
        {
            // Delegates are equal if target and method match, so a newly created delegate finds
            // the entry too.
            if (entry.Owner == owner && entry.Operation == operation)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Cancels one operation of a component, or all of them.</summary>
    public void Cancel(Component owner, Action? operation = null)
    {
        for (int i = 0; i < pending.Count; i++)
        {
            var entry = pending[i];
            if (entry.Owner == owner && (operation is null || entry.Operation == operation))
            {
                pending[i] = entry with { Operation = null };
            }
        }
    }

    public void Advance(double now)
    {
        // Calls that an operation adds lie beyond this count and wait for the next Advance.
        int count = pending.Count;
        for (int i = 0; i < count; i++)
        {
            var entry = pending[i];
            if (entry.Operation is not { } operation || now < entry.Due - FrameClock.Tolerance)
            {
                continue;
            }
            // Updated before the call, so that the operation can cancel or re-add itself. Repeats
            // count from the due time: due at 1.0 with interval 0.5, a call at 1.02 is followed by
            // one at 1.5.
            pending[i] = entry.Interval > 0 ? entry with { Due = entry.Due + entry.Interval } : entry with { Operation = null };
            Call(entry.Owner, operation);
        }
        pending.RemoveAll(static entry => entry.Operation is null);
    }

    private static void Call(Component owner, Action operation)
    {
        try
        {
            operation();
        }
        catch (Exception exception)
        {
            // Logged here, so that the remaining calls still run; a repeated call stays pending.
            Log.Error(owner, operation.Method.Name, exception);
        }
    }
}
