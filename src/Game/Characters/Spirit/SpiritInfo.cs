using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The name and traits of a spirit.</summary>
public sealed class SpiritInfo : CharacterInfo
{
    /// <summary>The index in the catalogue of spirits, which also defines the template; -1 for a spirit that isn't in it.</summary>
    [Id("SpiritCharacter")] public int SpiritCharacterId { get; set; } = -1;

    /// <summary>The template of a spirit that isn't in the catalogue: the type, and the index among the spirits of that type.</summary>
    [Id(typeof(SpiritType))] public int typeId;
    [Id("Spirit")] public int prefabId;

    /// <summary>Distinguish spirits that share a template.</summary>
    public int SubtypeId { get; set; }
    public int Subtype2Id { get; set; }
    public AnimalStrength Strengths { get; set; }

    public override string StrengthName => Strengths.ToString();

    public int TypeId => CatalogueData?.TypeId ?? typeId;
    public int PrefabId => CatalogueData?.PrefabId ?? prefabId;

    private SpiritData? CatalogueData => SpiritCharacterId < 0 ? null : SpiritConfig.SpiritCharacters[SpiritCharacterId].SpiritData;

    public SpiritData ToSpiritData() => new(TypeId, SubtypeId, Subtype2Id, PrefabId);
}
