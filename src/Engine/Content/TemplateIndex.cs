namespace Marigold.Engine;

/// <summary>A template as it is written: a file of its own, or an entry of a table.</summary>
internal sealed class Template(string name, string folder, Node node, Node? each = null)
{
    public string Name => name;

    /// <summary>The table in which it stands.</summary>
    public string? Table => each == null ? null : folder;
    public Node? Each => each;
    public Node Node => node;

    public bool IsBegun { get; set; }
    public SceneObject? Built { get; set; }

    public override string ToString() => $"{folder}/{name}";
}

/// <summary>All templates by their short names, such as "Apple", and their full ones, such as "Food/Apple".</summary>
internal sealed class TemplateIndex
{
    private readonly Dictionary<string, List<Template>> byName = [];
    private readonly HashSet<string> bases = [];

    public TemplateIndex(ContentFolder content, Func<string, bool> holdsTemplates)
    {
        content.ReadAhead().Wait();
        foreach (string file in content.Files.Where(holdsTemplates))
        {
            var node = content.Find(file)!;
            string name = Path.GetFileName(file);
            if (node.Find(RecordReader.Each) is { } each)
            {
                AddTable(name, node, each);
            }
            else
            {
                Add(new(name, Path.GetFileName(Path.GetDirectoryName(file)) ?? "", node));
            }
        }
    }

    public List<Template> All { get; } = [];
    public IEnumerable<string> Names => byName.Keys;

    public IReadOnlyList<Template> Find(string name) => byName.TryGetValue(name, out var templates) ? templates : [];

    /// <summary>Whether other templates build on it.</summary>
    public bool IsBase(string name) => bases.Contains(name);

    private void AddTable(string table, Node entries, Node each)
    {
        foreach (var (name, _, node) in entries.Entries.Where(entry => entry.Value != each))
        {
            Add(new(name, table, node, each));
        }
    }

    private void Add(Template template)
    {
        All.Add(template);
        Add(template.Name, template);
        Add(template.ToString(), template);
        if ((template.Node.Find("use") ?? template.Each?.Find("use"))?.Text is { } used)
        {
            bases.Add(used[(used.LastIndexOf('/') + 1)..]);
        }
    }

    private void Add(string name, Template template)
    {
        if (!byName.TryGetValue(name, out var same))
        {
            byName.Add(name, same = []);
        }
        same.Add(template);
    }
}
