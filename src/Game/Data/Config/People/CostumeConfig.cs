using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The clothes that people can wear. A garment's number is its index in the list of its kind and age group.</summary>
public sealed class CostumeConfig : ByAge<CostumeAgeConfig>
{
    /// <summary>The body layers that each cut covers, by the word for the cut.</summary>
    public Dictionary<string, List<string>> Cuts { get; init; } = [];

    /// <summary>The properties of clothes, by the words that describe a garment.</summary>
    public Dictionary<string, GarmentTrait> Traits { get; init; } = [];

    /// <summary>Number of garments of a kind; 0 for an unknown age group or kind.</summary>
    public int GetCostumeCount(int ageGroup, int costumeType) => Of(ageGroup)?.Garments((CostumeType)costumeType)?.Count ?? 0;

    /// <summary>Returns null for an unknown age group, kind or number.</summary>
    public Garment? Get(int ageGroup, CostumeType costumeType, int index) => Of(ageGroup)?.Garments(costumeType)?.ElementAtOrDefault(index);

    internal void Complete(Action<string, string> report)
    {
        foreach (string word in Traits.Keys)
        {
            Cuts.TryAdd(word, []); // a word that isn't a cut covers no layers
        }
        foreach (var age in Ages)
        {
            foreach (var (kind, garments) in age.Kinds)
            {
                var names = GameContent.PeopleNames[$"{age.AgeGroup}{kind}"];
                string sheet = $"{age.AgeGroup.ToString().ToLowerInvariant()}-clothes";
                LayeredLook.FindImages(garments, Cuts, (id, _) => $"{sheet}/{names[id]}", report);
                foreach (var garment in garments)
                {
                    garment.ResolveWords(Traits);
                }
            }
        }
    }
}

/// <summary>The clothes of one age group. Index 0 stands for wearing none.</summary>
public sealed class CostumeAgeConfig : AgedConfig
{
    [KeyedBy("Onesie")] public List<Garment> Onesie { get; init; } = [];
    [KeyedBy("Shirt")] public List<Garment> Shirt { get; init; } = [];
    [KeyedBy("Pant")] public List<Garment> Pant { get; init; } = [];
    [KeyedBy("Skirt")] public List<Garment> Skirt { get; init; } = [];
    [KeyedBy("Sock")] public List<Garment> Sock { get; init; } = [];
    [KeyedBy("Shoe")] public List<Garment> Shoe { get; init; } = [];
    [KeyedBy("Underwear")] public List<Garment> Underwear { get; init; } = [];

    internal IEnumerable<(CostumeType Kind, IReadOnlyList<Garment> Garments)> Kinds =>
    [
        (CostumeType.Onesie, Onesie),
        (CostumeType.Shirt, Shirt),
        (CostumeType.Pant, Pant),
        (CostumeType.Skirt, Skirt),
        (CostumeType.Sock, Sock),
        (CostumeType.Shoe, Shoe),
        (CostumeType.Underwear, Underwear),
    ];

    internal IReadOnlyList<Garment>? Garments(CostumeType type) => Kinds.FirstOrDefault(kind => kind.Kind == type).Garments;
}
