namespace Marigold.Engine;

/// <summary>
/// Operations that components have asked to be called, once or again and again. An operation is known by itself, so that asking
/// "is it pending?" needs no handle. They survive deactivation.
/// </summary>
internal sealed class Invocations
{
    private struct Entry
    {
        public Component Owner;
        public Action? Operation;
        public double Due;
        public float Every;
    }

    private readonly List<Entry> pending = [];

    public void Add(Component owner, Action operation, double due, float every) =>
        pending.Add(new() { Owner = owner, Operation = operation, Due = due, Every = every });

    public bool IsPending(Component owner, Action operation)
    {
        foreach (var entry in pending)
        {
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
        int count = pending.Count;
        for (int i = 0; i < count; i++)
        {
            var entry = pending[i];
            if (entry.Operation is not { } operation || now < entry.Due - FrameClock.Tolerance)
            {
                continue;
            }
            pending[i] = entry.Every > 0 ? entry with { Due = entry.Due + entry.Every } : entry with { Operation = null };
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
        catch (Exception fault)
        {
            Log.Error(owner, operation.Method.Name, fault);
        }
    }
}
