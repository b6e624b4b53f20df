namespace Marigold.Engine;

/// <summary>A piece of a content file that remembers where it is written: a text, a list, a map, or nothing at all.</summary>
public sealed class Node
{
    private static readonly Node[] NoItems = [];
    private static readonly Entry[] NoEntries = [];

    private Dictionary<string, Node>? index;

    private Node(string file, int line)
    {
        File = file;
        Line = line;
    }

    public string File { get; }
    public int Line { get; }

    /// <summary>The written text; null when this is a list, a map or nothing.</summary>
    public string? Text { get; private init; }
    public IReadOnlyList<Node> Items { get; private init; } = NoItems;
    public IReadOnlyList<Entry> Entries { get; private init; } = NoEntries;

    public bool IsList => Items != NoItems;
    public bool IsMap => Entries != NoEntries;
    public bool IsEmpty => Text is null && !IsList && !IsMap;

    public static Node Empty(string file, int line) => new(file, line);
    public static Node Of(string file, int line, string text) => new(file, line) { Text = text };
    public static Node Of(string file, int line, List<Node> items) => new(file, line) { Items = items };
    public static Node Of(string file, int line, List<Entry> entries) => new(file, line) { Entries = entries };

    /// <summary>What a map holds under a key, or null.</summary>
    public Node? Find(string key)
    {
        if (Entries.Count > 12)
        {
            index ??= Entries.ToDictionary(entry => entry.Key, entry => entry.Value);
            return index.GetValueOrDefault(key);
        }
        foreach (var entry in Entries)
        {
            if (entry.Key == key)
            {
                return entry.Value;
            }
        }
        return null;
    }

    /// <summary>A map that also holds what another one says and this one doesn't; maps inside them are joined in the same way.</summary>
    public Node Over(Node other, params ReadOnlySpan<string> except)
    {
        if (!IsMap || !other.IsMap)
        {
            return this;
        }
        var joined = new List<Entry>();
        foreach (var entry in other.Entries)
        {
            if (!except.Contains(entry.Key))
            {
                joined.Add(Find(entry.Key) is { } own ? entry with { Value = own.Over(entry.Value) } : entry);
            }
        }
        joined.AddRange(Entries.Where(entry => !joined.Exists(known => known.Key == entry.Key)));
        return Of(File, Line, joined);
    }

    /// <summary>What is still to be read of it if another one is written over it: a list of records is written anew, and as a whole.</summary>
    public Node Under(Node other)
    {
        if (other.IsList && Items.Any(item => item.Text is null))
        {
            return Empty(File, Line);
        }
        if (!IsMap || !other.IsMap)
        {
            return this;
        }
        var left = new List<Entry>();
        foreach (var entry in Entries)
        {
            var value = other.Find(entry.Key) is { } own ? entry.Value.Under(own) : entry.Value;
            if (!value.IsEmpty || entry.Value.IsEmpty)
            {
                left.Add(entry with { Value = value });
            }
        }
        return Of(File, Line, left);
    }

    public override string ToString() => Text ?? (IsList ? "a list" : IsMap ? "a map" : "nothing");
}

/// <summary>A key of a map and what stands under it.</summary>
public readonly record struct Entry(string Key, int Line, Node Value);
