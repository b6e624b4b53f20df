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

    /// <summary>What content writes about the template. An implied entry may be missing.</summary>
    public Node Node => isEntry ? File.Find(table is null ? name : ToString()) ?? Node.Empty(file, 1) : File;

    /// <summary>What the table writes about all of its entries.</summary>
    public Node? Each => isEntry ? File.Find(RecordReader.Each) : null;

    /// <summary>The name of the template that it is based on, if any.</summary>
    public Node? Use => Node.Find("use") ?? Each?.Find("use");

    public bool IsBegun { get; set; }

    /// <summary>The built template, if it is in memory. Areas may be garbage-collected, since each is normally needed only once.</summary>
    public SceneObject? Built => built ?? (builtArea?.TryGetTarget(out var there) == true ? there : null);

    private Node File => content.Find(file)!;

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
