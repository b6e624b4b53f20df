namespace Marigold.Game;

public sealed class ItemInfo
{
    public int typeId;
    public int subtypeId;
    public int subtype2Id;
    public int templateId;

    public ItemData ToItemData() => new(typeId, subtypeId, subtype2Id, templateId);
}
