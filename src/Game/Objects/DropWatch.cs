using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tracks the objects that fingers hold over a detector, and reports those that are dropped there.</summary>
internal sealed class DropWatch(Detector detector, Action<DraggableObject> dropped)
{
    private readonly List<DraggableObject> carried = [];

    /// <summary>When its turn comes, if several candidates could take a dropped object.</summary>
    public TakerRank Rank { get; init; } = TakerRank.Place;

    /// <summary>Called with objects that enter the detector without a finger.</summary>
    public Action<DraggableObject>? EnteredWithoutFinger { get; init; }

    /// <summary>Called with true when a finger brings an object over the detector, and with false when it leaves.</summary>
    public Action<DraggableObject, bool>? Carried { get; init; }

    public void Begin()
    {
        detector.OnDetectorTriggerEnter.Add(OnEnter);
        detector.OnDetectorTriggerExit.Add(OnExit);
    }

    public void End()
    {
        detector.OnDetectorTriggerEnter.Remove(OnEnter);
        detector.OnDetectorTriggerExit.Remove(OnExit);
        carried.ToList().ForEach(StopTracking);
    }

    private void OnEnter(Collider met)
    {
        if (met.Object.Get<DraggableObject>() is not { } thing || carried.Contains(thing))
        {
            return;
        }
        if (thing.IsTouching)
        {
            carried.Add(thing);
            thing.AddTaker(Rank, Take, detector.detectorCollider);
            Carried?.Invoke(thing, true);
        }
        else
        {
            EnteredWithoutFinger?.Invoke(thing);
        }
    }

    private void OnExit(Collider left)
    {
        if (left.Object.Get<DraggableObject>() is { } thing)
        {
            StopTracking(thing);
        }
    }

    private void StopTracking(DraggableObject thing)
    {
        if (carried.Remove(thing))
        {
            thing.RemoveTaker(Take);
            Carried?.Invoke(thing, false);
        }
    }

    private void Take(DraggableObject thing)
    {
        StopTracking(thing);
        if (thing.IsUntaken && !DoubleDoor.IsCoveredByLeaf(detector.Object, thing.ReleasePoint))
        {
            dropped(thing);
        }
    }
}
