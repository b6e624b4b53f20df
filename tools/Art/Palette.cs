using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marigold.Art;

/// <summary>The colours of the game, each in four tones from light to deep.</summary>
public sealed partial class Palette
{
    /// <summary>What pieces are drawn in; a recipe puts its own colours in their place.</summary>
    private static readonly string[] Keys = ["Rose", "Sky", "Honey"];
    private readonly Dictionary<string, string[]> tones;

    public Palette(string file)
    {
        tones = JsonSerializer.Deserialize<Dictionary<string, string[]>>(File.ReadAllText(file))!;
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
