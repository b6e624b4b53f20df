using System.Numerics;

namespace Marigold.Engine;

/// <summary>Writes the vertices of a quad that shows a whole page: lower left, lower right, upper left, upper right.</summary>
public static class Quad
{
    public static void Write(Span<Vertex> corners, Box box, uint color) => Write(corners, box, Matrix3x2.Identity, color);

    /// <param name="toView">The transform from the box's space to the view.</param>
    public static void Write(Span<Vertex> corners, Box box, in Matrix3x2 toView, uint color)
    {
        for (int i = 0; i < 4; i++)
        {
            var fraction = new Vector2(i % 2, i / 2);
            var corner = Vector2.Transform(box.Min + box.Size * fraction, toView);
            corners[i] = new Vertex { Position = new Vector3(corner, 0), Color = color, TexCoord = new Vector2(fraction.X, 1 - fraction.Y) };
        }
    }
}
