using System.Numerics;

namespace Marigold.Engine;

/// <summary>Finds what is under a finger: what is seen there, or something small beside it, as fingertips are broad.</summary>
public static class Fingertip
{
    /// <summary>So far beside it a finger also feels what is smaller than <see cref="Small"/>.</summary>
    private const float Breadth = 24;
    private const float Small = 90;

    [ThreadStatic]
    private static List<Collider>? underFinger;

    [ThreadStatic]
    private static List<Collider>? besideFinger;

    /// <summary>The item that a finger at this place of the world would press, switched off or not.</summary>
    public static TouchItem? FrontMost(Stage stage, Vector2 at) => FrontMost(stage, at, new(-1));

    /// <param name="among">Only these are there.</param>
    public static TouchItem? FrontMost(Stage stage, Vector2 at, ColliderFilter among)
    {
        var found = underFinger ??= [];
        stage.Physics.FindAt(at, among, found);
        found.RemoveAll(collider => DrawingOrder.IsCutOff(collider.Object, at));
        var front = FrontMost(found, hidden: null);
        if (front is { letsThrough: true } && FrontMost(found, hidden: front) is { } behind && behind.Object.Get<DragItem>() is not null)
        {
            return behind;
        }
        return front;
    }

    /// <summary>What a finger presses that comes down there: a small button beside it rather than a large thing behind that.</summary>
    internal static TouchItem? Meeting(Stage stage, Vector2 at)
    {
        var front = FrontMost(stage, at);
        if (front is null)
        {
            return SmallBeside(stage, at, under: null);
        }
        var size = front.Object.Get<Collider>()!.Bounds.Size;
        bool isScenery = MathF.Min(size.X, size.Y) > 2 * Small && front.Object.Get<DragItem>() is null;
        return isScenery ? SmallBeside(stage, at, front, isDragged: false) ?? front : front;
    }

    /// <summary>The nearest small item that is seen beside the finger, in front of what lies under it.</summary>
    /// <param name="isDragged">Only what can be dragged, or only what can't.</param>
    internal static TouchItem? SmallBeside(Stage stage, Vector2 at, TouchItem? under, bool? isDragged = null)
    {
        TouchItem? nearest = null;
        float least = float.PositiveInfinity;
        var found = besideFinger ??= [];
        stage.Physics.FindInCircle(at, Breadth, new(-1), found);
        foreach (var collider in found)
        {
            var (middle, size) = (collider.Bounds.Center, collider.Bounds.Size);
            float distance = Vector2.Distance(at, middle);
            if (distance < least && MathF.Max(size.X, size.Y) < Small
                && collider.Object.Get<TouchItem>() is { IsEnabled: true } item
                && (isDragged is not { } wanted || wanted == item.Object.Get<DragItem>() is not null)
                && (under is null || DrawingOrder.IsInFront(item.Object, under.Object)) && FrontMost(stage, middle) == item)
            {
                (nearest, least) = (item, distance);
            }
        }
        return nearest;
    }

    private static TouchItem? FrontMost(List<Collider> found, TouchItem? hidden)
    {
        TouchItem? front = null;
        foreach (var collider in found)
        {
            if (collider.Object.Get<TouchItem>() is { } item && item != hidden && (front is null || DrawingOrder.IsInFront(item.Object, front.Object)))
            {
                front = item;
            }
        }
        return front;
    }
}
