/*
 * Renders a DrawList in plain code and saves it as an image of 1280 by 720. Save paints the runs
 * in their order over a pale background, as later quads blend with what lies below them. For each
 * quad, Draw maps the pixels' centres back into the quad, reads the page's Film there and blends
 * the colour in. Quads have their origin in the middle with y up, while rows count down from the
 * top.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Driver;

/// <summary>
/// What a frame shows, drawn without a window or a graphics card, to be looked at. It leaves out what is painted in the game, and
/// the night.
/// </summary>
public static class Photo
{
    private const int Width = 1280;
    private const int Height = 720;

    public static void Save(DrawList picture, string path)
    {
        var pixels = new Vector4[Width * Height];
        Array.Fill(pixels, new(0.85f, 0.93f, 0.9f, 1));
        foreach (var run in picture.Runs)
        {
            if (run.Page is not PicturePage page)
            {
                continue;
            }
            // Read once and kept for later photos. Draw casts it to Film, so the page must not
            // hold another kind of upload.
            page.Uploaded ??= new Film(page.ReadPixels());
            for (int quad = run.FirstQuad; quad < run.FirstQuad + run.Quads; quad++)
            {
                Draw(pixels, picture.Vertices.AsSpan(quad * 4, 4), page, run);
            }
        }
        byte[] colors = new byte[pixels.Length * 3];
        for (int i = 0; i < pixels.Length; i++)
        {
            // Added light can exceed 1, hence the clamp. The extra 0.5 makes the cast round: 0.85
            // gives 217.25, stored as 217.
            var color = Vector4.Clamp(pixels[i], Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            (colors[i * 3], colors[i * 3 + 1], colors[i * 3 + 2]) = ((byte)color.X, (byte)color.Y, (byte)color.Z);
        }
        Png.Save(path, Width, Height, colors);
    }

    private static void Draw(Vector4[] pixels, ReadOnlySpan<Vertex> corners, Page page, in DrawRun run)
    {
        // Three corners are enough, as the quad is taken to be a parallelogram.
        var (origin, right, up) = (Flat(corners[0]), Flat(corners[1]) - Flat(corners[0]), Flat(corners[2]) - Flat(corners[0]));
        // A quad without any surface has no inverse and covers no pixel.
        if (!Matrix3x2.Invert(new(right.X, right.Y, up.X, up.Y, origin.X, origin.Y), out var toQuad))
        {
            return;
        }
        var tint = Unpack(corners[0].Color);
        var view = Box.Around(Vector2.Zero, new(Width, Height));
        var area = Around(origin, origin + right, origin + up, origin + right + up).Within(run.Clip ?? view).Within(view);
        for (int y = Row(area.Max.Y); y < Row(area.Min.Y); y++)
        {
            for (int x = Column(area.Min.X); x < Column(area.Max.X); x++)
            {
                // Tests the pixel's centre: column 0, row 0 is (-639.5, 359.5).
                var inQuad = Vector2.Transform(new(x + 0.5f - Width / 2, Height / 2 - y - 0.5f), toQuad);
                // The far edges are left out, so two adjoining quads don't both paint the pixels
                // on their common edge.
                if (inQuad.X is < 0 or >= 1 || inQuad.Y is < 0 or >= 1)
                {
                    continue;
                }
                var at = corners[0].At + (corners[1].At - corners[0].At) * inQuad.X + (corners[2].At - corners[0].At) * inQuad.Y;
                // Film counts from pixel centres, so 10.5 on the page becomes exactly pixel 10.
                var color = ((Film)page.Uploaded!).At(at.X * page.Width - 0.5f, at.Y * page.Height - 0.5f, page) * tint;
                color = new(color.AsVector3() * color.W, color.W);
                ref var below = ref pixels[y * Width + x];
                // Adding keeps all that is below; otherwise an opacity of 0.25 leaves 75% of it.
                below = color + below * (run.Blend == Blend.Add ? 1 : 1 - color.W);
            }
        }
    }

    private static Vector2 Flat(in Vertex corner) => new(corner.Position.X, corner.Position.Y);

    private static int Column(float x) => Math.Clamp((int)MathF.Round(x + Width / 2), 0, Width);

    private static int Row(float y) => Math.Clamp((int)MathF.Round(Height / 2 - y), 0, Height);

    private static Box Around(params ReadOnlySpan<Vector2> points)
    {
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        // The margin keeps rounding from cutting off border pixels; Draw's own test drops the
        // surplus.
        return new(min - Vector2.One, max + Vector2.One);
    }

    /// <summary>
    /// The lowest byte comes first: 0xFF0000FF gives (1, 0, 0, 1).
    /// </summary>
    private static Vector4 Unpack(uint color) =>
        new Vector4(color & 0xFF, color >> 8 & 0xFF, color >> 16 & 0xFF, color >> 24) / 255;

    /// <summary>The pixels of a page, kept where a window keeps its texture.</summary>
    private sealed class Film(byte[] bytes) : IDisposable
    {
        /// <summary>The colour between the four nearest pixels.</summary>
        public Vector4 At(float x, float y, Page page)
        {
            // A cast would round -0.5 up to 0 and make the weight negative. Floor gives -1 and a
            // weight of 0.5, and Pixel clamps the -1 to the edge.
            int left = (int)MathF.Floor(x);
            int top = (int)MathF.Floor(y);
            return Vector4.Lerp(
                Vector4.Lerp(Pixel(left, top, page), Pixel(left + 1, top, page), x - left),
                Vector4.Lerp(Pixel(left, top + 1, page), Pixel(left + 1, top + 1, page), x - left),
                y - top);
        }

        public void Dispose()
        {
        }

        private Vector4 Pixel(int x, int y, Page page) =>
            Unpack(BitConverter.ToUInt32(bytes, (Math.Clamp(y, 0, page.Height - 1) * page.Width + Math.Clamp(x, 0, page.Width - 1)) * 4));
    }
}
