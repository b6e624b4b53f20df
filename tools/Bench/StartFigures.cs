/*
 * Starts a game five times in turn, reads its output up to the line about the first picture, and
 * kills it. Report prints the median, so one or two slow starts don't decide the figure.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Marigold.Bench;

/// <summary>How long the game takes to show its first frame, according to its log.</summary>
internal static partial class StartFigures
{
    private const int Starts = 5;

    public static void Report(string kind, string game, double limit)
    {
        double[] waits = Enumerable.Range(0, Starts).Select(_ => Start(game)).Order().ToArray();
        Figure.Print($"start: first frame of the {kind} game", waits[Starts / 2], limit, "ms");
    }

    private static double Start(string game)
    {
        using var process = Process.Start(new ProcessStartInfo(game) { RedirectStandardOutput = true })!;
        // Infinity means that the line hasn't come yet. If the output ends without it, infinity is
        // returned and sorted last, so the median shows it once three of the five starts have
        // failed.
        double wait = double.PositiveInfinity;
        while (double.IsInfinity(wait) && process.StandardOutput.ReadLine() is { } line)
        {
            if (FirstPicture().Match(line) is { Success: true } found)
            {
                wait = double.Parse(found.Groups[1].Value, CultureInfo.InvariantCulture);
            }
        }
        process.Kill();
        process.WaitForExit(); // until then it locks the save
        return wait;
    }

    /// <summary>
    /// From "First picture after 412 ms", group 1 takes 412.
    /// </summary>
    [GeneratedRegex(@"^First picture after (\d+) ms")]
    private static partial Regex FirstPicture();
}
