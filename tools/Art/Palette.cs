using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marigold.Art;

/// <summary>The colours of the game, each in four tones from light to deep.</summary>
public sealed partial class Palette
{
    /// <summary>What pieces are drawn in; a recipe puts its own colours in their place.</summary>
    private static readonly string[] Keys = ["Rose", "Sky", "Honey"];
    private readonly Dictionary<string, string[]> tones;

    private Palette(Dictionary<string, string[]> tones)
    {
        this.tones = tones;
    }

    public static Palette? Read(string file, List<Complaint> complaints)
    {
        try
        {
            return new Palette(JsonSerializer.Deserialize<Dictionary<string, string[]>>(File.ReadAllText(file))!);
        }
        catch (JsonException fault)
        {
            complaints.Add(new(file, (int)(fault.LineNumber ?? 0) + 1, "is no list of colours with four tones each"));
            return null;
        }
    }

    public bool Has(string colour) => tones.ContainsKey(colour);

    /// <summary>Exchanges the key colours, tone by tone.</summary>
    public string Recolour(string markup, IReadOnlyList<string> colours)
    {
        var swap = new Dictionary<string, string>();
        foreach (var (key, colour) in Keys.Zip(colours))
        {
            foreach (var (old, tone) in tones[key].Zip(tones[colour]))
            {
                swap[old] = tone;
            }
        }
        return swap.Count == 0 ? markup : Colour().Replace(markup, match => swap.GetValueOrDefault(match.Value, match.Value));
    }

    [GeneratedRegex("#[0-9A-F]{6}")]
    private static partial Regex Colour();
}
