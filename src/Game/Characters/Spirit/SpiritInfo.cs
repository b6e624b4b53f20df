using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Who a spirit is.</summary>
public sealed class SpiritInfo : CreatureInfo
{
    /// <summary>The place in the catalogue of spirits; -1 for one that isn't in it.</summary>
    [Id("SpiritCharacter")] public int spiritCharacterId = -1;
    [Id(typeof(SpiritType))] public int typeId;

    /// <summary>Its place among the spirits of its type.</summary>
    [Id("Spirit")] public int prefabId;

    public int SpiritCharacterId => spiritCharacterId;
    public int TypeId => typeId;
    public int PrefabId => prefabId;

    public SpiritData ToSpiritData() => new(typeId, subtypeId, subtype2Id, prefabId);
}
