using Marigold.Engine;

namespace Marigold.Game;

// Who stands in front: the lower on the screen, the nearer. What is carried comes before everything.
public abstract partial class DraggableObject
{
    private const float FocusDepth = -400;

    private float? focusDepth;

    private Tag DelayedDepth => TagOf("_delayed-update-z-position");

    /// <summary>Takes the depth of the ground on which it stands, or will land.</summary>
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
        SetZPositionByBaseY(IsNoGravity ? foot.Y : Floor.Below(Stage, foot.X, foot.Y) ?? foot.Y);
    }

    /// <summary>Comes before everything else in the area.</summary>
    public void EnableFocusZPosition(float depth = FocusDepth)
    {
        focusDepth = depth;
        UpdateZPosition();
    }

    /// <summary>Goes back to its own depth, one step later.</summary>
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
