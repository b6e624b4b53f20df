using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What content puts on it stays there until somebody takes it: a cake on a table, cheese in the fridge.</summary>
public sealed class Surface : Component
{
    /// <summary>From one thing to the next: the later one stands in front.</summary>
    private const float Step = 0.01f;

    /// <summary>Who was moved farther by a quick finger has been taken.</summary>
    private const float Slip = 50;

    /// <summary>What still stands on it, and where.</summary>
    private readonly Dictionary<DraggableObject, Vector3> places = [];

    protected override void OnStart()
    {
        foreach (var child in Object.Children.ToArray())
        {
            if (child.Get<DraggableObject>() is { } thing)
            {
                places.Add(thing, thing.LocalPosition with { Z = -Step * (places.Count + 1) });
                thing.ChildMode();
                (thing as LivelyObject)?.HideShadows(true);
                thing.objectEvents.OnTouchStart.Add(Raise);
                thing.objectEvents.OnDragStart.Add(Give);
                thing.objectEvents.OnTouchEnd.Add(PutBack);
                PutBack(thing);
            }
        }
    }

    protected override void OnDestroy() => places.Keys.ToList().ForEach(Forget);

    /// <summary>Under a finger it comes before everything else, like all that is touched.</summary>
    private void Raise(DraggableObject thing) => thing.Object.SetParent(thing.GetAreaParent()?.DraggableObjectParent);

    private void PutBack(DraggableObject thing)
    {
        var place = places[thing];
        if (Vector2.Distance(Object.ToLocalPoint(thing.Position).AsVector2(), place.AsVector2()) > Slip)
        {
            Give(thing);
            return;
        }
        thing.Object.SetParent(Object);
        thing.LocalPosition = place;
    }

    private void Give(DraggableObject thing)
    {
        Forget(thing);
        (thing as LivelyObject)?.HideShadows(false);
        thing.NormalMode();
    }

    private void Forget(DraggableObject thing)
    {
        places.Remove(thing);
        thing.objectEvents.OnTouchStart.Remove(Raise);
        thing.objectEvents.OnDragStart.Remove(Give);
        thing.objectEvents.OnTouchEnd.Remove(PutBack);
    }
}
