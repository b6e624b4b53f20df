using Marigold.Engine;

namespace Marigold.Tests;

/// <summary>Writes small content folders for tests, and deletes them when the process ends.</summary>
internal static class SmallContent
{
    private static readonly string folder = Directory.CreateTempSubdirectory("marigold-content-").FullName;

    private static int count;

    static SmallContent() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);

    public static RecordReader Read(Dictionary<string, string> files) => new(new ContentFolder(Write(files)));

    /// <summary>Writes the files and returns their folder.</summary>
    public static string Write(Dictionary<string, string> files)
    {
        string root = Path.Combine(folder, $"{Interlocked.Increment(ref count)}", "content");
        foreach (var (name, text) in files)
        {
            string file = Path.Combine(root, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        return root;
    }
}
