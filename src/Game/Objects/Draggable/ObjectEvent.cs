using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What happens to an object under a finger, for everybody who waits for it.</summary>
public sealed class ObjectEvent
{
    public Event<DraggableObject> OnClick { get; } = new();
    public Event<DraggableObject> OnDragStart { get; } = new();
    public Event<DraggableObject> OnDragEnd { get; } = new();
    public Event<DraggableObject> OnTouchStart { get; } = new();
    public Event<DraggableObject> OnTouchEnd { get; } = new();
    public Event<DraggableObject> OnDraggableModeChange { get; } = new();
}
