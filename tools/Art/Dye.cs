using System.Text.RegularExpressions;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>Pieces are drawn in three key colours. A recipe's own ones take their places, tone by tone.</summary>
public sealed partial class Dye(Palette palette)
{
    private static readonly string[] Keys = ["Rose", "Sky", "Honey"];
    private static readonly string[] Tones = ["light", "base", "shade", "deep"];

    public bool Has(string colour) => palette.TryFind(colour, out _);

    public string Recolour(string markup, IReadOnlyList<string> colours)
    {
        var swap = new Dictionary<string, string>();
        foreach (var (key, colour) in Keys.Zip(colours))
        {
            foreach (string tone in Tones)
            {
                swap[Written(key, tone)] = Written(colour, tone);
            }
        }
        return swap.Count == 0 ? markup : Colour().Replace(markup, match => swap.GetValueOrDefault(match.Value, match.Value));
    }

    private string Written(string colour, string tone)
    {
        palette.TryFind($"{colour}.{tone}", out var found);
        uint bytes = found.Packed();
        return $"#{bytes & 0xFF:X2}{bytes >> 8 & 0xFF:X2}{bytes >> 16 & 0xFF:X2}";
    }

    [GeneratedRegex("#[0-9A-F]{6}")]
    private static partial Regex Colour();
}
