using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// What lies in front of what: sorting layer, order, depth (the smaller the nearer), and at last who came later. A group is compared
/// as one with what stands beside it.
/// </summary>
internal static class DrawingOrder
{
    public static bool IsBehind(Drawable a, Drawable b) =>
        new Place(a.Layer, a.OrderNow, a.Depth, a.Object.Id).IsBehind(new(b.Layer, b.OrderNow, b.Depth, b.Object.Id));

    /// <summary>The group to which something belongs: on its own object or above; for a group, above only.</summary>
    public static SortingGroup? GroupAround(Drawable drawable)
    {
        var start = drawable is SortingGroup ? drawable.Object.Parent : drawable.Object;
        var group = start?.GetInParents<SortingGroup>();
        return drawable.apart && group is not null ? GroupAround(group) : group;
    }

    /// <summary>Whether a row in which the object lies ends before this place of the world.</summary>
    public static bool IsCutOff(SceneObject thing, Vector2 at)
    {
        for (var group = thing.GetInParents<SortingGroup>(); group is not null; group = GroupAround(group))
        {
            if (group.clip is { } clip && !clip.Contains(group.Object.ToLocalPoint(at)))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Whether an object lies in front of another one, with or without pictures of their own.</summary>
    public static bool IsInFront(SceneObject a, SceneObject b)
    {
        if (a == b)
        {
            return false;
        }
        var (groupOfA, placeOfA) = (a.GetInParents<SortingGroup>(), PlaceOf(a));
        var (groupOfB, placeOfB) = (b.GetInParents<SortingGroup>(), PlaceOf(b));
        while (groupOfA != groupOfB)
        {
            // Go up on the deeper side until both are in the same group.
            if (GroupsAround(groupOfA) >= GroupsAround(groupOfB))
            {
                (groupOfA, placeOfA) = (GroupAround(groupOfA!), PlaceOf(groupOfA!));
            }
            else
            {
                (groupOfB, placeOfB) = (GroupAround(groupOfB!), PlaceOf(groupOfB!));
            }
        }
        return placeOfB.IsBehind(placeOfA);
    }

    private static Place PlaceOf(SceneObject at)
    {
        var drawn = at.Get<Drawable>();
        int order = drawn is null or SortingGroup ? 0 : drawn.OrderNow;
        return new(SortingLayer.Default, order, at.Position.Z, at.Id);
    }

    private static Place PlaceOf(SortingGroup group) => new(group.layer, group.OrderNow, group.Position.Z, group.Object.Id);

    private static int GroupsAround(SortingGroup? group)
    {
        int count = 0;
        for (; group is not null; group = GroupAround(group))
        {
            count++;
        }
        return count;
    }

    private readonly record struct Place(SortingLayer Layer, int Order, float Depth, int Id)
    {
        public bool IsBehind(in Place other)
        {
            if (Layer != other.Layer)
            {
                return Layer < other.Layer;
            }
            if (Order != other.Order)
            {
                return Order < other.Order;
            }
            return Depth != other.Depth ? Depth > other.Depth : Id < other.Id;
        }
    }
}
