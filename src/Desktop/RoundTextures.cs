using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Makes two round white textures that are calculated rather than drawn.</summary>
internal static class RoundTextures
{
    /// <summary>The tip of a brush: a disc with a sharp edge at every size.</summary>
    public static Texture2D Disc(GraphicsDevice device)
    {
        const int Size = 128;
        var texture = new Texture2D(device, Size, Size, true, SurfaceFormat.Color);
        for (int level = 0, size = Size; size > 0; level++, size /= 2)
        {
            float radius = size / 2f;
            texture.SetData(level, null, Paint(size, distance => (1 - distance) * radius + 0.5f), 0, size * size);
        }
        return texture;
    }

    /// <summary>The light of a lamp: bright in the middle, fading out towards the edge.</summary>
    public static Texture2D Glow(GraphicsDevice device)
    {
        const int Size = 128;
        var texture = new Texture2D(device, Size, Size);
        texture.SetData(Paint(Size, DrawList.Glow));
        return texture;
    }

    private static uint[] Paint(int size, Func<float, float> opacityAt)
    {
        uint[] pixels = new uint[size * size];
        for (int i = 0; i < pixels.Length; i++)
        {
            float x = (i % size + 0.5f) / size * 2 - 1;
            float y = (i / size + 0.5f) / size * 2 - 1;
            uint opacity = (uint)(Math.Clamp(opacityAt(MathF.Sqrt(x * x + y * y)), 0, 1) * 255 + 0.5f);
            pixels[i] = opacity * 0x01010101;
        }
        return pixels;
    }
}
