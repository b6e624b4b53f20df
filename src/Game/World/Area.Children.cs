namespace Marigold.Game;

// The registered characters and items that belong to the area.
public sealed partial class Area
{
    private readonly List<DraggableObject> children = [];

    /// <summary>In order of arrival.</summary>
    public IReadOnlyList<DraggableObject> ChildObjects => children;

    /// <summary>Makes a registered object belong to this area, and to no other.</summary>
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
            Record!.Remove(thing.Target!.Value);
        }
        thing.objectEvents.OnDragEnd.Remove(Memo);
        thing.OnRemove.Remove(RemoveChild);
        children.Remove(thing);
    }
}
