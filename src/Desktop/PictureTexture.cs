using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Takes pages of pictures to the graphics card as they are, with the smaller copies of them.</summary>
internal static class PictureTexture
{
    /// <summary>The graphics library takes only arrays. This one is used again and again.</summary>
    private static byte[] passing = [];

    public static Texture2D Make(GraphicsDevice device, PicturePage page)
    {
        var texture = new Texture2D(device, page.Width, page.Height, page.Layout.HasCopies, page.Layout.IsPlain ? SurfaceFormat.Color : SurfaceFormat.Dxt5);
        page.TakePixels(pixels =>
        {
            int start = 0;
            for (int level = 0; level < page.Layout.Levels; level++)
            {
                int size = page.Layout.SizeOf(level);
                if (passing.Length < size)
                {
                    passing = new byte[size];
                }
                pixels.Slice(start, size).CopyTo(passing);
                texture.SetData(level, null, passing, 0, size);
                start += size;
            }
        });
        return texture;
    }
}
