namespace Marigold.Engine;

/// <summary>A value in a content file, with its file and line: a text, a list, a map or nothing.</summary>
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

    /// <summary>The text; null for a list, a map or an empty node.</summary>
    public string? Text { get; private init; }
    public IReadOnlyList<Node> Items { get; private init; } = NoItems;
    public IReadOnlyList<Entry> Entries { get; private init; } = NoEntries;

    public bool IsList => Items != NoItems;
    public bool IsMap => Entries != NoEntries;
    public bool IsEmpty => Text is null && !IsList && !IsMap;

    /// <summary>How error messages mention the node: its text in quotes, or "a list", "a map" or "nothing".</summary>
    internal string Quoted => Text is null ? ToString() : $"\"{Text}\"";

    public static Node Empty(string file, int line) => new(file, line);
    public static Node Of(string file, int line, string text) => new(file, line) { Text = text };
    public static Node Of(string file, int line, List<Node> items) => new(file, line) { Items = items };
    public static Node Of(string file, int line, List<Entry> entries) => new(file, line) { Entries = entries };

    /// <summary>The value of a key in a map, or null.</summary>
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

    /// <summary>Returns both maps merged, recursively. Where both have a value, this map's wins.</summary>
    /// <param name="except">Keys to leave out of the other map.</param>
    public Node MergeOver(Node other, params ReadOnlySpan<string> except)
    {
        if (!IsMap || !other.IsMap)
        {
            return this;
        }
        var merged = new List<Entry>();
        foreach (var entry in other.Entries)
        {
            if (!except.Contains(entry.Key))
            {
                merged.Add(Find(entry.Key) is { } own ? entry with { Value = own.MergeOver(entry.Value) } : entry);
            }
        }
        merged.AddRange(Entries.Where(entry => !merged.Exists(known => known.Key == entry.Key)));
        return Of(File, Line, merged);
    }

    /// <summary>Returns this node without the lists of records that the other node replaces, so that these aren't read in vain.</summary>
    public Node WithoutReplacedLists(Node other)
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
            var value = other.Find(entry.Key) is { } own ? entry.Value.WithoutReplacedLists(own) : entry.Value;
            if (!value.IsEmpty || entry.Value.IsEmpty)
            {
                left.Add(entry with { Value = value });
            }
        }
        return Of(File, Line, left);
    }

    public override string ToString() => Text ?? (IsList ? "a list" : IsMap ? "a map" : "nothing");
}

/// <summary>A key and its value in a map.</summary>
public readonly record struct Entry(string Key, int Line, Node Value);
