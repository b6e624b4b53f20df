using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What people can wear. A garment's number is its place in the list of its kind and age.</summary>
public sealed class CostumeConfig : ByAge<CostumeAgeConfig>
{
    /// <summary>Which layers of a person each word for a cut covers.</summary>
    public Dictionary<string, List<string>> Cuts { get; init; } = [];

    /// <summary>What clothes are like, by words that stand beside their cut, or by the cut itself.</summary>
    public Dictionary<string, Manner> Manners { get; init; } = [];

    /// <summary>How many there are to choose from; 0 for an age or a kind that doesn't exist.</summary>
    public int GetCostumeCount(int ageGroup, int costumeType) => Of(ageGroup)?.Garments((CostumeType)costumeType)?.Count ?? 0;

    /// <summary>None for an age, a kind or a number that doesn't exist.</summary>
    public Garment? Get(int ageGroup, CostumeType costumeType, int index) => Of(ageGroup)?.Garments(costumeType)?.ElementAtOrDefault(index);

    internal void Complete(Action<string, string> report)
    {
        foreach (string word in Manners.Keys)
        {
            Cuts.TryAdd(word, []); // it covers nothing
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
                    garment.Learn(Manners);
                }
            }
        }
    }
}

/// <summary>The clothes of one age. Place 0 is to wear none.</summary>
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
