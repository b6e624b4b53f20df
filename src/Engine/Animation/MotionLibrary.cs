namespace Marigold.Engine;

/// <summary>Finds motions by name in the content folder "motion". Each is read when it is first needed.</summary>
public sealed class MotionLibrary
{
    internal const string Folder = "motion/";

    private readonly Dictionary<string, Motion?> motions = [];
    private readonly ContentFolder content;
    private readonly Lazy<Palette> palette;

    internal MotionLibrary(ContentFolder content, Lazy<Palette> palette)
    {
        this.content = content;
        this.palette = palette;
    }

    public IEnumerable<string> Names =>
        content.Files.Where(file => file.StartsWith(Folder, StringComparison.Ordinal)).Select(file => file[Folder.Length..]);

    public Motion? Find(string name)
    {
        lock (motions)
        {
            if (!motions.TryGetValue(name, out var motion))
            {
                motion = ReadFile(name) is { } node ? new MotionReader(palette.Value, content.Problems).Read(name, node) : null;
                motions.Add(name, motion);
            }
            return motion;
        }
    }

    /// <summary>Returns the content of a motion's file, merged into that of the motion it builds on.</summary>
    /// <param name="users">The motions that build on this one.</param>
    private Node? ReadFile(string name, params string[] users)
    {
        if (content.Find(Folder + name) is not { } node || node.Find("use") is not { } use)
        {
            return content.Find(Folder + name);
        }
        string source = use.Text ?? "";
        string[] chain = [.. users, name];
        if (chain.Contains(source))
        {
            content.Problems.Add(use, $"\"{source}\" builds on itself.");
            return node;
        }
        if (ReadFile(source, chain) is not { } other)
        {
            content.Problems.Add(use, $"there is no motion \"{use}\" to build on.{Spelling.Hint(source, Names)}");
            return node;
        }
        return node.MergeOver(other, "use");
    }
}
