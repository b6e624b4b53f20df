using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Art;

/// <summary>Finds the corners around what is drawn: a finger feels what lies between them, and not the empty corners of the picture.</summary>
internal static class Outline
{
    /// <summary>So many make a ball round enough.</summary>
    private const int Most = 12;

    /// <summary>What is clearer is a shine or a shadow.</summary>
    private const byte Solid = 100;

    /// <summary>In pixels of the painting. All of it, if nothing on it is solid.</summary>
    public static Vector2[] Around(Painting painting)
    {
        var left = new List<Vector2>();
        var right = new List<Vector2>();
        for (int y = 0; y < painting.Height; y++)
        {
            var row = MemoryMarshal.Cast<byte, Rgba>(painting.Row(y));
            int first = 0;
            int end = row.Length;
            while (first < end && row[first].A < Solid)
            {
                first++;
            }
            while (end > first && row[end - 1].A < Solid)
            {
                end--;
            }
            if (first < end)
            {
                Add(left, new(first, y), new(first, y + 1), side: 1);
                Add(right, new(end, y), new(end, y + 1), side: -1);
            }
        }
        if (left.Count == 0)
        {
            return [Vector2.Zero, new(0, painting.Height), new(painting.Width, painting.Height), new(painting.Width, 0)];
        }
        right.Reverse();
        return Simplify([.. left, .. right]);
    }

    /// <summary>Goes on down one side, and leaves out the dents.</summary>
    private static void Add(List<Vector2> way, Vector2 top, Vector2 bottom, int side)
    {
        foreach (var next in (ReadOnlySpan<Vector2>)[top, bottom])
        {
            while (way.Count > 1 && Turn(way[^2], way[^1], next) * side >= 0)
            {
                way.RemoveAt(way.Count - 1);
            }
            way.Add(next);
        }
    }

    /// <summary>Cuts off the flattest corners.</summary>
    private static Vector2[] Simplify(List<Vector2> ring)
    {
        while (ring.Count > Most)
        {
            ring.RemoveAt(Enumerable.Range(0, ring.Count)
                .MinBy(i => MathF.Abs(Turn(ring[(i + ring.Count - 1) % ring.Count], ring[i], ring[(i + 1) % ring.Count]))));
        }
        return [.. ring];
    }

    /// <summary>Twice the area of a triangle: below zero if the way turns to the one side, above if to the other.</summary>
    private static float Turn(Vector2 from, Vector2 over, Vector2 to)
    {
        var (a, b) = (over - from, to - over);
        return a.X * b.Y - a.Y * b.X;
    }
}
