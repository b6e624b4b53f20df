using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Exact tests on convex outlines that turn counter-clockwise. Touching counts as meeting. Outlines squeezed flat work too,
/// as long as their upright bounds were found to meet first.
/// </summary>
internal static class Convex
{
    public static bool Meet(ReadOnlySpan<Vector2> a, ReadOnlySpan<Vector2> b) =>
        !LiesBeyondAnEdge(b, a) && !LiesBeyondAnEdge(a, b);

    /// <summary>Whether the outline comes as near to the point as the distance.</summary>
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

            // Without a division, so that whole numbers that just touch are found to touch.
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

    /// <summary>Cuts away what of the line lies outside; false if nothing is left.</summary>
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

    /// <summary>Two convex outlines are apart exactly if an edge of one has all of the other on its far side.</summary>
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
