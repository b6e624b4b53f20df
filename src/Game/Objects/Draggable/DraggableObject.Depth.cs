using Marigold.Engine;

namespace Marigold.Game;

// Depth: the lower an object is on the screen, the nearer it is. A carried object is in front of everything.
public abstract partial class DraggableObject
{
    private const float FocusDepth = -400;

    private float? focusDepth;

    private Tag DelayedDepth => TagOf("_delayed-update-z-position");

    /// <summary>Sets the depth to that of the ground on which the object stands or will land.</summary>
    public void UpdateZPosition()
    {
        if (DraggableMode != DraggableMode.Normal)
        {
            return;
        }
        if (focusDepth is { } depth)
        {
            Position = Position with { Z = depth };
            return;
        }
        var foot = GetBasePosition();
        SetZPositionByBaseY(IsNoGravity ? foot.Y : Floor.FindHeightBelow(Stage, foot.X, foot.Y) ?? foot.Y);
    }

    /// <summary>Moves the object in front of everything else in the area.</summary>
    public void EnableFocusZPosition(float depth = FocusDepth)
    {
        focusDepth = depth;
        UpdateZPosition();
    }

    /// <summary>Returns the object to its own depth, one physics step later.</summary>
    public void DisableFocusZPosition()
    {
        focusDepth = null;
        Stage.Tweens.Kill(DelayedDepth);
        Stage.Tweens.Delay(FrameClock.StepTime, DelayedDepth, UpdateZPosition);
    }

    public void EnableFocusSortingLayer() => sortingGroup.layer = SortingLayer.Focus;

    public void DisableFocusSortingLayer() => sortingGroup.layer = SortingLayer.Default;

    public void SetSortingOrder(int order) => sortingGroup.order = order;

    private void SetZPositionByBaseY(float y) => Position = Position with { Z = Floor.DepthAt(y - GetLevitateHeight()) };
}
