using System.Numerics;

namespace Marigold.Engine;

/// <summary>An axis-aligned rectangle, given by its lower left and upper right corners.</summary>
public readonly record struct Box(Vector2 Min, Vector2 Max)
{
    public const int SampleCount = SamplesPerSide * SamplesPerSide;
    private const int SamplesPerSide = 5;

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;

    /// <summary>A point of a grid over the box, to measure how much of it something covers.</summary>
    /// <param name="index">Less than <see cref="SampleCount"/>.</param>
    public Vector2 Sample(int index) =>
        Min + Size * (new Vector2(index % SamplesPerSide + 0.5f, index / SamplesPerSide + 0.5f) / SamplesPerSide);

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
