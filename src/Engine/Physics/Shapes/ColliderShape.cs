using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// The shape of a collider: a circle, or one or more convex parts. It is defined in the object's local space, and transformed to the world
/// whenever the object moves.
/// </summary>
internal sealed class ColliderShape
{
    private readonly Vector2[] corners;
    private readonly Vector2[] placed;
    private readonly int[] partEnds;
    private readonly float radius;
    private float placedRadius;

    private ColliderShape(Vector2[] corners, int[] partEnds, float radius)
    {
        this.corners = corners;
        this.partEnds = partEnds;
        this.radius = radius;
        placed = new Vector2[corners.Length];
    }

    /// <summary>The bounding box in the world.</summary>
    public Box Bounds { get; private set; }

    private bool IsCircle => corners.Length == 1;
    private Vector2 Center => placed[0];
    private int PartCount => partEnds.Length;

    public static ColliderShape Circle(float radius) => new([Vector2.Zero], [1], MathF.Abs(radius));

    public static ColliderShape Rectangle(Vector2 size)
    {
        var half = Vector2.Abs(size) / 2;
        return new([-half, half with { Y = -half.Y }, half, half with { X = -half.X }], [4], 0);
    }

    /// <summary>Creates a convex or concave polygon. Its corners can be in either direction, but its edges must not cross.</summary>
    public static ColliderShape Polygon(ReadOnlySpan<Vector2> outline)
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

    /// <summary>Transforms the shape to the world. A circle under an uneven scale stays one: the larger scale counts.</summary>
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
        float scaleX = new Vector2(toWorld.M11, toWorld.M12).Length();
        float scaleY = new Vector2(toWorld.M21, toWorld.M22).Length();
        placedRadius = radius * MathF.Max(scaleX, scaleY);
        Bounds = new(min - new Vector2(placedRadius), max + new Vector2(placedRadius));
        if (toWorld.GetDeterminant() < 0)
        {
            ReverseParts();
        }
    }

    public bool Contains(Vector2 point) => Bounds.Contains(point) && IsWithin(point, 0);

    /// <summary>Whether the point is inside the shape, or at most this far from it.</summary>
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

    public bool Meets(ColliderShape other)
    {
        if (!Bounds.Overlaps(other.Bounds))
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

    /// <summary>Cuts the line so that it starts where it first enters the shape. Returns false if it misses.</summary>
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

    /// <summary>Makes the corners of mirrored parts counter-clockwise again, as <see cref="Convex"/> expects them.</summary>
    private void ReverseParts()
    {
        for (int i = 0; i < PartCount; i++)
        {
            Part(i).Reverse();
        }
    }
}
