namespace Marigold.Game;

/// <summary>Which items an object accepts, by type or by name.</summary>
public sealed class ItemFilter
{
    public AllowMode allowItemMode;
    public List<ItemType> customAllowItemTypes = [];
    public List<ItemData> customAllowItems = [];

    public bool Allows(Item item) => allowItemMode.Allows(item.data.ToItemData(), customAllowItemTypes, customAllowItems);
}
