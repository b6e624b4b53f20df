using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tells when a picture comes into view and goes out of it.</summary>
public sealed class RendererDetector : Component
{
    public Event OnRendererBecameVisible { get; } = new();
    public Event OnRendererBecameInvisible { get; } = new();

    protected override void OnVisible() => OnRendererBecameVisible.Raise();

    protected override void OnInvisible() => OnRendererBecameInvisible.Raise();
}
