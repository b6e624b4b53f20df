using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Which items can stand on an item, and where.</summary>
public sealed class ItemStackSpot
{
    /// <summary>Height above the lower edge of the item.</summary>
    public float stackHeight = 15;

    /// <summary>Above 0, the stacked item is drawn in front of the lower one.</summary>
    public int stackSortingOrder = 1;

    [Inline] public ItemFilter itemFilter = new();
    public Vector2 maxItemSize = new(100);

    /// <summary>The item that stands there from the start.</summary>
    public Item? starterStackItem;

    /// <summary>Whether the item is of an allowed kind and not too large.</summary>
    public bool Accepts(Item item) => item.FitsInto(maxItemSize, ObjectState.Stack) && itemFilter.Allows(item);
}
