namespace Marigold.Engine.Synth;

/// <summary>Converts note names to MIDI note numbers, and these to hertz. C4 is middle C.</summary>
public static class Note
{
    public static bool IsNote(string text) => text.Length > 0 && text[0] is >= 'A' and <= 'G';

    /// <summary>Parses a name such as "C4", "F#5" or "Bb3".</summary>
    public static int Parse(string text)
    {
        if (!IsNote(text) || text.Length is not (2 or 3) || !char.IsAsciiDigit(text[^1]))
        {
            throw new FormatException($"'{text}' isn't a note");
        }
        int sign = text.Length == 2 ? 0 : text[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => throw new FormatException($"'{text}' isn't a note"),
        };
        int octave = text[^1] - '0' + 1;
        return "C D EF G A B".IndexOf(text[0]) + sign + 12 * octave;
    }

    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);
}
