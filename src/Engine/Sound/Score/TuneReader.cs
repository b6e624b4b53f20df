/*
 * Parses the text of a tune in two stages. First, ReadLine handles each line by its first word and
 * by whether a "[part]" has begun: settings of the tune come before the first part, chords and
 * notes after it, and "order" can stand anywhere. Then Read calls Finish for each name in the
 * order, which builds the parts from what was collected. Checks that concern a single line run in
 * the first stage, where LineReader can add the line to the error; those that need a complete part
 * wait for Finish.
 */
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>Reads a tune from its text.</summary>
public sealed class TuneReader
{
    private sealed class Part
    {
        public List<string> Chords { get; } = [];

        /// <summary>The bars of each line, by the text in front of its colon.</summary>
        public Dictionary<string, List<string>> Lines { get; } = [];
    }

    private static readonly string[] TuneSettings = ["tempo", "beats", "swing", "room", "loud"];
    private static readonly string[] LineSettings = ["vol", "pan", "from", "for", "bright"];

    private readonly Settings settings = new();
    private readonly Dictionary<string, Part> parts = [];
    private string[] order = [];
    private Part? current;

    private TuneReader()
    {
    }

    /// <summary>Reads a tune. If a line is invalid, the exception names it.</summary>
    public static Tune Read(string text)
    {
        var reader = new TuneReader();
        LineReader.Read(text, reader.ReadLine);
        if (reader.order.Length == 0)
        {
            throw new FormatException("The order of the parts is missing");
        }
        var settings = reader.settings;
        return new Tune(
            settings.GetNumber("tempo", 100),
            settings.GetNumber("beats", 4),
            settings.GetNumber("swing", 0),
            settings.GetNumber("room", 0.3),
            settings.GetNumber("loud", -27),
            Array.ConvertAll(reader.order, reader.Finish));
    }

    private void ReadLine(string line, string[] words)
    {
        if (words[0].StartsWith('['))
        {
            current = new Part();
            // A second header with the same name replaces the earlier part instead of continuing
            // it.
            parts[words[0].Trim('[', ']')] = current;
        }
        else if (words[0] == "order")
        {
            order = words[1..];
        }
        else if (current is null)
        {
            ReadSettings(words, TuneSettings, settings);
        }
        else
        {
            ReadBars(current, line.Split(':'));
        }
    }

    private static void ReadBars(Part part, string[] sides)
    {
        if (sides.Length != 2)
        {
            throw new FormatException("expected one colon in front of the bars");
        }
        // Each "|" separates two bars, so "C | Am F | G" is three bars, the second with two
        // chords. A "|" at either end would add an empty bar.
        string[] bars = sides[1].Split('|');
        string head = string.Join(' ', LineReader.Words(sides[0]));
        if (head == "chords")
        {
            foreach (string chord in bars.SelectMany(LineReader.Words))
            {
                Harmony.Pitch("1", chord, 0); // throws now if it isn't a chord, so that the error names the line
            }
            part.Chords.AddRange(bars);
            return;
        }
        // A line can be continued by repeating its head: two lines that begin with "harp vol -4 :"
        // and have 2 bars each become one with 4. Spacing doesn't matter, as the head was joined
        // anew, but other settings make it a separate line.
        if (!part.Lines.TryGetValue(head, out var line))
        {
            part.Lines.Add(head, line = []);
        }
        line.AddRange(bars);
        ReadHead(head, line); // throws now if a setting is invalid, so that the error names the line
        foreach (string note in bars.SelectMany(LineReader.Words).SelectMany(word => word.Split('_', '+')))
        {
            if (note is not ("." or "-"))
            {
                // Only the check counts, and the pitch is dropped. Any chord will do, since the
                // rule for valid degrees is the same for all.
                Harmony.Pitch(note, "C", 0);
            }
        }
    }

    /// <summary>
    /// Runs once per text line as a check and again in Finish, when the bars are complete. Numbers
    /// must be constant here, because GetNumber doesn't accept a range.
    /// </summary>
    private static TuneLine ReadHead(string head, List<string> bars)
    {
        string[] words = LineReader.Words(head);
        Orchestra.Find(words[0]);
        var settings = new Settings();
        ReadSettings(words[1..], LineSettings, settings);
        return new TuneLine(
            words[0],
            settings.GetNumber("vol", 0),
            settings.GetNumber("pan", 0),
            Note.Parse(settings.GetWord("from", "C3")),
            settings.GetNumber("for", 0),
            settings.GetNumber("bright", 0),
            bars);
    }

    private static void ReadSettings(string[] words, string[] known, Settings into)
    {
        for (int i = 0; i < words.Length; i += 2)
        {
            if (!known.Contains(words[i]) || i + 1 == words.Length)
            {
                throw new FormatException($"there is no setting '{words[i]}', or it has no value");
            }
            into.Set(words[i], words[i + 1]);
        }
    }

    private TunePart Finish(string name)
    {
        if (!parts.TryGetValue(name, out var part) || part.Chords.Count == 0)
        {
            throw new FormatException($"Part [{name}] is missing or has no chords");
        }
        // Lines repeat to fill the part, so 8 bars of chords allow lines of 1, 2, 4 or 8 bars, but
        // not 3 or 16. If all fit, the result is a default pair, whose key is null.
        var odd = part.Lines.FirstOrDefault(line => part.Chords.Count % line.Value.Count != 0);
        if (odd.Key is not null)
        {
            throw new FormatException($"In part [{name}] the bars of '{odd.Key}' don't fit the chords");
        }
        return new TunePart(part.Chords, [.. part.Lines.Select(line => ReadHead(line.Key, line.Value))]);
    }
}
