using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The name and traits of an animal, and how they sleep.</summary>
public sealed class AnimalInfo : ResidentInfo
{
    /// <summary>The index in the catalogue of animals, which also defines the template; -1 for an animal that isn't in it.</summary>
    [Id("AnimalCharacter")] public int AnimalCharacterId { get; set; } = -1;

    /// <summary>The template of an animal that isn't in the catalogue: the type, and the index among the animals of that type.</summary>
    [Id(typeof(AnimalType))] public int typeId;
    [Id("Animal")] public int prefabId;

    /// <summary>Distinguish animals that share a template.</summary>
    public int SubtypeId { get; set; }
    public int Subtype2Id { get; set; }
    public AnimalStrength Strengths { get; set; }
    public float brushCooldown = 10;

    /// <summary>The scale of lasting effects on the animal, such as flames or frost.</summary>
    public float enhanceEffectScale = 1;

    /// <summary>The chance, in percent, to fall asleep when day comes.</summary>
    public float SleepOnDayChance { get; set; }

    /// <summary>The chance, in percent, to fall asleep when night comes.</summary>
    public float SleepOnNightChance { get; set; } = 50;

    public int TypeId => CatalogueData?.TypeId ?? typeId;
    public int PrefabId => CatalogueData?.PrefabId ?? prefabId;

    public override string StrengthName => Strengths.ToString();

    public override float BrushCooldown => brushCooldown;

    protected override CareConfig GlobalConfig => AnimalConfig.Data;

    public AnimalData ToAnimalData() => new(TypeId, SubtypeId, Subtype2Id, PrefabId);

    private AnimalData? CatalogueData => AnimalCharacterId < 0 ? null : AnimalConfig.AnimalCharacters[AnimalCharacterId].AnimalData;
}
