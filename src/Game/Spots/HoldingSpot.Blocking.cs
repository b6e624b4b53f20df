using Marigold.Engine;

namespace Marigold.Game;

// The room that a spot takes up is kept free of what it doesn't hold.
public abstract partial class HoldingSpot
{
    [Inline] public PushOut pushOut = new();

    /// <summary>Moves it out of the spot's extent.</summary>
    public void BlockObject(DraggableObject thing) => pushOut.BlockObject(thing);

    /// <summary>Whether the line on which its feet stand crosses the extent.</summary>
    public bool IsOverlappingExtent(DraggableObject thing) => pushOut.IsOverlappingExtent(thing);

    /// <summary>Something has come over the detector without a finger.</summary>
    protected virtual void Meet(DraggableObject strayed) => pushOut.Meet(strayed);
}
