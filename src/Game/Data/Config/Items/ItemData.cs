/*
 * Holds the numbers of any kind of item and looks up its display name through ItemKinds.
 */
namespace Marigold.Game;

/// <summary>Identifies an item template. Content writes it as "Food/Apple" or "HeadGear/RobinHat".</summary>
public sealed record ItemData : IdPath
{
    public ItemData() : this(0, 0, 0, 0)
    {
    }

    public ItemData(int typeid, int subtypeid, int subtypeid2, int prefabid) : base(typeid, subtypeid, subtypeid2, prefabid)
    {
    }

    public string GetItemName()
    {
        // The type is checked as well, since Subtype2Id means a costume only for Human_Costume.
        // Underwear gets the unknown name even if its list has one.
        bool isUnderwear = TypeId == (int)ItemType.Human_Costume && Subtype2Id == (int)CostumeType.Underwear;
        return isUnderwear ? Unknown : ItemKinds.Names(TypeId, SubtypeId, Subtype2Id)?.NameOf(PrefabId) ?? Unknown;
    }
}
