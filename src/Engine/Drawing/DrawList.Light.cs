using System.Numerics;

namespace Marigold.Engine;

// World objects in front of the interface, such as a dragged item, are drawn after the window has lit the world. Their light is
// calculated here, per vertex.
public sealed partial class DrawList
{
    /// <summary>The brightness of a lamp at a distance, given as a fraction of its radius: 1 in the centre, fading smoothly to 0.</summary>
    public static float Glow(float distance) => Ease.Gentle.At(Math.Clamp(1 - distance, 0, 1));

    /// <summary>Lights all quads after the first <paramref name="firstQuads"/>, each vertex by its position.</summary>
    internal void ApplyLight(int firstQuads)
    {
        if (Daylight == Color.White)
        {
            return;
        }
        foreach (ref var corner in vertices.AsSpan(firstQuads * 4, (QuadCount - firstQuads) * 4))
        {
            var light = LightAt(corner.Position.AsVector2());
            uint alpha = corner.Color & OpaqueBlack;
            corner.Color = Dim(corner.Color, 0, light.X) | Dim(corner.Color, 8, light.Y) | Dim(corner.Color, 16, light.Z) | alpha;
        }
    }

    private Vector3 LightAt(Vector2 at)
    {
        var light = new Vector3(Daylight.R, Daylight.G, Daylight.B);
        for (int i = 0; i < lightCount; i++)
        {
            var lowerLeft = lights[i * 4].Position.AsVector2();
            var upperRight = lights[i * 4 + 3].Position.AsVector2();
            var middle = (lowerLeft + upperRight) / 2;
            float distance = Vector2.Distance(at, middle) / (middle.X - lowerLeft.X);
            if (distance < 1)
            {
                uint color = lights[i * 4].Color;
                light += (Vector3.One - light) * new Vector3(color & 0xFF, color >> 8 & 0xFF, color >> 16 & 0xFF) / 255 * Glow(distance);
            }
        }
        return light;
    }

    private static uint Dim(uint color, int shift, float light) =>
        (uint)((color >> shift & 0xFF) * light + 0.5f) << shift;
}
