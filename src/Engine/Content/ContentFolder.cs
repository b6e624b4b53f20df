namespace Marigold.Engine;

/// <summary>The folder of content. Each file is read when it is first asked for, or ahead in the background.</summary>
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

    /// <summary>The names of all files, sorted: "people/Rosa", without the ending.</summary>
    public IEnumerable<string> Files => files.Keys.Order(StringComparer.Ordinal);

    /// <summary>What the file "people/Rosa" holds, or null when there is none.</summary>
    public Node? Find(string name) => files.TryGetValue(name, out var file) ? file.Node : null;

    /// <summary>Reads all files on the idle processors, so that later questions are answered at once.</summary>
    public Task ReadAhead() => Task.Run(() => Parallel.ForEach(files.Values, file => _ = file.Node));

    internal IEnumerable<string> OutermostKeys(string name) => files[name].OutermostKeys();

    /// <summary>Reads a file by its full name. JSON works as well, since it is YAML. A missing file is empty.</summary>
    internal Node Read(string name)
    {
        string path = Path.Combine(root, name);
        string shownName = $"{shownRoot}/{name}";
        return File.Exists(path) ? StrictYaml.Read(shownName, File.ReadAllText(path), Problems) : Node.Empty(shownName, 1);
    }
}
