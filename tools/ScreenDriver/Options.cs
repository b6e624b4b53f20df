/*
 * Reads options up to the first word without leading dashes. That word holds the commands, and the
 * words after it go to the game unexamined. An unknown option, a missing value or missing commands
 * make Read return null, but a malformed size throws a ScreenException.
 */
using System.Drawing;

namespace Marigold.ScreenDriver;

/// <summary>The parsed command line.</summary>
internal sealed record Options(IEnumerable<string> Commands, Size Size, string? Save, string? Game, bool HasFingers, string[] GameArguments)
{
    /// <summary>Returns null if the arguments are invalid.</summary>
    public static Options? Read(string[] words)
    {
        var size = new Size(1280, 720);
        string? save = null;
        string? game = null;
        bool hasFingers = false;
        int i = 0;
        for (; i < words.Length && words[i].StartsWith("--"); i++)
        {
            switch (words[i])
            {
                case "--save" when i + 1 < words.Length:
                    // Advancing i consumes the value, so it isn't taken for an option even if it
                    // starts with dashes.
                    save = Path.GetFullPath(words[++i]);
                    break;
                case "--size" when i + 1 < words.Length:
                    size = ReadSize(words[++i]);
                    break;
                case "--game" when i + 1 < words.Length:
                    game = Path.GetFullPath(words[++i]);
                    break;
                case "--fingers":
                    hasFingers = true;
                    break;
                default:
                    return null;
            }
        }
        // For --size 800x600 "a;b" x, i stops at 2: the commands are a and b, and x goes to the
        // game.
        return i == words.Length ? null : new Options(Split(words[i]), size, save, game, hasFingers, words[(i + 1)..]);
    }

    public static Size ReadSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h)
            ? new Size(w, h)
            : throw new ScreenException($"\"{text}\" is not a size: write 1280x720");

    /// <summary>
    /// The sequence is lazy. With "-", a line is read from the input only when the caller gets to
    /// it, so later commands can be written while earlier ones run. Enumerating it again would read
    /// further input instead of repeating the commands. Blank pieces are dropped: "a; ;b" gives a
    /// and b.
    /// </summary>
    private static IEnumerable<string> Split(string commands) =>
        (commands == "-" ? InputLines() : commands.Split('\n'))
            .SelectMany(line => line.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));

    private static IEnumerable<string> InputLines()
    {
        while (Console.ReadLine() is { } line)
        {
            yield return line;
        }
    }
}
