namespace Marigold.Engine;

/// <summary>The content folder. Each file is read when it is first needed, or in advance by <see cref="ReadAhead"/>.</summary>
public sealed class ContentFolder
{
    private readonly string root;
    private readonly string shownRoot;
    private readonly Dictionary<string, ContentFile> files = [];

    public ContentFolder(string root)
    {
        this.root = Path.GetFullPath(root);
        shownRoot = Path.GetFileName(Path.TrimEndingDirectorySeparator(this.root));
        foreach (string path in Directory.EnumerateFiles(this.root, "*.yaml", SearchOption.AllDirectories))
        {
            string name = Path.GetRelativePath(this.root, path).Replace('\\', '/');
            files[name[..^".yaml".Length]] = new(path, $"{shownRoot}/{name}", Problems);
        }
    }

    public Problems Problems { get; } = new();

    /// <summary>The sorted names of all files, without extension: "people/Rosa".</summary>
    public IEnumerable<string> Files => files.Keys.Order(StringComparer.Ordinal);

    /// <summary>The content of a file such as "people/Rosa", or null if it doesn't exist.</summary>
    public Node? Find(string name) => files.TryGetValue(name, out var file) ? file.Node : null;

    /// <summary>Reads all files in parallel in the background.</summary>
    public Task ReadAhead() => Task.Run(() => Parallel.ForEach(files.Values, file => _ = file.Node));

    internal IEnumerable<string> FindTopLevelKeys(string name) => files[name].FindTopLevelKeys();

    /// <summary>Reads a file by its name with extension. JSON works, too, since it is valid YAML. A missing file is empty.</summary>
    internal Node Read(string name)
    {
        string path = Path.Combine(root, name);
        string shownName = $"{shownRoot}/{name}";
        return File.Exists(path) ? StrictYaml.Read(shownName, File.ReadAllText(path), Problems) : Node.Empty(shownName, 1);
    }
}
