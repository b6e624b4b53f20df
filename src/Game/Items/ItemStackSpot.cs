using System.Numerics;

namespace Marigold.Game;

/// <summary>Which items can stand on an item, and where.</summary>
public sealed class ItemStackSpot
{
    /// <summary>Height above the lower edge of the item.</summary>
    public float stackHeight = 15;

    /// <summary>Above 0, the stacked item is drawn in front of the lower one.</summary>
    public int stackSortingOrder = 1;

    public AllowMode allowItemMode;
    public List<ItemType> customAllowItemTypes = [];
    public List<ItemData> customAllowItems = [];
    public Vector2 maxItemSize = new(100);

    /// <summary>The item that stands there from the start.</summary>
    public Item? starterStackItem;

    /// <summary>Whether the item is of an allowed kind and not too large.</summary>
    public bool Accepts(Item item) => item.FitsInto(maxItemSize, ObjectState.Stack)
        && allowItemMode.Allows(item.data.ToItemData(), customAllowItemTypes, customAllowItems);
}
