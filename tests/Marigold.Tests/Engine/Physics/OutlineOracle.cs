/*
 * Decides whether two outlines meet by comparing each edge of one with each edge of the other.
 * Meets first tests whether one encloses the other, then whether any two edges come within the sum
 * of the radii. JustTouches repeats this with small moves, to find results that rounding may tip.
 */
using System.Numerics;

namespace Marigold.Tests;

/// <summary>A slow reference for the physics that never splits outlines. A circle is one corner with a radius, a line is two.</summary>
internal sealed record OutlineOracle(Vector2[] Corners, float Radius = 0)
{
    private const float Epsilon = 0.02f;

    /// <summary>
    /// The last corner joins the first, so a single corner yields one edge of zero length.
    /// </summary>
    private IEnumerable<(Vector2 From, Vector2 To)> Edges => Corners.Select((corner, i) => (corner, Corners[(i + 1) % Corners.Length]));

    public bool Meets(OutlineOracle other)
    {
        double reach = Radius + other.Radius;
        // One corner is enough: an outline that lies partly inside has edges that cross, and the
        // distances find those.
        return Encloses(other.Corners[0]) || other.Encloses(Corners[0])
            || Edges.Any(a => other.Edges.Any(b => Distance(a.From, a.To, b.From, b.To) <= reach));
    }

    /// <summary>Whether the slightest move changes the result, so that rounding may decide either move.</summary>
    public bool JustTouches(OutlineOracle other)
    {
        Vector2[] moves = [new(Epsilon, 0), new(-Epsilon, 0), new(0, Epsilon), new(0, -Epsilon)];
        return moves.Select(move => Meets(other with { Corners = [.. other.Corners.Select(corner => corner + move)] })).Distinct().Count() > 1;
    }

    private bool Encloses(Vector2 point) => Edges.Count(edge => IsLeftOf(point, edge.From, edge.To)) % 2 == 1;

    private static bool IsLeftOf(Vector2 point, Vector2 a, Vector2 b) =>
        a.Y > point.Y != b.Y > point.Y && point.X < a.X + (double)(point.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y);

    private static double Distance(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        // Touching or collinear edges give a product of 0 and fall through to the end point
        // distances, which are then 0.
        bool cross = Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;
        return cross ? 0 : Math.Min(Math.Min(Distance(a, c, d), Distance(b, c, d)), Math.Min(Distance(c, a, b), Distance(d, a, b)));
    }

    private static double Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var along = to - from;
        float fraction = along == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - from, along) / along.LengthSquared(), 0, 1);
        return Vector2.Distance(point, from + along * fraction);
    }

    private static double Side(Vector2 from, Vector2 to, Vector2 point) =>
        ((double)to.X - from.X) * ((double)point.Y - from.Y) - ((double)to.Y - from.Y) * ((double)point.X - from.X);
}
