using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A garment. If several of its words define the same property, the last one counts.</summary>
public sealed class Garment : LayeredLook
{
    private IReadOnlyList<GarmentTrait> traits = [];

    public string? Posture => traits.LastOrDefault(trait => trait.Posture is not null)?.Posture;

    public Sound? PickUpSound => traits.LastOrDefault(trait => trait.PickUpSound is not null)?.PickUpSound;

    public IReadOnlyList<string> TapAnimations => All(trait => trait.TapAnimations);

    /// <summary>The sound it makes when tapped. Similar garments in a row make different ones.</summary>
    /// <param name="id">The garment's number in the list of its kind.</param>
    public Sound? TapSound(int id) => Pick(All(trait => trait.TapSounds), id);

    /// <summary>The effect it emits when tapped. It changes less often than the sound, so that two garments rarely share both.</summary>
    public TemplateRef? TapEffect(int id) => Pick(All(trait => trait.TapEffects), id / Math.Max(1, All(trait => trait.TapSounds).Count));

    internal void ResolveWords(Dictionary<string, GarmentTrait> known) =>
        traits = [.. Words.Where(known.ContainsKey).Select(word => known[word])];

    private IReadOnlyList<T> All<T>(Func<GarmentTrait, List<T>> of) => traits.Select(of).LastOrDefault(all => all.Count > 0) ?? [];

    private static T? Pick<T>(IReadOnlyList<T> all, int number) where T : class => all.Count == 0 ? null : all[number % all.Count];
}
