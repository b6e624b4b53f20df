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

/// <summary>One entry of a catalogue, with access to its configuration, its template and the player's record of it.</summary>
public readonly record struct CatalogueTarget(CatalogueKind Kind, int Index)
{
    /// <summary>Whether the catalogue has this entry. A saved game may refer to one that it doesn't have.</summary>
    public bool IsListed => Index >= 0 && Index < Records(Kind).Count;

    /// <summary>How the entry is unlocked; null for foods, which only have to be discovered.</summary>
    public CatalogueEntry? Entry => Kind switch
    {
        CatalogueKind.Human => HumanConfig.HumanCharacters[Index],
        CatalogueKind.Animal => AnimalConfig.AnimalCharacters[Index],
        CatalogueKind.Spirit => SpiritConfig.SpiritCharacters[Index],
        CatalogueKind.Item => ItemConfig.SpecialItems[Index],
        _ => null,
    };

    /// <summary>The entry's template; null if it doesn't exist yet.</summary>
    public SceneObject? Template => TemplateRef?.Find();

    /// <summary>The name of its template: "Rosa", "PugDog", "Apple".</summary>
    public string Name => Template?.Name ?? "";

    /// <summary>The player's record of the entry.</summary>
    public DiscoveryData Record => Records(Kind)[Index];

    /// <summary>The same record, if the entry can be unlocked; null for foods.</summary>
    public UnlockData? UnlockRecord => Record as UnlockData;

    /// <summary>Whether the saved game has put the character into an area or the dock, at any stage of their evolution.</summary>
    public bool HasSavedPlace => EvolutionStages.Exists(static stage =>
        GameData.Dock.GetIds(stage.Kind).Contains(stage.Index) || GameData.World.Areas.Exists(area => area.Find(stage) is not null));

    /// <summary>The entry itself, or all stages of its evolution if it is an animal that evolves.</summary>
    public List<CatalogueTarget> EvolutionStages
    {
        get
        {
            int line = Entry is AnimalConfig.AnimalCharacterConfig animal ? AnimalConfig.Evolution.GetLineIndex(animal.AnimalData) : -1;
            return line < 0 ? [this] : AnimalConfig.Evolution.Lines[line].Stages.ConvertAll(static stage => OfAnimal(stage.AnimalData));
        }
    }

    private TemplateRef? TemplateRef =>
        Entry is { } entry ? entry.Template : ItemConfig.Prefab.GetPrefab(FoodConfig.SpecialFoods[Index].FoodData);

    /// <summary>Returns null for a negative index, which stands for no entry.</summary>
    public static CatalogueTarget? Of(CatalogueKind kind, int index) => index < 0 ? null : new(kind, index);

    /// <summary>All entries of a catalogue.</summary>
    public static IEnumerable<CatalogueTarget> All(CatalogueKind kind) =>
        Enumerable.Range(0, Records(kind).Count).Select(index => new CatalogueTarget(kind, index));

    /// <summary>The player's records of all entries of a catalogue.</summary>
    public static IReadOnlyList<DiscoveryData> Records(CatalogueKind kind) => kind switch
    {
        CatalogueKind.Human => GameData.HumanCharacters,
        CatalogueKind.Animal => GameData.AnimalCharacters,
        CatalogueKind.Spirit => GameData.SpiritCharacters,
        CatalogueKind.Item => GameData.SpecialItems,
        _ => GameData.SpecialFoods,
    };

    private static CatalogueTarget OfAnimal(AnimalData animal) =>
        new(CatalogueKind.Animal, AnimalConfig.AnimalCharacters.FindIndex(entry => entry.AnimalData == animal));
}
