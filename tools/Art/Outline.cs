using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Art;

/// <summary>Finds a polygon around what is drawn, so that the game ignores touches in a picture's empty corners.</summary>
internal static class Outline
{
    /// <summary>Enough for a round ball.</summary>
    private const int MaxCorners = 12;

    /// <summary>The lowest opacity that counts. Anything clearer is a glow or a shadow.</summary>
    private const byte MinOpacity = 100;

    /// <summary>Returns the corners in pixels of the painting: those of the whole painting if nothing in it is solid.</summary>
    public static Vector2[] Around(Painting painting)
    {
        var left = new List<Vector2>();
        var right = new List<Vector2>();
        for (int y = 0; y < painting.Height; y++)
        {
            var row = MemoryMarshal.Cast<byte, Rgba>(painting.Row(y));
            int first = 0;
            int end = row.Length;
            while (first < end && row[first].A < MinOpacity)
            {
                first++;
            }
            while (end > first && row[end - 1].A < MinOpacity)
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

    /// <summary>Continues one side of the outline downwards, without dents.</summary>
    private static void Add(List<Vector2> corners, Vector2 top, Vector2 bottom, int side)
    {
        foreach (var next in (ReadOnlySpan<Vector2>)[top, bottom])
        {
            while (corners.Count > 1 && Turn(corners[^2], corners[^1], next) * side >= 0)
            {
                corners.RemoveAt(corners.Count - 1);
            }
            corners.Add(next);
        }
    }

    /// <summary>Removes the flattest corners until few enough are left.</summary>
    private static Vector2[] Simplify(List<Vector2> ring)
    {
        while (ring.Count > MaxCorners)
        {
            ring.RemoveAt(Enumerable.Range(0, ring.Count)
                .MinBy(i => MathF.Abs(Turn(ring[(i + ring.Count - 1) % ring.Count], ring[i], ring[(i + 1) % ring.Count]))));
        }
        return [.. ring];
    }

    /// <summary>Twice the area of the triangle. The sign tells in which direction the outline turns.</summary>
    private static float Turn(Vector2 from, Vector2 over, Vector2 to)
    {
        var (a, b) = (over - from, to - over);
        return a.X * b.Y - a.Y * b.X;
    }
}
