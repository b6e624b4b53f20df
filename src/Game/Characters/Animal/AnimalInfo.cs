using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Who an animal is, and how well it sleeps.</summary>
public sealed class AnimalInfo : ResidentInfo
{
    /// <summary>The place in the catalogue of animals, which also knows its template; -1 for one that isn't in it.</summary>
    [Id("AnimalCharacter")] public int AnimalCharacterId { get; set; } = -1;

    /// <summary>The template of one that isn't in the catalogue: its type, and its place among the animals of that type.</summary>
    [Id(typeof(AnimalType))] public int typeId;
    [Id("Animal")] public int prefabId;

    /// <summary>They tell apart who shares a template.</summary>
    public int SubtypeId { get; set; }
    public int Subtype2Id { get; set; }
    public AnimalStrength Strengths { get; set; }
    public float brushCooldown = 10;

    /// <summary>How large flames, frost and whatever else shows on it for a while are.</summary>
    public float enhanceEffectScale = 1;

    /// <summary>In percent, whenever the sun rises.</summary>
    public float SleepOnDayChance { get; set; }

    /// <summary>In percent, whenever night falls.</summary>
    public float SleepOnNightChance { get; set; } = 50;

    public int TypeId => InCatalogue?.TypeId ?? typeId;
    public int PrefabId => InCatalogue?.PrefabId ?? prefabId;

    public override string StrengthName => Strengths.ToString();

    public override float BrushCooldown => brushCooldown;

    protected override CareConfig OfKind => AnimalConfig.Data;

    public AnimalData ToAnimalData() => new(TypeId, SubtypeId, Subtype2Id, PrefabId);

    private AnimalData? InCatalogue => AnimalCharacterId < 0 ? null : AnimalConfig.AnimalCharacters[AnimalCharacterId].AnimalData;
}
