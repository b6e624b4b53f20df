using Marigold.Engine;

namespace Marigold.Game;

// Keeps the space that a spot takes up free of objects that it doesn't hold.
public abstract partial class HoldingSpot
{
    [Inline] public PushOut pushOut = new();

    /// <summary>Moves an object out of the spot's extent.</summary>
    public void BlockObject(DraggableObject thing) => pushOut.BlockObject(thing);

    /// <summary>Whether the line along the object's feet crosses the extent.</summary>
    public bool IsOverlappingExtent(DraggableObject thing) => pushOut.IsOverlappingExtent(thing);

    /// <summary>Handles an object that got to the detector without a finger.</summary>
    protected virtual void OnEnteredWithoutFinger(DraggableObject entered) => pushOut.OnEnteredWithoutFinger(entered);
}
