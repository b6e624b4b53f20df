namespace Marigold.Game;

/// <summary>Which thing it is.</summary>
public sealed class ItemInfo
{
    public const string Nameless = "?????";

    public string name = Nameless;

    /// <summary>Its place in the catalogue of items. It follows from the name of the template.</summary>
    public int typeId;
    public int subtypeId;
    public int subtype2Id;
    public int templateId;

    private int? specialItemId;

    /// <summary>The place in the catalogue of special items; -1 for a thing of which there can be many.</summary>
    public int SpecialItemId => specialItemId ??= ItemConfig.SpecialItems.FindIndex(special => special.ItemData == ToItemData());

    public ItemData ToItemData() => new(typeId, subtypeId, subtype2Id, templateId);
}
