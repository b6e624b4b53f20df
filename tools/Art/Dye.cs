/*
 * Swaps colours in SVG text by looking up each uppercase hex colour in a table. Recolour fills its
 * table anew from the colours of a recipe, while Darker, Lighter and Darken read the steps that
 * FindSteps takes from the palette once, at construction. Both rely on HexOf spelling palette
 * colours just as the pattern in Colour finds them.
 */
using System.Text.RegularExpressions;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>Recolours pieces. They are drawn in three key colours, which a recipe replaces by its own, tone by tone.</summary>
public sealed partial class Dye(Palette palette)
{
    private static readonly string[] Keys = ["Rose", "Sky", "Honey"];

    private readonly Dictionary<(string, int), string> steps = FindSteps(palette);

    public bool Has(string colour) => palette.TryFind(colour, out _);

    public string Recolour(string markup, IReadOnlyList<string> colours)
    {
        var swap = new Dictionary<string, string>();
        // "Berry>Leaf" replaces any colour; a single name replaces the next key colour
        var keyed = Keys.Zip(colours.Where(colour => !colour.Contains('>')));
        var named = colours.Where(colour => colour.Contains('>')).Select(colour => (colour.Split('>')[0], colour.Split('>')[1]));
        // Named pairs come last and overwrite: with Berry, Leaf and Sky>Honey, Sky turns into
        // Honey and not into Leaf.
        foreach (var (key, colour) in keyed.Concat(named))
        {
            foreach (string tone in Palette.Tones)
            {
                swap[HexOf(key, tone)] = HexOf(colour, tone);
            }
        }
        // One pass replaces everything, so a new colour isn't replaced again, and two colours can
        // trade places.
        return swap.Count == 0 ? markup : Colour().Replace(markup, match => swap.GetValueOrDefault(match.Value, match.Value));
    }

    /// <summary>The next darker tone of the same colour; the deepest one stays as it is.</summary>
    public string Darker(string colour) => Step(colour, 1);

    public string Lighter(string colour) => Step(colour, -1);

    public string Darken(string markup) => Colour().Replace(markup, match => Darker(match.Value));

    private string Step(string colour, int by) => steps.GetValueOrDefault((colour, by), colour);

    private static Dictionary<(string, int), string> FindSteps(Palette palette)
    {
        var steps = new Dictionary<(string, int), string>();
        foreach (string name in palette.Names.Where(name => !name.Contains('.')))
        {
            string[] tones = [.. Palette.Tones.Select(tone => HexOf(palette, name, tone))];
            for (int i = 0; i < tones.Length; i++)
            {
                // Both ends step to themselves. If two colours share a tone, the one that comes
                // first in the palette decides its steps.
                steps.TryAdd((tones[i], 1), tones[Math.Min(i + 1, tones.Length - 1)]);
                steps.TryAdd((tones[i], -1), tones[Math.Max(i - 1, 0)]);
            }
        }
        return steps;
    }

    private string HexOf(string colour, string tone) => HexOf(palette, colour, tone);

    private static string HexOf(Palette palette, string colour, string tone)
    {
        palette.TryFind($"{colour}.{tone}", out var found);
        uint bytes = found.Packed();
        // The lowest byte is red: 0xFF0080C0 becomes #C08000, and the top byte is dropped.
        return $"#{bytes & 0xFF:X2}{bytes >> 8 & 0xFF:X2}{bytes >> 16 & 0xFF:X2}";
    }

    [GeneratedRegex("#[0-9A-F]{6}")]
    private static partial Regex Colour();
}
