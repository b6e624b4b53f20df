using System.Numerics;

namespace Marigold.Game;

/// <summary>What may stand on a thing, and where.</summary>
public sealed class ItemStackSpot
{
    /// <summary>So high above its lower edge.</summary>
    public float stackHeight = 15;

    /// <summary>Above 0 it is drawn before the thing.</summary>
    public int stackSortingOrder = 1;

    public AllowMode allowItemMode;
    public List<ItemType> customAllowItemTypes = [];
    public List<ItemData> customAllowItems = [];
    public Vector2 maxItemSize = new(100);

    /// <summary>Stands there from the start.</summary>
    public Item? starterStackItem;

    /// <summary>Whether it is of the right kind and not too large.</summary>
    public bool Accepts(Item item)
    {
        var size = item.GetSize(ObjectState.Stack);
        return size.X <= maxItemSize.X && size.Y <= maxItemSize.Y
            && allowItemMode.Allows(item.data.ToItemData(), customAllowItemTypes, customAllowItems);
    }
}
