using System.Runtime.InteropServices;
using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Takes pages of pictures to the graphics card, with smaller copies of them, so that small things look smooth, too.</summary>
internal static class PictureTexture
{
    public static Texture2D Make(GraphicsDevice device, PicturePage page)
    {
        var texture = new Texture2D(device, page.Width, page.Height, true, SurfaceFormat.Color);
        byte[] pixels = page.TakePixels();
        texture.SetData(0, null, pixels, 0, pixels.Length);
        int width = page.Width;
        int height = page.Height;
        for (int level = 1; level < texture.LevelCount; level++)
        {
            Halve(pixels, width, height);
            width = Math.Max(width / 2, 1);
            height = Math.Max(height / 2, 1);
            texture.SetData(level, null, pixels, 0, width * height * 4);
        }
        return texture;
    }

    /// <summary>Writes the half-sized picture over the start of the full one.</summary>
    private static void Halve(byte[] bytes, int width, int height)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        int right = width > 1 ? 1 : 0;
        int below = height > 1 ? width : 0;
        int to = 0;
        for (int y = 0; y < Math.Max(height / 2, 1); y++)
        {
            int from = y * 2 * width;
            for (int x = 0; x < Math.Max(width / 2, 1); x++, from += 2)
            {
                pixels[to++] = Mean(Mean(pixels[from], pixels[from + right]), Mean(pixels[from + below], pixels[from + below + right]));
            }
        }
    }

    /// <summary>The mean of all four bytes at once.</summary>
    private static uint Mean(uint a, uint b) => (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1);
}
