namespace Marigold.Game;

/// <summary>A tool that works on whatever it is held against, but only while the player carries it.</summary>
public abstract class HandheldItem : Item_Tool
{
    /// <summary>Whether a finger holds the tool, rather than a character.</summary>
    protected bool IsInUse => IsTouching && DraggableMode is DraggableMode.Normal or DraggableMode.Child;

    /// <summary>Enables the part that does the work, or disables it. Called when the tool is picked up, put down or used.</summary>
    protected abstract void RefreshActivePart();

    protected override void OnModeChanged()
    {
        base.OnModeChanged();
        RefreshActivePart();
    }

    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        RefreshActivePart();
    }

    protected override void OnObjectTouchEnd()
    {
        base.OnObjectTouchEnd();
        RefreshActivePart();
    }
}
