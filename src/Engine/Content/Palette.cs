namespace Marigold.Engine;

/// <summary>The colours of the game by name: "Berry" or one of its four tones, as in "Berry.shade".</summary>
public sealed class Palette
{
    private static readonly string[] Tones = ["light", "base", "shade", "deep"];

    private readonly Dictionary<string, Color> colors = [];

    /// <summary>Takes a map from each name to its four tones, light first.</summary>
    public Palette(Node written, Problems problems)
    {
        foreach (var (name, _, tones) in written.Entries.Where(entry => char.IsUpper(entry.Key[0])))
        {
            if (tones.Items.Count != Tones.Length)
            {
                problems.Add(tones, $"{name} needs four tones: {string.Join(", ", Tones)}.");
                continue;
            }
            for (int i = 0; i < Tones.Length; i++)
            {
                if (!Color.TryParse(tones.Items[i].Text, out var color))
                {
                    problems.Add(tones.Items[i], $"\"{tones.Items[i]}\" is no colour.");
                }
                colors[$"{name}.{Tones[i]}"] = color;
            }
            colors[name] = colors[$"{name}.base"];
        }
    }

    public IEnumerable<string> Names => colors.Keys;

    public bool TryFind(string name, out Color color) => colors.TryGetValue(name, out color);

    /// <summary>Reads a colour as content writes it: by its name, or as "#FF9C94".</summary>
    internal bool TryRead(string text, out Color color) => Color.TryParse(text, out color) || TryFind(text, out color);
}
