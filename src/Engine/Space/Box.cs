using System.Numerics;

namespace Marigold.Engine;

/// <summary>An axis-aligned rectangle, given by its lower left and upper right corners.</summary>
public readonly record struct Box(Vector2 Min, Vector2 Max)
{
    private const int SamplesPerSide = 5;

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;

    /// <summary>Points on a grid, to measure how much of the box something covers.</summary>
    public IEnumerable<Vector2> Samples
    {
        get
        {
            for (int i = 0; i < SamplesPerSide * SamplesPerSide; i++)
            {
                yield return Min + Size * (new Vector2(i % SamplesPerSide + 0.5f, i / SamplesPerSide + 0.5f) / SamplesPerSide);
            }
        }
    }

    public static Box Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    /// <summary>The intersection of both boxes; empty if they don't overlap.</summary>
    public Box Intersect(Box other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    public bool Overlaps(Box other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y;
}
