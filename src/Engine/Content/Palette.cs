namespace Marigold.Engine;

/// <summary>The named colours of the game, in four tones each: "Berry" is the base tone, "Berry.shade" a darker one.</summary>
public sealed class Palette
{
    /// <summary>The names of the four tones, the lightest first.</summary>
    public static readonly IReadOnlyList<string> Tones = ["light", "base", "shade", "deep"];

    private readonly Dictionary<string, Color> colors = [];

    /// <summary>Reads a map from each name to its four tones, the lightest first.</summary>
    public Palette(Node node, Problems problems)
    {
        foreach (var (name, _, tones) in node.Entries.Where(entry => char.IsUpper(entry.Key[0])))
        {
            if (tones.Items.Count != Tones.Count)
            {
                problems.Add(tones, $"{name} needs four tones: {string.Join(", ", Tones)}.");
                continue;
            }
            for (int i = 0; i < Tones.Count; i++)
            {
                if (!Color.TryParse(tones.Items[i].Text, out var color))
                {
                    problems.Add(tones.Items[i], $"{tones.Items[i].Quoted} isn't a colour.");
                }
                colors[$"{name}.{Tones[i]}"] = color;
            }
            colors[name] = colors[$"{name}.base"];
        }
    }

    public IEnumerable<string> Names => colors.Keys;

    public bool TryFind(string name, out Color color) => colors.TryGetValue(name, out color);

    /// <summary>Parses a colour as content writes it: a name, or a value such as "#FF9C94".</summary>
    internal bool TryRead(string text, out Color color) => Color.TryParse(text, out color) || TryFind(text, out color);
}
