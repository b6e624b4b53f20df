using Marigold.Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Marigold.Desktop;

/// <summary>Takes pages of pictures to the graphics card as they are, with the smaller copies of them.</summary>
internal static class PictureTexture
{
    public static Texture2D Make(GraphicsDevice device, PicturePage page)
    {
        var texture = new Texture2D(device, page.Width, page.Height, true, page.Layout.IsPlain ? SurfaceFormat.Color : SurfaceFormat.Dxt5);
        byte[] pixels = page.TakePixels();
        int start = 0;
        for (int level = 0; level < page.Layout.Levels; level++)
        {
            int size = page.Layout.SizeOf(level);
            texture.SetData(level, null, pixels, start, size);
            start += size;
        }
        return texture;
    }
}
