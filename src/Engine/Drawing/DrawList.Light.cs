using System.Numerics;

namespace Marigold.Engine;

// Some things of the world are drawn above the interface, such as what a finger holds. The window's light no longer reaches them
// there, so it is worked out for each of their corners.
public sealed partial class DrawList
{
    /// <summary>How many quads there are so far.</summary>
    internal int Quads => quads;

    /// <summary>How bright a lamp is at a distance, 1 being its radius: full around it, and gone without an edge.</summary>
    public static float Glow(float distance) => Ease.Gentle.At(Math.Clamp(1 - distance, 0, 1));

    /// <summary>Gives all quads after the first ones the light of the places where they are.</summary>
    internal void LightAfter(int firstQuads)
    {
        if (Daylight == Color.White)
        {
            return;
        }
        foreach (ref var corner in vertices.AsSpan(firstQuads * 4, (quads - firstQuads) * 4))
        {
            var light = LightAt(corner.Position.AsVector2());
            uint opacity = corner.Color & Darkness;
            corner.Color = Dim(corner.Color, 0, light.X) | Dim(corner.Color, 8, light.Y) | Dim(corner.Color, 16, light.Z) | opacity;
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
