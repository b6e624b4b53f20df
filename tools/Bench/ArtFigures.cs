using System.Diagnostics;
using System.Text.RegularExpressions;
using Marigold.Engine;

namespace Marigold.Bench;

/// <summary>How long an artist waits to see a change of hers.</summary>
internal static class ArtFigures
{
    public static void Report()
    {
        string content = Directory.CreateTempSubdirectory("art").FullName;
        foreach (string folder in new[] { "art", "letters", "pictures" })
        {
            Copy(Path.Combine(ContentHome.Find(), folder), Path.Combine(content, folder));
        }
        string sheet = Path.Combine(content, "art", "sheets", "animals", "pets.svg");
        File.WriteAllText(sheet, new Regex("<path ").Replace(File.ReadAllText(sheet), "<path opacity=\"0.99\" ", count: 1));

        string tool = Path.Combine(AppContext.BaseDirectory.Replace(Path.Combine("tools", "Bench"), Path.Combine("tools", "Art")), "Marigold.Art.dll");
        double wait = Figure.Once(() =>
        {
            using var painting = Process.Start("dotnet", [tool, content]);
            painting.WaitForExit();
        });
        Figure.Print("art: paint a sheet that has changed", wait, 3000, "ms");
        Directory.Delete(content, true);
    }

    private static void Copy(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
