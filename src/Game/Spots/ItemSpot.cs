using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot for items only. Subclasses decide how they stand or hang in it.</summary>
public abstract class ItemSpot : HoldingSpot
{
    [Inline] public ItemFilter itemFilter = new();
    public Vector2 maxItemSize = new(100);
    public int maxChildItem = 1;

    public bool autoDropOldestItem;

    protected override int Capacity => maxChildItem;
    protected override bool MakesRoom => autoDropOldestItem;

    protected abstract ObjectState ItemState { get; }

    protected override ObjectState StateOf(DraggableObject thing) => ItemState;

    /// <summary>Whether an item of this kind can be put here.</summary>
    protected abstract bool Suits(Item item);

    protected override bool Accepts(DraggableObject thing) =>
        thing is Item { State: ObjectState.Idle, IsDoingSomething: false } item && Suits(item)
        && IsSmallEnough(item, maxItemSize) && itemFilter.Allows(item);
}
