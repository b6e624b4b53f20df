using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Reports when a drawing comes into view and when it leaves it.</summary>
public sealed class RendererDetector : Component
{
    public Event OnRendererBecameVisible { get; } = new();
    public Event OnRendererBecameInvisible { get; } = new();

    protected override void OnVisible() => OnRendererBecameVisible.Raise();

    protected override void OnInvisible() => OnRendererBecameInvisible.Raise();
}
