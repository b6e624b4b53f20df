using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// What a collider covers in the world: a circle, or convex parts that lie side by side. Built once in its object's own space
/// and then placed again whenever the object moves.
/// </summary>
internal sealed class Figure
{
    private readonly Vector2[] corners;
    private readonly Vector2[] placed;
    private readonly int[] partEnds;
    private readonly float radius;
    private float placedRadius;

    private Figure(Vector2[] corners, int[] partEnds, float radius)
    {
        this.corners = corners;
        this.partEnds = partEnds;
        this.radius = radius;
        placed = new Vector2[corners.Length];
    }

    /// <summary>The upright rectangle around the placed figure.</summary>
    public Box Bounds { get; private set; }

    private bool IsCircle => corners.Length == 1;
    private Vector2 Center => placed[0];
    private int PartCount => partEnds.Length;

    public static Figure Circle(float radius) => new([Vector2.Zero], [1], MathF.Abs(radius));

    public static Figure Rectangle(Vector2 size)
    {
        var half = Vector2.Abs(size) / 2;
        return new([-half, half with { Y = -half.Y }, half, half with { X = -half.X }], [4], 0);
    }

    /// <summary>Any outline that doesn't cross itself, in either direction, with or without dents.</summary>
    public static Figure Polygon(ReadOnlySpan<Vector2> outline)
    {
        var parts = ConvexParts.Of(outline);
        int[] ends = new int[parts.Count];
        int end = 0;
        for (int i = 0; i < ends.Length; i++)
        {
            end += parts[i].Length;
            ends[i] = end;
        }
        return new([.. parts.SelectMany(part => part)], ends, 0);
    }

    /// <summary>Catches up with the object. A circle stays one under uneven scale: the larger scale counts.</summary>
    public void Place(in Matrix3x2 toWorld, Vector2 offset)
    {
        var min = new Vector2(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = Vector2.Transform(corners[i] + offset, toWorld);
            placed[i] = corner;
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }
        float across = new Vector2(toWorld.M11, toWorld.M12).Length();
        float up = new Vector2(toWorld.M21, toWorld.M22).Length();
        placedRadius = radius * MathF.Max(across, up);
        Bounds = new(min - new Vector2(placedRadius), max + new Vector2(placedRadius));
        if (toWorld.GetDeterminant() < 0)
        {
            TurnPartsRound();
        }
    }

    public bool Contains(Vector2 point) => Bounds.Contains(point) && IsWithin(point, 0);

    /// <summary>Whether the figure comes as near to the point as the distance.</summary>
    public bool IsWithin(Vector2 point, float distance)
    {
        if (IsCircle)
        {
            float reach = placedRadius + distance;
            return Vector2.DistanceSquared(Center, point) <= reach * reach;
        }
        for (int i = 0; i < PartCount; i++)
        {
            if (Convex.IsWithin(Part(i), point, distance))
            {
                return true;
            }
        }
        return false;
    }

    public bool Meets(Figure other)
    {
        if (!Bounds.Meets(other.Bounds))
        {
            return false;
        }
        if (IsCircle)
        {
            return other.IsWithin(Center, placedRadius);
        }
        if (other.IsCircle)
        {
            return IsWithin(other.Center, other.placedRadius);
        }
        for (int i = 0; i < PartCount; i++)
        {
            for (int j = 0; j < other.PartCount; j++)
            {
                if (Convex.Meet(Part(i), other.Part(j)))
                {
                    return true;
                }
            }
        }
        return false;
    }

    /// <summary>Cuts the line to where it enters first; false if it passes by.</summary>
    public bool Cut(ref LineCut line)
    {
        if (!line.CutOutside(Bounds))
        {
            return false;
        }
        if (IsCircle)
        {
            return line.CutOutsideCircle(Center, placedRadius);
        }
        bool met = false;
        var first = line;
        for (int i = 0; i < PartCount; i++)
        {
            var cut = line;
            if (Convex.Cut(Part(i), ref cut) && (!met || cut.Start < first.Start))
            {
                met = true;
                first = cut;
            }
        }
        line = first;
        return met;
    }

    private Span<Vector2> Part(int index)
    {
        int start = index == 0 ? 0 : partEnds[index - 1];
        return placed.AsSpan(start, partEnds[index] - start);
    }

    /// <summary>Mirrored parts run clockwise; the tests want them the other way.</summary>
    private void TurnPartsRound()
    {
        for (int i = 0; i < PartCount; i++)
        {
            Part(i).Reverse();
        }
    }
}
