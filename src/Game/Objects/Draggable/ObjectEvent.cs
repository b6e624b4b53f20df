using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The events of an object: touches, drags, clicks and mode changes.</summary>
public sealed class ObjectEvent
{
    public Event<DraggableObject> OnClick { get; } = new();
    public Event<DraggableObject> OnDragStart { get; } = new();
    public Event<DraggableObject> OnDragEnd { get; } = new();
    public Event<DraggableObject> OnTouchStart { get; } = new();
    public Event<DraggableObject> OnTouchEnd { get; } = new();
    public Event<DraggableObject> OnDraggableModeChange { get; } = new();
}
