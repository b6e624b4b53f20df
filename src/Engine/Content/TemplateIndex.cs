namespace Marigold.Engine;

/// <summary>A template and its source: a whole file, or an entry of a table.</summary>
internal sealed class Template(ContentFolder content, string file, string name, bool isEntry, string? table = null)
{
    /// <summary>A template with more objects than this is a whole area.</summary>
    private const int MinAreaSize = 300;

    private SceneObject? built;
    private WeakReference<SceneObject>? builtArea;

    public string Name => name;

    /// <summary>The table that it belongs to, such as "Food". A large table can be a folder of several files.</summary>
    public string? Table { get; } = table ?? (isEntry ? file.Split('/')[1] : null);
    public Node Node => isEntry ? content.Find(file)!.Find(table is null ? name : ToString()) ?? Node.Empty(file, 1) : content.Find(file)!;
    public Node? Each => isEntry ? content.Find(file)!.Find(RecordReader.Each) : null;

    /// <summary>The name of the template that it is based on, if any.</summary>
    public Node? Use => Node.Find("use") ?? Each?.Find("use");

    public bool IsBegun { get; set; }

    /// <summary>The built template, if it is in memory. Areas may be garbage-collected, since each is normally needed only once.</summary>
    public SceneObject? Built => built ?? (builtArea?.TryGetTarget(out var there) == true ? there : null);

    public void Keep(SceneObject? root)
    {
        IsBegun = root is null; // so that a garbage-collected area can be built again
        if (root?.ObjectCount > MinAreaSize)
        {
            builtArea = new(root);
        }
        else
        {
            built = root;
        }
    }

    public override string ToString() => $"{Table ?? Path.GetFileName(Path.GetDirectoryName(file))}/{name}";
}

/// <summary>All templates by their short names, such as "Apple", and their full names, such as "Food/Apple".</summary>
internal sealed class TemplateIndex
{
    private readonly Dictionary<string, List<Template>> byName = [];
    private readonly Problems problems;

    /// <param name="impliedEntries">Returns the entries that a file has without listing them, such as "AdultShirt/Shirt_001".</param>
    public TemplateIndex(ContentFolder content, IEnumerable<string> files, Func<string, IEnumerable<string>> impliedEntries)
    {
        problems = content.Problems;
        foreach (string file in files)
        {
            var keys = content.FindTopLevelKeys(file).ToList();
            if (keys.Remove(RecordReader.Each))
            {
                string[] others = [.. impliedEntries(file)];
                keys.Except(others).ToList().ForEach(key => Add(new(content, file, key, isEntry: true)));
                foreach (string[] path in others.Select(path => path.Split('/')))
                {
                    var template = new Template(content, file, path[1], isEntry: true, path[0]);
                    All.Add(template);
                    Add(template.ToString(), template);
                }
            }
            else
            {
                Add(new(content, file, Path.GetFileName(file), isEntry: false));
            }
        }
    }

    public List<Template> All { get; } = [];
    public IEnumerable<string> Names => byName.Keys;

    public IReadOnlyList<Template> Find(string name) => byName.TryGetValue(name, out var templates) ? templates : [];

    private void Add(Template template)
    {
        if (Find(template.ToString()) is [var first])
        {
            problems.Add(template.Node, $"there is already a template \"{template}\", in {first.Node.File}.");
            return;
        }
        All.Add(template);
        Add(template.Name, template);
        Add(template.ToString(), template);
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
