namespace Marigold.Engine.Synth;

/// <summary>Simulates a mouth that pronounces the letters of a word.</summary>
internal sealed class Mouth(string word)
{
    /// <summary>The current strength of the voice, from 0 to 1.</summary>
    public double Voice { get; private set; }

    /// <summary>The current strength of the breath, from 0 to 1.</summary>
    public double Breath { get; private set; }

    /// <summary>Moves to a position in the word, from 0 (start) to 1 (end), and writes the resonances there.</summary>
    public void MoveTo(double t, Span<double> resonances)
    {
        double position = Math.Clamp(t * word.Length - 0.5, 0, word.Length - 1);
        int i = Math.Min((int)position, word.Length - 1);
        double x = Math.Clamp((position - i) * 1.6 - 0.3, 0, 1);
        var from = Shape(word[i]);
        var to = Shape(word[Math.Min(i + 1, word.Length - 1)]);
        for (int j = 0; j < resonances.Length; j++)
        {
            resonances[j] = from[j] + x * (to[j] - from[j]);
        }
        Voice = from[3] + x * (to[3] - from[3]);
        Breath = from[4] + x * (to[4] - from[4]);
    }

    /// <summary>Returns the word, or throws if it contains an unknown letter.</summary>
    public static string Check(string word)
    {
        foreach (char letter in word)
        {
            Shape(letter);
        }
        return word;
    }

    /// <summary>The three resonances of a letter in hertz, then the strengths of voice and breath.</summary>
    private static ReadOnlySpan<double> Shape(char letter) => letter switch
    {
        'a' => [800, 1300, 2700, 1, 0],
        'e' => [480, 1900, 2700, 0.9, 0],
        'i' => [310, 2300, 3100, 0.8, 0],
        'o' => [470, 900, 2500, 1, 0],
        'u' => [330, 760, 2300, 0.9, 0],
        'm' or 'n' => [260, 1000, 2200, 0.45, 0],
        'w' => [300, 650, 2200, 0.5, 0],
        'r' => [420, 1100, 1700, 0.6, 0.1],
        'h' => [600, 1500, 2600, 0.05, 0.35],
        'f' => [900, 1800, 2800, 0, 0.35],
        's' => [1900, 2900, 4000, 0, 0.4],
        '.' => [500, 1300, 2500, 0, 0],
        _ => throw new FormatException($"a mouth can't say '{letter}'"),
    };
}
