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
    public bool IsEmpty => Text == null && !IsList && !IsMap;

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

    public override string ToString() => Text ?? (IsList ? "a list" : IsMap ? "a map" : "nothing");
}

/// <summary>A key of a map and what stands under it.</summary>
public readonly record struct Entry(string Key, int Line, Node Value);
