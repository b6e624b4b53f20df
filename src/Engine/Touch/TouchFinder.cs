using System.Numerics;

namespace Marigold.Engine;

/// <summary>Finds the item that a finger touches: the front one at that point, or a small one next to it, as fingertips are wide.</summary>
public static class TouchFinder
{
    /// <summary>How far from its centre a finger also touches items that are smaller than <see cref="SmallSize"/>.</summary>
    private const float Radius = 24;
    private const float SmallSize = 90;

    /// <summary>How far from the drawing of a small item a finger still touches it, rather than what is behind it.</summary>
    private const float DrawingMargin = 12;

    [ThreadStatic]
    private static List<Collider>? underFinger;

    [ThreadStatic]
    private static List<Collider>? besideFinger;

    /// <summary>Returns the front item at this point of the world, even if it is switched off.</summary>
    public static TouchItem? FrontMost(Stage stage, Vector2 at) => FrontMost(stage, at, new(-1));

    /// <param name="among">Colliders outside this filter are ignored.</param>
    public static TouchItem? FrontMost(Stage stage, Vector2 at, ColliderFilter among)
    {
        var found = FindAt(stage, at, among);
        var front = FrontMost(found, ignored: null);
        if (front is { letsThrough: true } && FrontMost(found, ignored: front) is { } behind && behind.Object.Get<DragItem>() is not null)
        {
            return behind;
        }
        return front;
    }

    /// <summary>Returns the item that a new finger presses. A small button next to the finger wins over a large object behind it.</summary>
    public static TouchItem? FindPressed(Stage stage, Vector2 at)
    {
        var front = FrontMost(stage, at);
        if (front is null)
        {
            return FindSmallNearby(stage, at, under: null);
        }
        if (front.Object.Get<DragItem>() is not null)
        {
            return FindDragged(stage, at) ?? front;
        }
        var size = front.Object.Get<Collider>()!.Bounds.Size;
        bool isScenery = MathF.Min(size.X, size.Y) > 2 * SmallSize;
        return isScenery ? FindSmallNearby(stage, at, front, isDragged: false) ?? front : front;
    }

    /// <summary>
    /// Returns the front item that can be dragged and is drawn at this point, because others may only have a transparent corner there. Null if
    /// scenery is in front of it that doesn't let drags through.
    /// </summary>
    internal static TouchItem? FindDragged(Stage stage, Vector2 at)
    {
        var found = FindAt(stage, at, new(-1));
        found.RemoveAll(static collider => collider.Object.Get<TouchItem>() is { letsThrough: true } or { letsDragsThrough: true });
        while (FrontMost(found, ignored: null) is { } front && front.Object.Get<DragItem>() is not null)
        {
            var size = front.Object.Get<Collider>()!.Bounds.Size;
            if (IsDrawnAt(front.Object, at, margin: MathF.Max(size.X, size.Y) < SmallSize ? DrawingMargin : 0))
            {
                return front;
            }
            found.RemoveAll(collider => collider.Object == front.Object);
        }
        return null;
    }

    /// <summary>Returns the nearest small, visible item next to the finger that is in front of the item under the finger.</summary>
    /// <param name="isDragged">Whether to consider only items that can be dragged, or only items that can't; null for both.</param>
    internal static TouchItem? FindSmallNearby(Stage stage, Vector2 at, TouchItem? under, bool? isDragged = null)
    {
        TouchItem? nearest = null;
        float nearestDistance = float.PositiveInfinity;
        var found = besideFinger ??= [];
        stage.Physics.FindInCircle(at, Radius, new(-1), found);
        foreach (var collider in found)
        {
            var (middle, size) = (collider.Bounds.Center, collider.Bounds.Size);
            float distance = Vector2.Distance(at, middle);
            if (distance < nearestDistance && MathF.Max(size.X, size.Y) < SmallSize
                && collider.Object.Get<TouchItem>() is { IsEnabled: true } item
                && (isDragged is not { } wanted || wanted == item.Object.Get<DragItem>() is not null)
                && (under is null || DrawingOrder.IsInFront(item.Object, under.Object)) && FrontMost(stage, middle) == item)
            {
                (nearest, nearestDistance) = (item, distance);
            }
        }
        return nearest;
    }

    /// <summary>Returns all colliders at this point, except those that are cut off there. The next call reuses the list.</summary>
    private static List<Collider> FindAt(Stage stage, Vector2 at, ColliderFilter among)
    {
        var found = underFinger ??= [];
        stage.Physics.FindAt(at, among, found);
        for (int i = found.Count - 1; i >= 0; i--)
        {
            if (DrawingOrder.IsCutOff(found[i].Object, at))
            {
                found.RemoveAt(i);
            }
        }
        return found;
    }

    /// <summary>Whether the object has a drawing at this point, not counting other items that it carries.</summary>
    private static bool IsDrawnAt(SceneObject thing, Vector2 at, float margin)
    {
        if (thing.Get<Sprite>() is { color.A: > 0 } sprite && sprite.IsNear(at, margin))
        {
            return true;
        }
        foreach (var child in thing.Children)
        {
            if (child.IsActive && child.Get<TouchItem>() is null && IsDrawnAt(child, at, margin))
            {
                return true;
            }
        }
        return false;
    }

    private static TouchItem? FrontMost(List<Collider> found, TouchItem? ignored)
    {
        TouchItem? front = null;
        foreach (var collider in found)
        {
            if (collider.Object.Get<TouchItem>() is { } item && item != ignored && (front is null || DrawingOrder.IsInFront(item.Object, front.Object)))
            {
                front = item;
            }
        }
        return front;
    }
}
