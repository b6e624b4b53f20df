using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps a piece of the floor free of the kinds that content chooses.</summary>
public sealed class BlockArea : EnvironmentObject
{
    [Required] public Collider extentCollider = null!;
    [Required] public Detector detector = null!;

    /// <summary>Also what comes there by itself has to go.</summary>
    public bool autoBlockOnTrigger = true;

    /// <summary>That is drawn before everything else while it goes.</summary>
    public bool autoFocusZPosition;
    public BlockMode blockMode;
    public bool blockHuman = true;
    public bool blockAnimal = true;
    public bool blockSpirit = true;
    public bool blockItem = true;
    public bool blockLevitateObject;
    public bool continuousBlock = true;

    private PushOut? pushOut;

    [Operation]
    public void EnableDetector() => detector.detectorCollider.Enabled = true;

    [Operation]
    public void DisableDetector() => detector.detectorCollider.Enabled = false;

    /// <summary>Looks again at all that lies there.</summary>
    [Operation]
    public void RefreshDetector()
    {
        DisableDetector();
        EnableDetector();
    }

    protected override void InitObject()
    {
        base.InitObject();
        extentCollider.Enabled = false; // it is only asked
        pushOut = new(this, extentCollider)
        {
            Mode = blockMode,
            MovesFloating = blockLevitateObject,
            IsContinuous = continuousBlock,
            Ceiling = float.PositiveInfinity,
        };
    }

    protected override void OnObjectAwake() => WhenDroppedOn(detector, thing => Block(thing, isFocused: true), strayed =>
    {
        if (autoBlockOnTrigger)
        {
            Block(strayed, autoFocusZPosition);
        }
    });

    private void Block(DraggableObject thing, bool isFocused)
    {
        bool isMeant = thing switch
        {
            Human => blockHuman,
            Animal => blockAnimal,
            Spirit => blockSpirit,
            _ => blockItem,
        };
        if (isMeant)
        {
            pushOut!.BlockObject(thing, isFocused);
        }
    }
}
