using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Furniture that does something with the objects dropped over it, without holding them. Others are moved aside.</summary>
public abstract class DropTargetFurniture : Furniture
{
    /// <summary>The space that it takes up.</summary>
    [Required] public Collider extentCollider = null!;
    [Required] public Detector detector = null!;

    [Inline] public PushOut pushOut = new();

    /// <summary>The farthest depth at which objects are put down, relative to the furniture.</summary>
    protected virtual float MaxDepth => -1;

    protected override void InitObject()
    {
        base.InitObject();
        pushOut.Begin(this, extentCollider, MaxDepth);
    }

    protected override void OnObjectAwake() => WhenDroppedOn(detector, OnDropped, pushOut.OnEnteredWithoutFinger);

    /// <summary>Takes an object that was dropped over the detector, or returns false if it doesn't want it.</summary>
    protected abstract bool TryTake(DraggableObject thing);

    private void OnDropped(DraggableObject dropped)
    {
        if (!TryTake(dropped))
        {
            pushOut.BlockObject(dropped);
        }
    }
}
