using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What content puts on it stays there until somebody takes it: a cake on a table, cheese in the fridge.</summary>
public sealed class Surface : Component
{
    /// <summary>From one thing to the next: the later one stands in front.</summary>
    private const float Step = 0.01f;

    private readonly List<DraggableObject> things = [];

    protected override void OnStart()
    {
        foreach (var child in Object.Children.ToArray())
        {
            if (child.Get<DraggableObject>() is { } thing)
            {
                things.Add(thing);
                thing.ChildMode();
                (thing as LivelyObject)?.HideShadows(true);
                thing.objectEvents.OnTouchStart.Add(Raise);
                thing.objectEvents.OnDragStart.Add(Give);
                thing.objectEvents.OnTouchEnd.Add(PutBack);
                PutBack(thing);
            }
        }
    }

    protected override void OnDestroy() => things.ToList().ForEach(Forget);

    /// <summary>Under a finger it comes before everything else, like all that is touched.</summary>
    private void Raise(DraggableObject thing) => thing.Object.SetParent(thing.GetAreaParent()?.DraggableObjectParent);

    private void PutBack(DraggableObject thing)
    {
        thing.Object.SetParent(Object);
        thing.LocalPosition = thing.LocalPosition with { Z = -Step * (things.IndexOf(thing) + 1) };
    }

    private void Give(DraggableObject thing)
    {
        Forget(thing);
        (thing as LivelyObject)?.HideShadows(false);
        thing.NormalMode();
    }

    private void Forget(DraggableObject thing)
    {
        things.Remove(thing);
        thing.objectEvents.OnTouchStart.Remove(Raise);
        thing.objectEvents.OnDragStart.Remove(Give);
        thing.objectEvents.OnTouchEnd.Remove(PutBack);
    }
}
