using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Reports what enters and leaves one collider, so that an object with several colliders can tell them apart.</summary>
public sealed class Detector : Component
{
    [Main, OwnPart(typeof(CircleCollider), typeof(BoxCollider), typeof(PolygonCollider))]
    public Collider detectorCollider = null!;

    public Event<Collider> OnDetectorTriggerEnter { get; } = new();
    public Event<Collider> OnDetectorTriggerExit { get; } = new();

    public bool IsInRange(Vector3 position) => detectorCollider?.Contains(new(position.X, position.Y)) ?? false;

    protected override void OnTriggerEnter(Collider other) => OnDetectorTriggerEnter.Raise(other);

    protected override void OnTriggerExit(Collider other) => OnDetectorTriggerExit.Raise(other);
}
