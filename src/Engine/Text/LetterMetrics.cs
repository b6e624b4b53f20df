using System.Text.Json;

namespace Marigold.Engine;

/// <summary>
/// The font's letter widths and kerning, in hundredths of the line height. Letters that the font lacks are shown as
/// <see cref="Substitute"/>.
/// </summary>
public sealed class LetterMetrics
{
    public const float LineHeight = 100;
    public const char Substitute = '?';

    private readonly Dictionary<char, float> advances = [];
    private readonly Dictionary<(char Left, char Right), float> kerning = [];

    private LetterMetrics(JsonElement json)
    {
        Ascent = json.GetProperty("ascent").GetSingle();
        CapitalHeight = json.GetProperty("capHeight").GetSingle();
        foreach (var advance in json.GetProperty("advance").EnumerateObject())
        {
            advances.Add(advance.Name[0], advance.Value.GetSingle());
        }
        foreach (var group in json.GetProperty("kern").EnumerateArray())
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

    /// <summary>The distance from the top of a line to the baseline.</summary>
    public float Ascent { get; }
    public float CapitalHeight { get; }

    public static LetterMetrics Read(string path)
    {
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(path));
            return new(json.RootElement);
        }
        catch (JsonException mistake)
        {
            throw new InvalidDataException($"{path} can't be read: {mistake.Message}");
        }
    }

    /// <summary>The letter itself, or the substitute if the font lacks it.</summary>
    public char OrSubstitute(char letter) => advances.ContainsKey(letter) ? letter : Substitute;

    /// <summary>The distance from a letter's left edge to that of the next one.</summary>
    public float Advance(char letter) => advances[letter];

    public float Kerning(char left, char right) => kerning.GetValueOrDefault((left, right));
}
