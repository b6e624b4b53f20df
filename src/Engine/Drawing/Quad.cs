using System.Numerics;

namespace Marigold.Engine;

/// <summary>Writes the corners of a quad: lower left, lower right, upper left, upper right.</summary>
public static class Quad
{
    /// <summary>The whole of a page, upright.</summary>
    public static void Write(Span<Vertex> corners, Box box, uint color)
    {
        corners[0] = new Vertex { Position = new Vector3(box.Min, 0), Color = color, At = new Vector2(0, 1) };
        corners[1] = new Vertex { Position = new Vector3(box.Max.X, box.Min.Y, 0), Color = color, At = new Vector2(1, 1) };
        corners[2] = new Vertex { Position = new Vector3(box.Min.X, box.Max.Y, 0), Color = color, At = new Vector2(0, 0) };
        corners[3] = new Vertex { Position = new Vector3(box.Max, 0), Color = color, At = new Vector2(1, 0) };
    }
}
