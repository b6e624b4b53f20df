/*
 * Rasterizes the quads of a draw list on the processor, either into a PNG file or at single points
 * for a check. QuadsOf turns the runs into quads in drawing order and loads the pixels of their
 * pages on first use. Quad.Cover then blends one quad over one pixel, so both ways of drawing
 * share the same sampling and blending. View coordinates have their origin in the centre and y
 * pointing up, while rows count downwards from the top.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Driver;

/// <summary>Draws a frame without a graphics card. Leaves out textures painted at run time, and the night.</summary>
public static class SoftwareRenderer
{
    private const int Width = 1280;
    private const int Height = 720;

    public static void Save(DrawList picture, string path)
    {
        var pixels = new Vector4[Width * Height];
        Array.Fill(pixels, new(0.85f, 0.93f, 0.9f, 1));
        foreach (var quad in QuadsOf(picture))
        {
            // Cuts off what lies outside the image, so that only covered pixels are visited.
            var area = quad.Bounds.Intersect(Box.Around(Vector2.Zero, new(Width, Height)));
            // Starts at Max.Y because y points up: a top of 360 is row 0 and a bottom of -360 is
            // row 720, which is excluded.
            for (int y = Row(area.Max.Y); y < Row(area.Min.Y); y++)
            {
                for (int x = Column(area.Min.X); x < Column(area.Max.X); x++)
                {
                    // Samples the centre of the pixel: column 0 and row 0 give (-639.5, 359.5).
                    quad.Cover(ref pixels[y * Width + x], new(x + 0.5f - Width / 2, Height / 2 - y - 0.5f));
                }
            }
        }
        byte[] colors = new byte[pixels.Length * 3];
        for (int i = 0; i < pixels.Length; i++)
        {
            // The cast cuts off the fraction, so adding a half rounds to the nearest value; 1
            // becomes 255.5 and then 255.
            var color = Vector4.Clamp(pixels[i], Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            (colors[i * 3], colors[i * 3 + 1], colors[i * 3 + 2]) = ((byte)color.X, (byte)color.Y, (byte)color.Z);
        }
        Png.Save(path, Width, Height, colors);
    }

    /// <summary>The colours of a frame at some points of the view.</summary>
    public static Vector4[] ColorsAt(DrawList picture, Vector2[] places)
    {
        // Starts from transparent black, not from the background colour that Save uses.
        var colors = new Vector4[places.Length];
        foreach (var quad in QuadsOf(picture))
        {
            for (int i = 0; i < places.Length; i++)
            {
                if (quad.Bounds.Contains(places[i]))
                {
                    quad.Cover(ref colors[i], places[i]);
                }
            }
        }
        return colors;
    }

    private static IEnumerable<Quad> QuadsOf(DrawList picture)
    {
        // The order matters, since each quad is blended over the ones before it.
        for (int i = 0; i < picture.Runs.Length; i++)
        {
            var run = picture.Runs[i];
            if (run.Page is not PicturePage page)
            {
                continue;
            }
            // Kept on the page, so that later frames don't read the pixels again. Cover relies on
            // finding this type here.
            page.Uploaded ??= new PagePixels(page.ReadPixels());
            for (int quad = run.FirstQuad; quad < run.FirstQuad + run.Quads; quad++)
            {
                // Each quad has four vertices of its own: quad 3 uses vertices 12 to 15.
                yield return new(picture.Vertices.AsSpan(quad * 4, 4), page, run);
            }
        }
    }

    private static Vector2 Flat(in Vertex corner) => new(corner.Position.X, corner.Position.Y);

    private static int Column(float x) => Math.Clamp((int)MathF.Round(x + Width / 2), 0, Width);

    private static int Row(float y) => Math.Clamp((int)MathF.Round(Height / 2 - y), 0, Height);

    /// <summary>
    /// The box around the points, widened by one on each side so that rounding to whole pixels
    /// can't cut off an edge. Cover does the exact test. Needs at least one point.
    /// </summary>
    private static Box Around(params ReadOnlySpan<Vector2> points)
    {
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return new(min - Vector2.One, max + Vector2.One);
    }

    /// <summary>
    /// Red is in the lowest byte and alpha in the highest: 0xFF0000FF becomes (1, 0, 0, 1).
    /// </summary>
    private static Vector4 Unpack(uint color) =>
        new Vector4(color & 0xFF, color >> 8 & 0xFF, color >> 16 & 0xFF, color >> 24) / 255;

    /// <summary>One textured quad of a frame.</summary>
    private readonly struct Quad
    {
        /// <summary>
        /// Maps a point of the view to the quad's own coordinates, which run from 0 to 1 along both
        /// sides.
        /// </summary>
        private readonly Matrix3x2 toQuad;
        private readonly Vector2 at;
        private readonly Vector2 right;
        private readonly Vector2 up;
        private readonly Vector4 tint;
        private readonly Page page;
        private readonly bool isLight;

        public Quad(ReadOnlySpan<Vertex> corners, Page page, in DrawRun run)
        {
            this.page = page;
            isLight = run.Blend == Blend.Add;
            // The first corner's colour is used for the whole quad.
            tint = Unpack(corners[0].Color);
            (at, right, up) = (corners[0].TexCoord, corners[1].TexCoord - corners[0].TexCoord, corners[2].TexCoord - corners[0].TexCoord);
            var (origin, toRight, toTop) = (Flat(corners[0]), Flat(corners[1]) - Flat(corners[0]), Flat(corners[2]) - Flat(corners[0]));
            // Corner 0 is the origin, and corners 1 and 2 span the two sides; the fourth follows
            // from them. A quad without area has no inverse, and its Bounds keep their default
            // value.
            if (Matrix3x2.Invert(new(toRight.X, toRight.Y, toTop.X, toTop.Y, origin.X, origin.Y), out toQuad))
            {
                var bounds = Around(origin, origin + toRight, origin + toTop, origin + toRight + toTop);
                Bounds = run.Clip is { } clip ? bounds.Intersect(clip) : bounds;
            }
        }

        /// <summary>The part of the view that it covers.</summary>
        public Box Bounds { get; }

        /// <summary>Blends its colour at a point of the view over the colour below.</summary>
        public void Cover(ref Vector4 below, Vector2 point)
        {
            var inQuad = Vector2.Transform(point, toQuad);
            // The far edges are excluded, so a pixel on the border of two adjoining quads isn't
            // blended twice.
            if (inQuad.X is < 0 or >= 1 || inQuad.Y is < 0 or >= 1)
            {
                return;
            }
            var place = at + right * inQuad.X + up * inQuad.Y;
            // At expects pixel centres at whole numbers, hence the half. On a page 4 pixels wide,
            // 0.5 becomes 1.5, halfway between pixels 1 and 2.
            var color = ((PagePixels)page.Uploaded!).At(place.X * page.Width - 0.5f, place.Y * page.Height - 0.5f, page) * tint;
            // Multiplies by alpha first, as the blending below adds the colour without weighting
            // it.
            color = new(color.AsVector3() * color.W, color.W);
            // Light adds to what is below without dimming it. Otherwise a colour with alpha 0.25
            // leaves three quarters of it.
            below = color + below * (isLight ? 1 : 1 - color.W);
        }
    }

    /// <summary>The pixels of a page, stored in place of its texture.</summary>
    private sealed class PagePixels(byte[] bytes) : IDisposable
    {
        /// <summary>Interpolates between the four nearest pixels.</summary>
        public Vector4 At(float x, float y, Page page)
        {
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

        /// <summary>
        /// Coordinates beyond the page repeat its edge pixels, so At may ask for neighbours
        /// outside. Each pixel takes four bytes.
        /// </summary>
        private Vector4 Pixel(int x, int y, Page page) =>
            Unpack(BitConverter.ToUInt32(bytes, (Math.Clamp(y, 0, page.Height - 1) * page.Width + Math.Clamp(x, 0, page.Width - 1)) * 4));
    }
}
