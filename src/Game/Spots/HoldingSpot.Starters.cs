using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What stands in the spot from the start: all that hangs below its point or space in content, and what is added before it is awake.
public abstract partial class HoldingSpot
{
    /// <summary>What was there from the start grows again after it was used up.</summary>
    public bool recycleStarterItem;

    /// <summary>So many seconds later.</summary>
    public float recycleDelay;

    private readonly List<DraggableObject> starters = [];

    /// <summary>Where those that come back stood, on what its children hang on.</summary>
    private readonly Dictionary<DraggableObject, Vector3> firstPlaces = [];

    /// <summary>Those that found no room when they came back.</summary>
    private readonly Queue<DraggableObject> waiting = [];

    private void AddStarter(DraggableObject thing) => starters.Insert(0, thing);

    /// <summary>Nobody takes them, and they don't fall, until everybody is awake.</summary>
    private void HoldStarters()
    {
        foreach (var child in GetChildParent().Children)
        {
            if (child.Get<DraggableObject>() is { } thing)
            {
                starters.Add(thing);
            }
        }

        // Somebody else may have them by now. What comes into the world with its belongings isn't in an area yet.
        starters.RemoveAll(thing => !thing.Exists() || !(thing.Object.IsBelow(Object) || thing.Object.IsBelow(GetAreaParent()!.Object)));
        foreach (var thing in starters)
        {
            thing.Init(); // else its own waking would let it loose again
            thing.LockMode();
        }
    }

    private void TakeStarters()
    {
        foreach (var thing in starters)
        {
            if (!thing.Exists() || thing.IsHasParent)
            {
                continue;
            }
            if (recycleStarterItem && thing is Item item)
            {
                firstPlaces.Add(item, GetChildParent().ToLocalPoint(item.Position));
                item.OnRecycle.Add(ComeAgain);
            }
            thing.ComeOut(); // it is loose if there is no room for it
            thing.NormalMode();
            AddChild(thing, playAnimate: false);
        }
        starters.Clear();
    }

    private void ComeAgain(DraggableObject item) => Stage.Tweens.Delay(recycleDelay, DelayedCall, () => Restore(item));

    private void Restore(DraggableObject item)
    {
        if (!item.Exists())
        {
            return;
        }
        if (IsFull)
        {
            waiting.Enqueue(item);
            return;
        }
        item.GrowAgain(GetAreaParent()?.DraggableObjectParent, GetChildParent().ToWorldPoint(firstPlaces[item]));
        AddChild(item, Object.IsActive && ControlSpotMode != ControlSpotMode.Lock);
    }

    private void RestoreWaiting()
    {
        while (!IsFull && waiting.TryDequeue(out var next))
        {
            Restore(next);
        }
    }
}
