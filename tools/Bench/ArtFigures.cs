/*
 * Times the painting tool as a separate process, on a temporary copy of the content so that the
 * real sheets stay as they are. The order matters: the first run finds no pictures and paints
 * everything, and the second finds what the first left in the same folder, with one sheet altered
 * in between.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Marigold.Engine;

namespace Marigold.Bench;

/// <summary>How long it takes to paint all pictures, and to paint again after a change to one sheet.</summary>
internal static class ArtFigures
{
    public static void Report()
    {
        string content = Directory.CreateTempSubdirectory("art").FullName;
        foreach (string folder in new[] { "art", "letters" })
        {
            Copy(Path.Combine(ContentHome.Find(), folder), Path.Combine(content, folder));
        }
        Figure.Print("art: paint everything", Figure.Elapsed(() => Paint(content)), 15_000, "ms");

        string sheet = Path.Combine(content, "art", "sheets", "animals", "pets.svg");
        // Changes the first path of the sheet and no other, which is enough to give the sheet new
        // markup.
        File.WriteAllText(sheet, new Regex("<path ").Replace(File.ReadAllText(sheet), "<path opacity=\"0.99\" ", count: 1));
        Figure.Print("art: paint again after a change to one sheet", Figure.Elapsed(() => Paint(content)), 3000, "ms");
        Directory.Delete(content, true);
    }

    private static void Paint(string content)
    {
        // Expects the tool to be built into the same subfolders of tools/Art as this program has
        // in tools/Bench.
        string tool = Path.Combine(AppContext.BaseDirectory.Replace(Path.Combine("tools", "Bench"), Path.Combine("tools", "Art")), "Marigold.Art.dll");
        using var painting = Process.Start(new ProcessStartInfo("dotnet", [tool, content]) { RedirectStandardOutput = true })!;
        // Reading comes before waiting: the tool would block on a full pipe if nobody emptied it.
        painting.StandardOutput.ReadToEnd();
        painting.WaitForExit();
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
