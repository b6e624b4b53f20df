using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What people can wear. A garment's number is its place in the list of its kind and age.</summary>
public sealed class CostumeConfig : ByAge<CostumeAgeConfig>
{
    /// <summary>Which layers of a person each word for a cut covers.</summary>
    public Dictionary<string, List<string>> Cuts { get; init; } = [];

    public OnesieConfig? GetOnesie(int ageGroup, int index) => Of(ageGroup)?.Onesie.ElementAtOrDefault(index);
    public ShirtConfig? GetShirt(int ageGroup, int index) => Of(ageGroup)?.Shirt.ElementAtOrDefault(index);
    public PantConfig? GetPant(int ageGroup, int index) => Of(ageGroup)?.Pant.ElementAtOrDefault(index);
    public SkirtConfig? GetSkirt(int ageGroup, int index) => Of(ageGroup)?.Skirt.ElementAtOrDefault(index);
    public SockConfig? GetSock(int ageGroup, int index) => Of(ageGroup)?.Sock.ElementAtOrDefault(index);
    public ShoeConfig? GetShoe(int ageGroup, int index) => Of(ageGroup)?.Shoe.ElementAtOrDefault(index);
    public UnderwearConfig? GetUnderwear(int ageGroup, int index) => Of(ageGroup)?.Underwear.ElementAtOrDefault(index);

    /// <summary>How many there are to choose from; 0 for an age or a kind that doesn't exist.</summary>
    public int GetCostumeCount(int ageGroup, int costumeType) => Of(ageGroup)?.Garments((CostumeType)costumeType)?.Count ?? 0;

    /// <summary>A garment of any kind.</summary>
    internal LayeredLook? Get(int ageGroup, CostumeType costumeType, int index) => Of(ageGroup)?.Garments(costumeType)?.ElementAtOrDefault(index);

    internal void Complete(Action<string, string> report)
    {
        foreach (var age in Ages)
        {
            foreach (var (kind, garments) in age.Kinds)
            {
                var names = GameContent.PeopleNames[$"{age.AgeGroup}{kind}"];
                string sheet = $"{age.AgeGroup.ToString().ToLowerInvariant()}-clothes";
                LayeredLook.FindImages(garments, Cuts, (id, _) => $"{sheet}/{names[id]}", report);
            }
        }
    }
}

/// <summary>The clothes of one age. Place 0 is to wear none.</summary>
public sealed class CostumeAgeConfig : AgedConfig
{
    [KeyedBy("Onesie")] public List<OnesieConfig> Onesie { get; init; } = [];
    [KeyedBy("Shirt")] public List<ShirtConfig> Shirt { get; init; } = [];
    [KeyedBy("Pant")] public List<PantConfig> Pant { get; init; } = [];
    [KeyedBy("Skirt")] public List<SkirtConfig> Skirt { get; init; } = [];
    [KeyedBy("Sock")] public List<SockConfig> Sock { get; init; } = [];
    [KeyedBy("Shoe")] public List<ShoeConfig> Shoe { get; init; } = [];
    [KeyedBy("Underwear")] public List<UnderwearConfig> Underwear { get; init; } = [];

    internal IEnumerable<(CostumeType Kind, IReadOnlyList<LayeredLook> Garments)> Kinds =>
    [
        (CostumeType.Onesie, Onesie),
        (CostumeType.Shirt, Shirt),
        (CostumeType.Pant, Pant),
        (CostumeType.Skirt, Skirt),
        (CostumeType.Sock, Sock),
        (CostumeType.Shoe, Shoe),
        (CostumeType.Underwear, Underwear),
    ];

    internal IReadOnlyList<LayeredLook>? Garments(CostumeType type) => Kinds.FirstOrDefault(kind => kind.Kind == type).Garments;
}
