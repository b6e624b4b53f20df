using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Marigold.Bench;

/// <summary>How long a player waits for the first picture; the game itself tells.</summary>
internal static partial class StartFigures
{
    private const int Starts = 5;

    public static void Report()
    {
        double[] waits = Enumerable.Range(0, Starts).Select(_ => Start()).Order().ToArray();
        Figure.Print("start: process to first picture", waits[Starts / 2], 1000, "ms");
    }

    private static double Start()
    {
        string game = Path.Combine(AppContext.BaseDirectory, "Marigold.dll");
        using var process = Process.Start(new ProcessStartInfo("dotnet", [game]) { RedirectStandardOutput = true })!;
        double wait = double.PositiveInfinity;
        while (double.IsInfinity(wait) && process.StandardOutput.ReadLine() is { } line)
        {
            if (FirstPicture().Match(line) is { Success: true } found)
            {
                wait = double.Parse(found.Groups[1].Value, CultureInfo.InvariantCulture);
            }
        }
        process.Kill();
        return wait;
    }

    [GeneratedRegex(@"^First picture after (\d+) ms")]
    private static partial Regex FirstPicture();
}
