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
        var rest = text.Value.AsSpan();
        var keys = new List<string>();
        while (rest.Length > 0)
        {
            int end = rest.IndexOf('\n');
            var line = end < 0 ? rest : rest[..end];
            int colon = line.IndexOf(':');
            if (colon > 0 && char.IsLetter(line[0]))
            {
                keys.Add(line[..colon].TrimEnd().ToString());
            }
            rest = end < 0 ? [] : rest[(end + 1)..];
        }
        return keys;
    }
}
