/*
 * Turns an outline of either direction into convex pieces. Of drops straight corners, makes the
 * ring counter-clockwise and hands it to Split, which cuts it in two at a reflex corner and calls
 * itself on both halves until no such corner is left. Partner picks the other end of each cut. The
 * order matters: a right turn marks a reflex corner only once the ring runs counter-clockwise.
 */
using System.Numerics;

namespace Marigold.Engine;

/// <summary>Splits a polygon into convex ones with counter-clockwise corners.</summary>
internal static class ConvexParts
{
    public static List<Vector2[]> Of(ReadOnlySpan<Vector2> outline)
    {
        if (outline.Length < 3)
        {
            throw new ArgumentException("An outline needs three corners or more.");
        }
        var ring = WithoutStraightCorners(outline);
        if (Area(ring) < 0)
        {
            ring.Reverse();
        }
        var parts = new List<Vector2[]>();
        Split(ring, parts);
        return parts;
    }

    private static void Split(List<Vector2> ring, List<Vector2[]> parts)
    {
        int reflex = Enumerable.Range(0, ring.Count).FirstOrDefault(i => Turn(ring, i) < 0, -1);
        if (reflex < 0)
        {
            parts.Add([.. ring]);
            return;
        }
        int partner = Partner(ring, reflex);
        int first = Math.Min(reflex, partner);
        int last = Math.Max(reflex, partner);
        // Both halves keep both ends of the cut: with six corners and a cut from 1 to 4, they are
        // 1, 2, 3, 4 and 4, 5, 0, 1. As the partner is never a neighbour, each half is smaller
        // than the ring, so the recursion ends.
        Split(ring[first..(last + 1)], parts);
        Split([.. ring[last..], .. ring[..(first + 1)]], parts);
    }

    /// <summary>Returns the corner to cut to from a reflex one: the nearest that makes it convex, or else the nearest in sight.</summary>
    private static int Partner(List<Vector2> ring, int reflex)
    {
        var inSight = Enumerable.Range(0, ring.Count).Where(other => IsVisibleFrom(ring, reflex, other)).ToList();
        if (inSight.Count == 0)
        {
            throw new ArgumentException("An outline must not cross or touch itself.");
        }
        // False sorts before true, so a corner that removes the dent with one cut wins over a
        // nearer one that doesn't.
        return inSight.MinBy(other => (!MakesConvex(ring, reflex, ring[other]), Vector2.DistanceSquared(ring[reflex], ring[other])));
    }

    private static bool MakesConvex(List<Vector2> ring, int reflex, Vector2 to)
    {
        var (before, at, after) = Around(ring, reflex);
        return Turn(before, at, to) >= 0 && Turn(to, at, after) >= 0;
    }

    private static bool IsVisibleFrom(List<Vector2> ring, int reflex, int other)
    {
        int count = ring.Count;
        if (other == reflex || other == (reflex + 1) % count || reflex == (other + 1) % count)
        {
            return false;
        }
        var (before, at, after) = Around(ring, reflex);
        var to = ring[other];
        // To the right of both edges, or in line with them, the cut would start outside the
        // polygon.
        bool pointsOutside = Turn(before, at, to) <= 0 && Turn(at, after, to) <= 0;
        return !pointsOutside && !Enumerable.Range(0, count).Any(edge => Blocks(ring, edge, at, to));
    }

    /// <summary>Whether the edge that begins at a corner, or the corner at its end, blocks the line between two points.</summary>
    private static bool Blocks(List<Vector2> ring, int edge, Vector2 from, Vector2 to)
    {
        var start = ring[edge];
        var end = ring[(edge + 1) % ring.Count];
        // Each corner ends one edge, so testing the ends covers the whole ring. Products of zero
        // don't count, so edges that only share an end with the line don't block it.
        return LiesBetween(end, from, to)
            || (Turn(from, to, start) * Turn(from, to, end) < 0 && Turn(start, end, from) * Turn(start, end, to) < 0);
    }

    private static bool LiesBetween(Vector2 point, Vector2 from, Vector2 to) =>
        Turn(from, to, point) == 0 && Vector2.Dot(point - from, point - to) < 0;

    private static List<Vector2> WithoutStraightCorners(ReadOnlySpan<Vector2> outline)
    {
        List<Vector2> ring = [.. outline];
        // Goes backwards, so that a removal doesn't shift the corners still to be tested. Repeated
        // corners go too, as their turn is 0.
        for (int i = ring.Count - 1; i >= 0 && ring.Count > 3; i--)
        {
            if (Turn(ring, i) == 0)
            {
                ring.RemoveAt(i);
            }
        }
        return ring;
    }

    private static float Area(List<Vector2> ring)
    {
        float area = 0;
        for (int i = 1; i < ring.Count - 1; i++)
        {
            // Adds twice the signed area of a triangle: a counter-clockwise square of side 2 gives
            // 4 + 4 = 8. Only the sign is used.
            area += Turn(ring[0], ring[i], ring[i + 1]);
        }
        return area;
    }

    private static (Vector2 Before, Vector2 At, Vector2 After) Around(List<Vector2> ring, int i) =>
        (ring[(i + ring.Count - 1) % ring.Count], ring[i], ring[(i + 1) % ring.Count]);

    private static float Turn(List<Vector2> ring, int i)
    {
        var (before, at, after) = Around(ring, i);
        return Turn(before, at, after);
    }

    /// <summary>Positive for a turn to the left, negative for one to the right.</summary>
    private static float Turn(Vector2 a, Vector2 b, Vector2 c)
    {
        var ab = b - a;
        var bc = c - b;
        return ab.X * bc.Y - ab.Y * bc.X;
    }
}
