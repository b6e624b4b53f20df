using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Who a spirit is.</summary>
public sealed class SpiritInfo : CharacterInfo
{
    /// <summary>The place in the catalogue of spirits, which also knows its template; -1 for one that isn't in it.</summary>
    [Id("SpiritCharacter")] public int SpiritCharacterId { get; set; } = -1;

    /// <summary>The template of one that isn't in the catalogue: its type, and its place among the spirits of that type.</summary>
    [Id(typeof(SpiritType))] public int typeId;
    [Id("Spirit")] public int prefabId;

    /// <summary>They tell apart who shares a template.</summary>
    public int SubtypeId { get; set; }
    public int Subtype2Id { get; set; }
    public AnimalStrength Strengths { get; set; }

    public override string StrengthName => Strengths.ToString();

    public int TypeId => InCatalogue?.TypeId ?? typeId;
    public int PrefabId => InCatalogue?.PrefabId ?? prefabId;

    private SpiritData? InCatalogue => SpiritCharacterId < 0 ? null : SpiritConfig.SpiritCharacters[SpiritCharacterId].SpiritData;

    public SpiritData ToSpiritData() => new(TypeId, SubtypeId, Subtype2Id, PrefabId);
}
