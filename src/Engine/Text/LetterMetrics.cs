using System.Text.Json;

namespace Marigold.Engine;

/// <summary>
/// How wide our letters are and how close some of them stand, in hundredths of a line. Letters that nobody drew are shown as
/// <see cref="Substitute"/>.
/// </summary>
public sealed class LetterMetrics
{
    public const float LineHeight = 100;
    public const char Substitute = '?';

    private readonly Dictionary<char, float> advances = [];
    private readonly Dictionary<(char Left, char Right), float> kerning = [];

    private LetterMetrics(JsonElement written)
    {
        Ascent = written.GetProperty("ascent").GetSingle();
        CapitalHeight = written.GetProperty("capHeight").GetSingle();
        foreach (var advance in written.GetProperty("advance").EnumerateObject())
        {
            advances.Add(advance.Name[0], advance.Value.GetSingle());
        }
        foreach (var group in written.GetProperty("kern").EnumerateArray())
        {
            float change = group[2].GetSingle();
            foreach (char left in group[0].GetString()!)
            {
                foreach (char right in group[1].GetString()!)
                {
                    kerning[(left, right)] = change;
                }
            }
        }
    }

    /// <summary>From the top of a line to the baseline, on which the letters stand.</summary>
    public float Ascent { get; }
    public float CapitalHeight { get; }

    public static LetterMetrics Read(string path)
    {
        using var written = JsonDocument.Parse(File.ReadAllBytes(path));
        return new(written.RootElement);
    }

    /// <summary>The letter itself if it was drawn.</summary>
    public char Drawn(char letter) => advances.ContainsKey(letter) ? letter : Substitute;

    /// <summary>From a letter's left edge to that of the next.</summary>
    public float Advance(char letter) => advances[letter];

    public float Kerning(char left, char right) => kerning.GetValueOrDefault((left, right));
}
