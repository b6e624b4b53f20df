/*
 * Judges items by its own switch, size limit and filter, and leaves everything else to the base
 * class's Accepts, while one capacity covers them all together.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot for several people, animals and items together.</summary>
public abstract class MixedSpot : GuestSpot
{
    public bool allowItem = true;
    [Inline] public ItemFilter itemFilter = new();
    public Vector2 maxItemSize = new(100);
    public int maxChildObject = 1;

    /// <summary>Whether it also takes objects that get there without a finger.</summary>
    public bool autoAddOnTrigger;

    protected override int Capacity => maxChildObject;

    /// <summary>
    /// Skipped when an object comes back through IHolder.Take, so a guest who is still busy can
    /// return.
    /// </summary>
    protected override bool CanBePlaced(DraggableObject thing) => thing is { State: ObjectState.Idle, IsDoingSomething: false };

    protected override bool Accepts(DraggableObject thing) => thing is Item item
        ? allowItem && IsSmallEnough(item, maxItemSize) && itemFilter.Allows(item)
        : base.Accepts(thing);

    protected override void OnEnteredWithoutFinger(DraggableObject entered)
    {
        if (!autoAddOnTrigger)
        {
            base.OnEnteredWithoutFinger(entered);
        }
        else if (entered.DraggableMode == DraggableMode.Normal && pushOut.IsOverlappingExtent(entered))
        {
            AddChild(entered, playAnimate: true);
        }
    }
}
