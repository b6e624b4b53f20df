using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door with two leaves that open independently.</summary>
public abstract class DoubleDoor : Door
{
    public bool starterLeftDoorState;
    public bool starterRightDoorState;

    /// <summary>Visible only while that leaf is open.</summary>
    public List<SceneObject?> childLeftSideObjects = [];
    public List<SceneObject?> childRightSideObjects = [];

    /// <summary>Raised after OnSetDoorState, with whether the leaf is open and whether the change was animated.</summary>
    public Event<bool, bool> OnSetLeftDoorState { get; } = new();
    public Event<bool, bool> OnSetRightDoorState { get; } = new();

    public bool IsLeftDoorOn => Left?.IsOpen ?? false;
    public bool IsRightDoorOn => Right?.IsOpen ?? false;
    public override bool IsOn => IsLeftDoorOn || IsRightDoorOn;

    private protected Leaf? Left { get; private set; }
    private protected Leaf? Right { get; private set; }

    /// <summary>Whether a closed leaf is in front of this point of an object that stands behind a double door.</summary>
    internal static bool IsCoveredByLeaf(SceneObject inside, Vector2 at) =>
        inside.GetInParents<DoubleDoor>() is { } door && (door.Left?.IsShutAt(at) == true || door.Right?.IsShutAt(at) == true);

    public override void SetDoorState(bool isOn, bool playAnimate)
    {
        if (!DeferUntilInit(ref starterLeftDoorState, isOn))
        {
            SetLeaves(isOn, isOn, playAnimate);
        }
        else
        {
            starterRightDoorState = isOn;
        }
    }

    private protected abstract (Leaf Left, Leaf Right) MakeLeaves();

    protected virtual void SetLeaves(bool left, bool right, bool playAnimate)
    {
        SetLeaf(Left!, left, playAnimate);
        SetLeaf(Right!, right, playAnimate);
    }

    protected override void Begin()
    {
        (Left, Right) = MakeLeaves();
        SetLeaves(starterLeftDoorState, starterRightDoorState, playAnimate: false);
    }

    private protected override void RaiseEvents(Leaf leaf, bool playAnimate)
    {
        base.RaiseEvents(leaf, playAnimate);
        (leaf == Left ? OnSetLeftDoorState : OnSetRightDoorState).Raise(leaf.IsOpen, playAnimate);
    }
}
