using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Furniture that does something with what a child lets go over it, and keeps nothing. What it doesn't want is moved aside.</summary>
public abstract class TakingFurniture : Furniture
{
    /// <summary>The room that it takes up.</summary>
    [Required] public Collider extentCollider = null!;
    [Required] public Detector detector = null!;

    /// <summary>Loose things that get here by themselves are moved aside, too.</summary>
    public bool autoBlockOnTrigger = true;
    public BlockMode blockMode;
    public bool blockLevitateObject;
    public bool continuousBlock = true;

    private PushOut? pushOut;

    /// <summary>So far before it things are put down at least.</summary>
    protected virtual float Ceiling => -1;

    protected override void InitObject()
    {
        base.InitObject();
        extentCollider.Enabled = false; // it is only asked
        pushOut = new(this, extentCollider)
        {
            Mode = blockMode,
            MovesFloating = blockLevitateObject,
            IsContinuous = continuousBlock,
            Ceiling = Ceiling,
        };
    }

    protected override void OnObjectAwake() => WhenDroppedOn(detector, Consider, Meet);

    /// <summary>Takes what was let go over the detector, or says that it doesn't want it.</summary>
    protected abstract bool Take(LivelyObject thing);

    private void Consider(DraggableObject dropped)
    {
        if (dropped is not LivelyObject { Holder: null } thing)
        {
            return; // a hand was faster
        }
        if (!Take(thing))
        {
            pushOut!.BlockObject(thing);
        }
    }

    private void Meet(DraggableObject strayed)
    {
        if (autoBlockOnTrigger)
        {
            pushOut!.BlockObject(strayed);
        }
    }
}
