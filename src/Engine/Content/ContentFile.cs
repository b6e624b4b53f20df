namespace Marigold.Engine;

/// <summary>A content file, which is parsed when it is first needed.</summary>
internal sealed class ContentFile
{
    private readonly Lazy<string> text;
    private readonly Lazy<Node> node;

    public ContentFile(string path, string shownName, Problems problems)
    {
        text = new(() => File.ReadAllText(path));
        node = new(() => StrictYaml.Read(shownName, text.Value, problems));
    }

    public Node Node => node.Value;

    /// <summary>Finds the top-level keys without parsing the file, which is about a hundred times faster.</summary>
    public IEnumerable<string> FindTopLevelKeys()
    {
        var keys = new List<string>();
        foreach (var line in text.Value.AsSpan().EnumerateLines())
        {
            int colon = line.IndexOf(':');
            if (colon > 0 && char.IsLetter(line[0]))
            {
                keys.Add(line[..colon].TrimEnd().ToString());
            }
        }
        return keys;
    }
}
