namespace Marigold.Engine;

/// <summary>A content file, which is parsed when it is first needed.</summary>
internal sealed class ContentFile(string path, string shownName, Problems problems)
{
    private readonly Lazy<Node> node = new(() => StrictYaml.Read(shownName, File.ReadAllText(path), problems));

    public Node Node => node.Value;

    /// <summary>Finds the top-level keys without parsing the file, which is about a hundred times faster.</summary>
    public IEnumerable<string> FindTopLevelKeys()
    {
        foreach (string line in File.ReadLines(path))
        {
            int colon = line.IndexOf(':');
            if (colon > 0 && char.IsLetter(line[0]))
            {
                yield return line[..colon].TrimEnd();
            }
        }
    }
}
