using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A part of the configuration, read on first use from the file that is named like the class. The file is optional.</summary>
public abstract class Configuration<T> where T : Configuration<T>, new()
{
    private static readonly Lazy<T> instance = new(() => Read(GameContent.Reader));

    public static T Instance => instance.Value;

    public static T Read(RecordReader reader)
    {
        var configuration = reader.Read<T>($"config/{typeof(T).Name}");
        configuration.Complete(reader);
        return configuration;
    }

    /// <summary>Reads the parts that have files of their own.</summary>
    private protected virtual void Complete(RecordReader reader)
    {
    }

    /// <summary>Fills a record from a file that several parts of the configuration share.</summary>
    private protected static void AddShared(RecordReader reader, string file, object record)
    {
        if (reader.Content.Find(file) is { } shared)
        {
            reader.Fill(record, shared);
        }
    }

    /// <summary>Reads a catalogue. Its entries are numbered in the order in which they are written.</summary>
    private protected static List<TEntry> ReadCatalogue<TEntry>(RecordReader reader, string file) where TEntry : CatalogueEntry, new()
    {
        if (reader.Content.Find(file) is not { } table)
        {
            return [];
        }
        var entries = reader.ReadTable<TEntry>(table);
        foreach (var (name, entry) in entries)
        {
            if (!entry.TrySetName(name))
            {
                reader.Problems.Add(table.Find(name)!, $"\"{name}\" isn't in any list in config/names. Add it to the end of its list.");
            }
        }
        return [.. entries.Values];
    }
}
