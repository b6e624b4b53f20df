using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps a part of the floor free of the kinds of objects that content chooses.</summary>
public sealed class BlockArea : EnvironmentObject
{
    [Required] public Collider extentCollider = null!;
    [Required] public Detector detector = null!;

    [Inline] public PushOut pushOut = new();

    /// <summary>Whether an object that got there without a finger is drawn in front of everything else while it is moved away.</summary>
    public bool autoFocusZPosition;
    public bool blockHuman = true;
    public bool blockAnimal = true;
    public bool blockSpirit = true;
    public bool blockItem = true;

    [Operation]
    public void EnableDetector() => detector.detectorCollider.Enabled = true;

    [Operation]
    public void DisableDetector() => detector.detectorCollider.Enabled = false;

    /// <summary>Makes the detector check everything inside it again.</summary>
    [Operation]
    public void RefreshDetector()
    {
        DisableDetector();
        EnableDetector();
    }

    protected override void InitObject()
    {
        base.InitObject();
        pushOut.Begin(this, extentCollider, float.PositiveInfinity);
    }

    protected override void OnObjectAwake() => WhenDroppedOn(detector, thing => Block(thing, isFocused: true), entered =>
    {
        if (pushOut.autoBlockOnTrigger)
        {
            Block(entered, autoFocusZPosition);
        }
    });

    private void Block(DraggableObject thing, bool isFocused)
    {
        bool isBlocked = thing switch
        {
            Human => blockHuman,
            Animal => blockAnimal,
            Spirit => blockSpirit,
            _ => blockItem,
        };
        if (isBlocked)
        {
            pushOut.BlockObject(thing, isFocused);
        }
    }
}
