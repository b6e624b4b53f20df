namespace Marigold.Game;

/// <summary>Identifies an item.</summary>
public sealed class ItemInfo
{
    public const string Nameless = "?????";

    public string name = Nameless;

    /// <summary>This number and the next three identify the item's template, as in ItemData. They are derived from its name.</summary>
    public int typeId;
    public int subtypeId;
    public int subtype2Id;
    public int templateId;

    private int? specialItemId;

    /// <summary>Index in the catalogue of special items; -1 for an item of which there can be many.</summary>
    public int SpecialItemId => specialItemId ??= ItemConfig.SpecialItems.FindIndex(special => special.ItemData == ToItemData());

    public ItemData ToItemData() => new(typeId, subtypeId, subtype2Id, templateId);
}
