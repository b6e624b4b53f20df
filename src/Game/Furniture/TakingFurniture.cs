using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Furniture that does something with what a child lets go over it, and keeps nothing. What it doesn't want is moved aside.</summary>
public abstract class TakingFurniture : Furniture
{
    /// <summary>The room that it takes up.</summary>
    [Required] public Collider extentCollider = null!;
    [Required] public Detector detector = null!;

    [Inline] public PushOut pushOut = new();

    /// <summary>So far before it things are put down at least.</summary>
    protected virtual float Ceiling => -1;

    protected override void InitObject()
    {
        base.InitObject();
        pushOut.Begin(this, extentCollider, Ceiling);
    }

    protected override void OnObjectAwake() => WhenDroppedOn(detector, Consider, pushOut.Meet);

    /// <summary>Takes what was let go over the detector, or says that it doesn't want it.</summary>
    protected abstract bool Take(DraggableObject thing);

    private void Consider(DraggableObject dropped)
    {
        if (!Take(dropped))
        {
            pushOut.BlockObject(dropped);
        }
    }
}
