namespace Marigold.Game;

// Who and what belongs to the area: those of the catalogues that count. They move on with the player, or wait here for her.
public sealed partial class Area
{
    private readonly List<DraggableObject> children = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<DraggableObject> ChildObjects => children;

    /// <summary>It belongs here from now on, and nowhere else.</summary>
    public void AddChild(DraggableObject thing)
    {
        if (children.Contains(thing) || thing.IsRemoving || !World.IsAuthentication(thing))
        {
            return;
        }
        World.RemoveFromAllArea(thing);
        World.RemoveCacheAndData(thing);
        children.Add(thing);
        thing.objectEvents.OnDragEnd.Add(Memo);
        thing.OnRemove.Add(RemoveChild);
        if (Record is { } record && record.Find(thing.Target!.Value) is null)
        {
            Memo(thing);
        }
    }

    public void RemoveChild(DraggableObject thing)
    {
        if (!children.Contains(thing))
        {
            return;
        }
        if (IsRemembered(thing))
        {
            Record!.Forget(thing.Target!.Value);
        }
        thing.objectEvents.OnDragEnd.Remove(Memo);
        thing.OnRemove.Remove(RemoveChild);
        children.Remove(thing);
    }
}
