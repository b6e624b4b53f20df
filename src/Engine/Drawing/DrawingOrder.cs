using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Decides what is drawn in front: the higher sorting layer, then the higher order, the smaller depth and finally the newer object.
/// A sorting group is compared with its siblings as a whole.
/// </summary>
internal static class DrawingOrder
{
    public static bool IsBehind(Drawable a, Drawable b) =>
        new SortKey(a.Layer, a.OrderNow, a.Depth, a.Object.Id).IsBehind(new(b.Layer, b.OrderNow, b.Depth, b.Object.Id));

    /// <summary>The nearest sorting group on the drawable's object or above it; for a group, only above it.</summary>
    public static SortingGroup? GroupAround(Drawable drawable)
    {
        var start = drawable is SortingGroup ? drawable.Object.Parent : drawable.Object;
        var group = start?.GetInParents<SortingGroup>();
        return drawable.outsideGroup && group is not null ? GroupAround(group) : group;
    }

    /// <summary>Whether a sorting group around the object clips it at this point of the world.</summary>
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

    /// <summary>Whether object a is in front of object b. Neither needs a drawable of its own.</summary>
    public static bool IsInFront(SceneObject a, SceneObject b)
    {
        if (a == b)
        {
            return false;
        }
        var (groupOfA, keyOfA) = (a.GetInParents<SortingGroup>(), SortKeyOf(a));
        var (groupOfB, keyOfB) = (b.GetInParents<SortingGroup>(), SortKeyOf(b));
        while (groupOfA != groupOfB)
        {
            // Go up from the more deeply nested one until both are in the same group.
            if (NestingOf(groupOfA) >= NestingOf(groupOfB))
            {
                (groupOfA, keyOfA) = (GroupAround(groupOfA!), SortKeyOf(groupOfA!));
            }
            else
            {
                (groupOfB, keyOfB) = (GroupAround(groupOfB!), SortKeyOf(groupOfB!));
            }
        }
        return keyOfB.IsBehind(keyOfA);
    }

    private static SortKey SortKeyOf(SceneObject at)
    {
        var drawn = at.Get<Drawable>();
        int order = drawn is null or SortingGroup ? 0 : drawn.OrderNow;
        return new(SortingLayer.Default, order, at.Position.Z, at.Id);
    }

    private static SortKey SortKeyOf(SortingGroup group) => new(group.layer, group.OrderNow, group.Position.Z, group.Object.Id);

    private static int NestingOf(SortingGroup? group)
    {
        int count = 0;
        for (; group is not null; group = GroupAround(group))
        {
            count++;
        }
        return count;
    }

    private readonly record struct SortKey(SortingLayer Layer, int Order, float Depth, int Id)
    {
        public bool IsBehind(in SortKey other)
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
