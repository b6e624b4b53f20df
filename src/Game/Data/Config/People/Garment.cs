using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A garment. If several of its words define the same property, the last one counts.</summary>
public sealed class Garment : LayeredLook
{
    private IReadOnlyList<Manner> manners = [];

    public string? Posture => manners.LastOrDefault(manner => manner.Posture is not null)?.Posture;

    public Sound? Worn => manners.LastOrDefault(manner => manner.Worn is not null)?.Worn;

    public IReadOnlyList<string> Moves => All(manner => manner.Moves);

    /// <summary>The sound it makes when tapped. Similar garments in a row make different ones.</summary>
    /// <param name="id">The garment's number in the list of its kind.</param>
    public Sound? TapSound(int id) => Pick(All(manner => manner.Voices), id);

    /// <summary>The effect it emits when tapped. It changes less often than the sound, so that two garments rarely share both.</summary>
    public TemplateRef? TapEffect(int id) => Pick(All(manner => manner.Joys), id / Math.Max(1, All(manner => manner.Voices).Count));

    internal void ResolveWords(Dictionary<string, Manner> known) => manners = [.. Words.Where(known.ContainsKey).Select(word => known[word])];

    private IReadOnlyList<T> All<T>(Func<Manner, List<T>> of) => manners.Select(of).LastOrDefault(all => all.Count > 0) ?? [];

    private static T? Pick<T>(IReadOnlyList<T> all, int number) where T : class => all.Count == 0 ? null : all[number % all.Count];
}
