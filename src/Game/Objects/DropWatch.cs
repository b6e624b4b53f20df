using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Knows what fingers carry over a detector, and tells when one of them lets go there.</summary>
internal sealed class DropWatch(Detector detector, Action<DraggableObject> dropped)
{
    private readonly List<DraggableObject> carried = [];

    /// <summary>When its turn comes.</summary>
    public Taker Rank { get; init; } = Taker.Place;

    /// <summary>Hears of what comes over the detector without a finger.</summary>
    public Action<DraggableObject>? Strayed { get; init; }

    /// <summary>Hears when a finger brings something over the detector, and when it isn't there any more.</summary>
    public Action<DraggableObject, bool>? Carried { get; init; }

    public void Begin()
    {
        detector.OnDetectorTriggerEnter.Add(Meet);
        detector.OnDetectorTriggerExit.Add(LoseSight);
    }

    public void End()
    {
        detector.OnDetectorTriggerEnter.Remove(Meet);
        detector.OnDetectorTriggerExit.Remove(LoseSight);
        carried.ToList().ForEach(Forget);
    }

    private void Meet(Collider met)
    {
        if (met.Object.Get<DraggableObject>() is not { } thing || carried.Contains(thing))
        {
            return;
        }
        if (thing.IsTouching)
        {
            carried.Add(thing);
            thing.Notice(Rank, Take, detector.detectorCollider);
            Carried?.Invoke(thing, true);
        }
        else
        {
            Strayed?.Invoke(thing);
        }
    }

    private void LoseSight(Collider left)
    {
        if (left.Object.Get<DraggableObject>() is { IsTouching: true } thing)
        {
            Forget(thing);
        }
    }

    private void Forget(DraggableObject thing)
    {
        if (carried.Remove(thing))
        {
            thing.Overlook(Take);
            Carried?.Invoke(thing, false);
        }
    }

    private void Take(DraggableObject thing)
    {
        Forget(thing);
        if (thing.IsToBeHad && !DoubleDoor.Shuts(detector.Object, thing.PlaceLetGo))
        {
            dropped(thing);
        }
    }
}
