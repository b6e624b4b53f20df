using Marigold.Engine;

namespace Marigold.Tests;

/// <summary>Content of a few files that a test writes for itself. It is gone when the tests are over.</summary>
internal static class SmallContent
{
    private static readonly string folder = Directory.CreateTempSubdirectory("marigold-content-").FullName;

    private static int count;

    static SmallContent() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);

    public static RecordReader Read(Dictionary<string, string> files)
    {
        string root = Path.Combine(folder, $"{Interlocked.Increment(ref count)}", "content");
        foreach (var (name, text) in files)
        {
            string file = Path.Combine(root, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        return new(new ContentFolder(root));
    }
}
