using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tracks the objects that fingers hold over a detector, and reports those that are dropped there.</summary>
internal sealed class DropWatch(Detector detector, Action<DraggableObject> handler)
{
    private readonly List<DraggableObject> hovering = [];

    /// <summary>When its turn comes, if there are several drop targets.</summary>
    public DropRank Rank { get; init; } = DropRank.Furniture;

    /// <summary>Called with objects that enter the detector without a finger.</summary>
    public Action<DraggableObject>? EnteredWithoutFinger { get; init; }

    /// <summary>Called with true when a finger brings an object over the detector, and with false when it leaves.</summary>
    public Action<DraggableObject, bool>? OnHoverChanged { get; init; }

    public void Begin()
    {
        detector.OnDetectorTriggerEnter.Add(OnEnter);
        detector.OnDetectorTriggerExit.Add(OnExit);
    }

    public void End()
    {
        detector.OnDetectorTriggerEnter.Remove(OnEnter);
        detector.OnDetectorTriggerExit.Remove(OnExit);
        hovering.ToList().ForEach(StopTracking);
    }

    private void OnEnter(Collider collider)
    {
        if (collider.Object.Get<DraggableObject>() is not { } thing || hovering.Contains(thing))
        {
            return;
        }
        if (thing.IsTouching)
        {
            hovering.Add(thing);
            thing.AddDropTarget(Rank, OnDropped, detector);
            OnHoverChanged?.Invoke(thing, true);
        }
        else
        {
            EnteredWithoutFinger?.Invoke(thing);
        }
    }

    private void OnExit(Collider collider)
    {
        if (collider.Object.Get<DraggableObject>() is { } thing)
        {
            StopTracking(thing);
        }
    }

    private void StopTracking(DraggableObject thing)
    {
        if (hovering.Remove(thing))
        {
            thing.RemoveDropTarget(OnDropped);
            OnHoverChanged?.Invoke(thing, false);
        }
    }

    private void OnDropped(DraggableObject thing)
    {
        StopTracking(thing);
        if (thing.IsUnclaimed && !DoubleDoor.IsCoveredByLeaf(detector.Object, thing.ReleasePoint))
        {
            handler(thing);
        }
    }
}
