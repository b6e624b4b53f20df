namespace Marigold.Game;

/// <summary>A thing that works on whatever it is held against, but only while a child carries it.</summary>
public abstract class HandheldItem : Item_Tool
{
    protected bool IsInHand => IsTouching && DraggableMode is DraggableMode.Normal or DraggableMode.Child;

    /// <summary>Switches on or off what it works with: it was taken up, put down, or has done something.</summary>
    protected abstract void RefreshWorkingEnd();

    protected override void OnModeChanged()
    {
        base.OnModeChanged();
        RefreshWorkingEnd();
    }

    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        RefreshWorkingEnd();
    }

    protected override void OnObjectTouchEnd()
    {
        base.OnObjectTouchEnd();
        RefreshWorkingEnd();
    }
}
