using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A walk along all keys of the store. The table of keys is written once; what happens at each key is the
/// walk's task.
/// </summary>
internal sealed class KeyWalk(Preferences store, KeyWalk.Task task, DateTime now)
{
    private const string Prefix = "VOXA_";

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

    /// <summary>A moment that was never set counts as just now.</summary>
    public void Time(string key, ref DateTime time)
    {
        Field(key, ref time, now);
        if (task == Task.Load && time.ToBinary() == 0)
        {
            time = now;
        }
    }

    /// <summary>A list of changing length, with its length under a key of its own. New players have it empty.</summary>
    public void List<T>(string key, List<T> entries, Action<KeyWalk, string, T> fields) where T : new()
    {
        string size = $"{Prefix}{key}Size";
        int stored = store.Get(size, 0);
        if (stored > store.Count)
        {
            Log.Error($"SAVE : {size} can't be {stored}; it counts as 0.");
            stored = 0;
        }
        if (task == Task.Load)
        {
            entries.Clear();
            for (int i = 0; i < stored; i++)
            {
                entries.Add(new T());
            }
        }
        else
        {
            var erasing = new KeyWalk(store, Task.Erase, now);
            for (int i = 0; i < stored; i++)
            {
                fields(erasing, $"{key}_{i}_", new T());
            }
            store.Set(size, task == Task.Save ? entries.Count : 0);
        }
        if (task is Task.Load or Task.Save)
        {
            for (int i = 0; i < entries.Count; i++)
            {
                fields(this, $"{key}_{i}_", entries[i]);
            }
        }
    }
}
