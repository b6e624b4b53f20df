using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Exact tests for convex polygons with counter-clockwise corners. Polygons that just touch count as overlapping. Flat polygons without
/// an area work, too, if their bounding boxes are known to overlap.
/// </summary>
internal static class Convex
{
    public static bool Meet(ReadOnlySpan<Vector2> a, ReadOnlySpan<Vector2> b) =>
        !LiesBeyondAnEdge(b, a) && !LiesBeyondAnEdge(a, b);

    /// <summary>Whether the point is inside the polygon, or at most this far from it.</summary>
    public static bool IsWithin(ReadOnlySpan<Vector2> outline, Vector2 point, float distance)
    {
        bool inside = true;
        var from = outline[^1];
        foreach (var to in outline)
        {
            var edge = to - from;
            var away = point - from;
            float along = Vector2.Dot(away, edge);
            float length = edge.LengthSquared();
            float beyond = Vector2.Dot(away, Outward(from, to));
            inside &= beyond < 0;

            // Avoids a division, so that the result is exact for whole numbers.
            bool near = along >= 0 && along <= length && length > 0
                ? beyond * beyond <= distance * distance * length
                : away.LengthSquared() <= distance * distance;
            if (near)
            {
                return true;
            }
            from = to;
        }
        return inside;
    }

    /// <summary>Cuts off the parts of the line outside the polygon. Returns false if nothing is left.</summary>
    public static bool Cut(ReadOnlySpan<Vector2> outline, ref LineCut line)
    {
        var from = outline[^1];
        foreach (var to in outline)
        {
            if (!line.CutBeyond(from, Outward(from, to)))
            {
                return false;
            }
            from = to;
        }
        return true;
    }

    /// <summary>Whether all corners are outside one edge of the outline. Convex polygons are apart only if this is true for one.</summary>
    private static bool LiesBeyondAnEdge(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> outline)
    {
        var from = outline[^1];
        foreach (var to in outline)
        {
            if (LiesBeyond(corners, from, Outward(from, to)))
            {
                return true;
            }
            from = to;
        }
        return false;
    }

    private static bool LiesBeyond(ReadOnlySpan<Vector2> corners, Vector2 edge, Vector2 outward)
    {
        foreach (var corner in corners)
        {
            if (Vector2.Dot(corner - edge, outward) <= 0)
            {
                return false;
            }
        }
        return true;
    }

    private static Vector2 Outward(Vector2 from, Vector2 to) => new(to.Y - from.Y, from.X - to.X);
}
