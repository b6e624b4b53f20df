using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Uploads picture pages to the graphics card as they are stored, with their mipmaps.</summary>
internal static class PictureTexture
{
    /// <summary>Reused for all uploads, because the graphics library accepts only arrays.</summary>
    private static byte[] buffer = [];

    public static Texture2D Make(GraphicsDevice device, PicturePage page)
    {
        var texture = new Texture2D(device, page.Width, page.Height, page.Layout.HasMipmaps, page.Layout.IsUncompressed ? SurfaceFormat.Color : SurfaceFormat.Dxt5);
        page.TakePixels(pixels =>
        {
            int start = 0;
            for (int level = 0; level < page.Layout.Levels; level++)
            {
                int size = page.Layout.SizeOf(level);
                if (buffer.Length < size)
                {
                    buffer = new byte[size];
                }
                pixels.Slice(start, size).CopyTo(buffer);
                texture.SetData(level, null, buffer, 0, size);
                start += size;
            }
        });
        return texture;
    }
}
