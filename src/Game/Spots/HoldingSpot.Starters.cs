using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The initial objects of a spot: those that content puts below its point or space, and those added before its first frame.
public abstract partial class HoldingSpot
{
    /// <summary>Whether initial items reappear after they have been used up.</summary>
    public bool recycleStarterItem;

    /// <summary>Seconds until they reappear.</summary>
    public float recycleDelay;

    private readonly List<DraggableObject> starters = [];

    /// <summary>The initial positions of items that reappear, relative to the parent of the held objects.</summary>
    private readonly Dictionary<DraggableObject, Vector3> firstPositions = [];

    /// <summary>Items that are due to reappear, but have to wait.</summary>
    private readonly Queue<DraggableObject> waitingForRoom = [];

    /// <summary>Whether an item can reappear now. Where guests take up the room, it appears in front of the spot instead.</summary>
    private bool HasRoomForStarter => children.Count(static child => child is Item) < Capacity;

    /// <summary>Locks the initial objects until everything is awake, so that they don't fall and nothing else takes them.</summary>
    private void HoldStarters()
    {
        foreach (var child in GetChildParent().Children)
        {
            if (child.Get<DraggableObject>() is { } thing)
            {
                starters.Add(thing);
            }
        }

        // Some may have been moved elsewhere. Those of a newly spawned owner are below the spot, but not in an area yet.
        starters.RemoveAll(thing => !thing.Exists() || thing.IsHasParent
            || !(thing.Object.IsBelow(Object) || thing.Object.IsBelow(GetAreaParent()!.Object)));
        foreach (var thing in starters)
        {
            thing.Init(); // otherwise its own waking would make it loose again
            thing.LockMode();
        }
    }

    private void TakeStarters()
    {
        DraggableObject[] arriving = [.. starters];
        starters.Clear();
        foreach (var thing in arriving)
        {
            if (!thing.Exists() || thing.IsHasParent)
            {
                continue;
            }
            if (recycleStarterItem && thing is Item item)
            {
                firstPositions.Add(item, GetChildParent().ToLocalPoint(item.Position));
                item.OnRecycle.Add(RestoreLater);
            }
            thing.MoveToArea(); // it is loose if there is no room for it
            thing.NormalMode();
            if (thing is Character && Space is not null)
            {
                thing.KeepPlaceIn(GetChildParent()); // where the player left them; items make room
            }
            AddChild(thing, playAnimate: false, isNew: false);
        }
        if (sideBySide && Space is { } space)
        {
            FormRow(space, playAnimate: false); // only now, or the first object would be in the middle when the others are sorted in
        }
    }

    private void RestoreLater(DraggableObject item) => Stage.Tweens.Delay(recycleDelay, DelayedCall, () => Restore(item));

    private void Restore(DraggableObject item)
    {
        if (!item.Exists() || item.Object.IsActiveSelf || item.IsRemoving) // a quest may have brought it back already
        {
            return;
        }
        if (!HasRoomForStarter)
        {
            waitingForRoom.Enqueue(item);
            return;
        }
        item.Reappear(GetAreaParent()?.DraggableObjectParent, GetChildParent().ToWorldPoint(firstPositions[item]));
        AddChild(item, playAnimate: Object.IsActive && ControlSpotMode != ControlSpotMode.Lock);
    }

    private void RestoreWaiting()
    {
        while (HasRoomForStarter && waitingForRoom.TryDequeue(out var next))
        {
            Restore(next);
        }
    }
}
