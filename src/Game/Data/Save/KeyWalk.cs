using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A walk along all keys of the store. The table of keys is written once; what happens at each key is the
/// walk's task.
/// </summary>
internal sealed class KeyWalk(Preferences store, KeyWalk.Task task, DateTime now)
{
    private const string Prefix = "VOXA_";

    /// <summary>Nothing has to be waited for longer.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(2);

    public enum Task
    {
        /// <summary>Fields take the stored values; what isn't stored counts as the standard.</summary>
        Load,
        Save,
        /// <summary>The store takes the standards.</summary>
        Default,
        /// <summary>The store takes the standards where it has nothing yet.</summary>
        Complete,
        Erase,
    }

    /// <summary>The walk for what an upgrade empties instead of keeping.</summary>
    public KeyWalk Anew => task == Task.Complete ? new(store, Task.Default, now) : this;

    public void Field<T>(string key, ref T value, T standard)
    {
        key = Prefix + key;
        switch (task)
        {
            case Task.Load:
                value = store.Get(key, standard);
                break;
            case Task.Save:
                store.Set(key, value);
                break;
            case Task.Default:
            case Task.Complete when !store.Has(key):
                store.Set(key, standard);
                break;
            case Task.Erase:
                store.Delete(key);
                break;
        }
    }

    public void Flag(string key, ref bool value) => Field(key, ref value, false);

    /// <summary>
    /// A moment that was never set counts as just now, and so does one in a far future: the computer's clock was wrong when it was set.
    /// </summary>
    public void Time(string key, ref DateTime time)
    {
        Field(key, ref time, now);
        if (task == Task.Load && (time.ToBinary() == 0 || time > now + LongestWait))
        {
            time = now;
        }
    }

    /// <summary>
    /// A list of changing length, with its length under a key of its own. New players have it empty. Entries that this game doesn't
    /// know come from a newer one: nothing could be shown for them, but they stay in the store.
    /// </summary>
    public void List<T>(string key, List<T> entries, Func<T, bool> isKnown, Action<KeyWalk, string, T> fields) where T : new()
    {
        string size = $"{Prefix}{key}Size";
        var stored = new List<T>();
        if (store.Get(size, 0) <= store.Count)
        {
            stored.AddRange(Enumerable.Range(0, Math.Max(store.Get(size, 0), 0)).Select(_ => new T()));
        }
        else
        {
            Log.Error($"SAVE : {size} can't be {store.Get(size, 0)}; it counts as 0.");
        }
        Visit(stored, Task.Load);
        if (task == Task.Load)
        {
            entries.Clear();
            entries.AddRange(stored.Where(isKnown));
            return;
        }
        Visit(stored, Task.Erase);
        List<T> kept = task == Task.Save ? [.. entries, .. stored.Where(entry => !isKnown(entry))] : [];
        store.Set(size, kept.Count);
        Visit(kept, Task.Save);

        void Visit(List<T> entries, Task task)
        {
            var walk = new KeyWalk(store, task, now);
            for (int i = 0; i < entries.Count; i++)
            {
                fields(walk, $"{key}_{i}_", entries[i]);
            }
        }
    }
}
