namespace Marigold.Engine;

/// <summary>
/// What lies in front of what: sorting layer, order, depth (the smaller the nearer), and at last who came later. A group is compared
/// as one with what stands beside it.
/// </summary>
internal static class DrawingOrder
{
    public static bool IsBehind(Drawable a, Drawable b)
    {
        if (a.Layer != b.Layer)
        {
            return a.Layer < b.Layer;
        }
        if (a.OrderNow != b.OrderNow)
        {
            return a.OrderNow < b.OrderNow;
        }
        return a.Depth != b.Depth ? a.Depth > b.Depth : a.Object.Id < b.Object.Id;
    }

    /// <summary>The group to which something belongs: on its own object or above; for a group, above only.</summary>
    public static SortingGroup? GroupAround(Drawable drawable)
    {
        var start = drawable is SortingGroup ? drawable.Object.Parent : drawable.Object;
        var group = start?.GetInParents<SortingGroup>();
        return drawable.apart && group is not null ? GroupAround(group) : group;
    }

    /// <summary>Whether an object lies in front of another one, with or without pictures of their own.</summary>
    public static bool IsInFront(SceneObject a, SceneObject b)
    {
        if (a == b)
        {
            return false;
        }
        var (placeOfA, placeOfB) = (PlaceOf(a), PlaceOf(b));
        while (placeOfA.Group != placeOfB.Group)
        {
            // Go up on the deeper side until both are in the same group.
            if (DepthOf(placeOfA.Group) >= DepthOf(placeOfB.Group))
            {
                placeOfA = placeOfA.Group!.PlaceInGroup();
            }
            else
            {
                placeOfB = placeOfB.Group!.PlaceInGroup();
            }
        }
        return placeOfA.CompareTo(placeOfB) > 0;
    }

    private static Place PlaceOf(SceneObject at)
    {
        var drawn = at.Get<Drawable>();
        int order = drawn is null or SortingGroup ? 0 : drawn.OrderNow;
        return new(at.GetInParents<SortingGroup>(), SortingLayer.Default, order, at.Position.Z, at.Id);
    }

    private static Place PlaceInGroup(this SortingGroup group) =>
        new(GroupAround(group), group.layer, group.OrderNow, group.Position.Z, group.Object.Id);

    private static int DepthOf(SortingGroup? group)
    {
        int depth = 0;
        for (; group is not null; group = GroupAround(group))
        {
            depth++;
        }
        return depth;
    }

    private readonly record struct Place(SortingGroup? Group, SortingLayer Layer, int Order, float Depth, int Id)
    {
        public int CompareTo(Place other)
        {
            int byLayer = Layer.CompareTo(other.Layer);
            int byOrder = byLayer != 0 ? byLayer : Order.CompareTo(other.Order);
            int byDepth = byOrder != 0 ? byOrder : other.Depth.CompareTo(Depth);
            return byDepth != 0 ? byDepth : Id.CompareTo(other.Id);
        }
    }
}
