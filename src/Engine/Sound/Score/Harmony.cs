using System.Globalization;
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>Converts notes and degrees of chords to pitches.</summary>
internal static class Harmony
{
    private static readonly Dictionary<string, int[]> Scales = new()
    {
        [""] = [0, 2, 4, 5, 7, 9, 11],
        ["maj7"] = [0, 2, 4, 5, 7, 9, 11],
        ["7"] = [0, 2, 4, 5, 7, 9, 10],
        ["m"] = [0, 2, 3, 5, 7, 9, 10],
        ["m7"] = [0, 2, 3, 5, 7, 9, 10],
        ["sus"] = [0, 2, 5, 5, 7, 9, 10],
    };

    /// <summary>The pitch of a note such as "C5", of a degree of the chord such as "5", or of "x", which stands for "from".</summary>
    public static int Pitch(string word, string chord, int from)
    {
        if (word == "x")
        {
            return from;
        }
        return int.TryParse(word, CultureInfo.InvariantCulture, out int degree) ? Degree(chord, degree, from) : Note.Parse(word);
    }

    /// <summary>The pitch of a chord's degree, counted from the lowest root that isn't below the given note.</summary>
    private static int Degree(string chord, int degree, int from)
    {
        if (!Note.IsNote(chord))
        {
            throw new FormatException($"'{chord}' isn't a chord");
        }
        int rootLength = chord.Length > 1 && chord[1] is '#' or 'b' ? 2 : 1;
        int root = Note.Parse(chord[..rootLength] + "0");
        if (degree < 1 || !Scales.TryGetValue(chord[rootLength..], out int[]? steps))
        {
            throw new FormatException($"'{chord}' has no degree {degree}");
        }
        int lowest = from + ((root - from) % 12 + 12) % 12;
        return lowest + steps[(degree - 1) % 7] + 12 * ((degree - 1) / 7);
    }
}
