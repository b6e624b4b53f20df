using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The catalogues of what a player can own or discover.</summary>
public enum CatalogueKind
{
    Human,
    Animal,
    Spirit,
    Item,
    Food,
}

/// <summary>
/// One line of a catalogue. It leads to all that is known of it: the terms on which it is to be had, its template, and what the player
/// has of it.
/// </summary>
public readonly record struct CatalogueTarget(CatalogueKind Kind, int Index)
{
    /// <summary>A saved game can name lines that the catalogue doesn't have.</summary>
    public bool IsListed => Index >= 0 && Index < Records(Kind).Count;

    /// <summary>Its terms. Foods have none: they are found.</summary>
    public CatalogueEntry? Entry => Kind switch
    {
        CatalogueKind.Human => HumanConfig.HumanCharacters[Index],
        CatalogueKind.Animal => AnimalConfig.AnimalCharacters[Index],
        CatalogueKind.Spirit => SpiritConfig.SpiritCharacters[Index],
        CatalogueKind.Item => ItemConfig.SpecialItems[Index],
        _ => null,
    };

    /// <summary>The object to be copied; null as long as it isn't drawn.</summary>
    public SceneObject? Template => (Entry is { } entry ? entry.Template : ItemConfig.Prefab.GetPrefab(FoodConfig.SpecialFoods[Index].FoodData))?.Find();

    /// <summary>The name of its template: "Rosa", "PugDog", "Apple".</summary>
    public string Name => Template?.Name ?? "";

    /// <summary>What the player knows of it.</summary>
    public DiscoveryData Record => Records(Kind)[Index];

    /// <summary>What the player has of it; foods belong to everybody.</summary>
    public UnlockData? Unlock => Record as UnlockData;

    /// <summary>All that are one and the same with it: an animal, whether young or grown.</summary>
    public List<CatalogueTarget> Line
    {
        get
        {
            if (Entry is not AnimalConfig.AnimalCharacterConfig animal || AnimalConfig.Evolution.GetLineIndex(animal.AnimalData) is not (>= 0 and var line))
            {
                return [this];
            }
            var kind = Kind;
            return AnimalConfig.Evolution.Lines[line].Stages
                .ConvertAll(stage => new CatalogueTarget(kind, AnimalConfig.AnimalCharacters.FindIndex(other => other.AnimalData == stage.AnimalData)));
        }
    }

    /// <summary>Who or what stands in no catalogue leads nowhere.</summary>
    public static CatalogueTarget? Of(CatalogueKind kind, int index) => index < 0 ? null : new(kind, index);

    /// <summary>Every line of a catalogue.</summary>
    public static IEnumerable<CatalogueTarget> All(CatalogueKind kind) =>
        Enumerable.Range(0, Records(kind).Count).Select(index => new CatalogueTarget(kind, index));

    /// <summary>What the player has of a whole catalogue.</summary>
    public static IReadOnlyList<DiscoveryData> Records(CatalogueKind kind) => kind switch
    {
        CatalogueKind.Human => GameData.HumanCharacters,
        CatalogueKind.Animal => GameData.AnimalCharacters,
        CatalogueKind.Spirit => GameData.SpiritCharacters,
        CatalogueKind.Item => GameData.SpecialItems,
        _ => GameData.SpecialFoods,
    };
}
