namespace Marigold.Game;

/// <summary>Visits all keys of the store and performs one task on each of them, so that the keys are listed in one place only.</summary>
internal sealed class SaveKeyVisitor(Preferences store, SaveKeyVisitor.Task task, DateTime now)
{
    private const string Prefix = "VOXA_";

    /// <summary>How far in the future a stored time can be.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(2);

    public enum Task
    {
        /// <summary>Sets the fields to the stored values, or to the defaults for missing keys.</summary>
        Load,
        Save,
        /// <summary>Stores the defaults.</summary>
        Default,
        /// <summary>Stores the defaults of missing keys.</summary>
        Complete,
        Erase,
    }

    /// <summary>The visitor for keys that an upgrade resets instead of keeping.</summary>
    public SaveKeyVisitor ResetOnUpgrade => task == Task.Complete ? new(store, Task.Default, now) : this;

    public void Field<T>(string key, ref T value, T fallback)
    {
        key = Prefix + key;
        switch (task)
        {
            case Task.Load:
                value = store.Get(key, fallback);
                break;
            case Task.Save:
                store.Set(key, value);
                break;
            case Task.Default:
            case Task.Complete when !store.Has(key):
                store.Set(key, fallback);
                break;
            case Task.Erase:
                store.Delete(key);
                break;
        }
    }

    public void Flag(string key, ref bool value) => Field(key, ref value, false);

    /// <summary>A missing time counts as now. So does one too far in the future, set while the computer's clock was wrong.</summary>
    public void Time(string key, ref DateTime time)
    {
        Field(key, ref time, now);
        if (task == Task.Load && (time.ToBinary() == 0 || time > now + LongestWait))
        {
            time = now;
        }
    }

    /// <summary>A list of variable length, which is empty for new players. Its length has a key of its own.</summary>
    public void List<T>(string key, List<T> entries, Action<SaveKeyVisitor, string, T> fields) where T : new()
    {
        string size = $"{Prefix}{key}Size";
        int length = store.Get(size, 0);
        bool isPossible = length >= 0 && length <= store.Count;
        List<T> stored = [.. Enumerable.Range(0, isPossible ? length : 0).Select(static _ => new T())];
        if (task == Task.Load)
        {
            Visit(stored, Task.Load);
            entries.Clear();
            entries.AddRange(stored);
            return;
        }
        Visit(stored, Task.Erase);
        var kept = task == Task.Save ? entries : [];
        store.Set(size, kept.Count);
        Visit(kept, Task.Save);

        void Visit(List<T> entries, Task task)
        {
            var visitor = new SaveKeyVisitor(store, task, now);
            for (int i = 0; i < entries.Count; i++)
            {
                fields(visitor, $"{key}_{i}_", entries[i]);
            }
        }
    }
}
