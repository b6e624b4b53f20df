/*
 * Turns one page of pixels into the bytes of all its mipmap levels, the largest first and end to
 * end. For each level, FindColors derives plain colours and a weight per pixel, which are copied
 * as they are or packed in blocks. Halve then shrinks the picture in place for the next level. It
 * works on the premultiplied pixels, not on the derived colours, so that clear pixels don't tint
 * the mean. The arrays for colours and weights are shared by all levels, so only their first width
 * * height entries belong to the current one.
 */
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Converts a page and its mipmaps to the format of graphics cards. Colours aren't premultiplied there, so that the edge of a drawing has
/// the colour of its inside, and only its opacity differs.
/// </summary>
internal static class PagePacker
{
    /// <summary>The weight of clear pixels next to an edge: graphics cards mix their colour into it.</summary>
    private const byte BesideEdge = 16;

    /// <param name="pixels">Premultiplied pixels, which are overwritten.</param>
    public static byte[] Pack(byte[] pixels, PixelLayout layout)
    {
        byte[] packed = new byte[layout.Size];
        var picture = MemoryMarshal.Cast<byte, Rgba>(pixels.AsSpan());
        var colors = new Rgba[picture.Length];
        byte[] weights = new byte[picture.Length];
        var to = packed.AsSpan();
        for (int level = 0; level < layout.Levels; level++)
        {
            var (width, height) = (layout.WidthOf(level), layout.HeightOf(level));
            FindColors(picture, width, height, colors, weights);
            if (layout.IsUncompressed)
            {
                MemoryMarshal.AsBytes(colors.AsSpan(0, width * height)).CopyTo(to);
            }
            else
            {
                PackBlocks(colors, weights, width, height, to);
            }
            // Moves on by the whole size of the level, even where PackBlocks has skipped clear
            // blocks.
            to = to[layout.SizeOf(level)..];
            Halve(picture, width, height);
        }
        return packed;
    }

    private static void PackBlocks(Rgba[] colors, byte[] weights, int width, int height, Span<byte> to)
    {
        Span<Rgba> pixels = stackalloc Rgba[PixelBlocks.Side * PixelBlocks.Side];
        Span<byte> blockWeights = stackalloc byte[pixels.Length];
        for (int top = 0; top < height; top += PixelBlocks.Side)
        {
            for (int left = 0; left < width; left += PixelBlocks.Side, to = to[PixelBlocks.Size..])
            {
                for (int i = 0; i < pixels.Length; i++)
                {
                    // Blocks that stick out over the right or lower edge repeat the last column or
                    // row. In a level one pixel wide, x is 0 for the whole block.
                    int x = Math.Min(left + i % PixelBlocks.Side, width - 1);
                    int y = Math.Min(top + i / PixelBlocks.Side, height - 1);
                    pixels[i] = colors[y * width + x];
                    blockWeights[i] = weights[y * width + x];
                }
                // Skipped blocks keep the zeros of the new array. A clear block that touches a
                // drawing isn't skipped, because FindColors gave the pixels beside the edge a
                // weight.
                if (blockWeights.ContainsAnyExcept((byte)0))
                {
                    // Opacity takes the first half of the block, colour the second.
                    AlphaBlock.Pack(pixels, to);
                    ColorBlock.Pack(pixels, blockWeights, to[(PixelBlocks.Size / 2)..]);
                }
            }
        }
    }

    /// <summary>Undoes the premultiplication. Clear pixels get the colour of the edge next to them.</summary>
    private static void FindColors(ReadOnlySpan<Rgba> picture, int width, int height, Rgba[] colors, byte[] weights)
    {
        for (int i = 0; i < width * height; i++)
        {
            var (r, g, b, a) = picture[i];
            weights[i] = a;
            // Solid pixels need no division, and for clear ones it would be a division by zero.
            colors[i] = a is 0 or 255 ? picture[i] : new(Divide(r, a), Divide(g, a), Divide(b, a), a);
        }
        // This pass looks for edges in the picture, not in the new colours, so the colour spreads
        // by one pixel and no further.
        for (int i = 0; i < width * height; i++)
        {
            if (picture[i].A == 0 && EdgeBeside(picture, width, height, i) is { A: > 0 } edge)
            {
                colors[i] = edge with { A = 0 };
                weights[i] = BesideEdge;
            }
        }
    }

    /// <summary>
    /// Adds up the pixel and its neighbours, up to nine, and divides by their total opacity, so
    /// that solid ones count more. Solid red beside half clear blue (128 of 255) gives red 170 and
    /// blue 85. The result has opacity 0 if all are clear.
    /// </summary>
    private static Rgba EdgeBeside(ReadOnlySpan<Rgba> picture, int width, int height, int place)
    {
        var (r, g, b, a) = (0, 0, 0, 0);
        for (int y = Math.Max(place / width - 1, 0); y <= Math.Min(place / width + 1, height - 1); y++)
        {
            for (int x = Math.Max(place % width - 1, 0); x <= Math.Min(place % width + 1, width - 1); x++)
            {
                var pixel = picture[y * width + x];
                (r, g, b, a) = (r + pixel.R, g + pixel.G, b + pixel.B, a + pixel.A);
            }
        }
        return a == 0 ? default : new(Divide(r, a), Divide(g, a), Divide(b, a), 255);
    }

    /// <summary>
    /// Rounds to the nearest value: 64 at opacity 128 becomes 128. The limit keeps the cast from
    /// wrapping around. The opacity must not be 0.
    /// </summary>
    private static byte Divide(int part, int opacity) => (byte)Math.Min((part * 255 + opacity / 2) / opacity, 255);

    /// <summary>Scales the picture to half its size, in place.</summary>
    private static void Halve(Span<Rgba> picture, int width, int height)
    {
        // Where a side is only one pixel long, the offset is 0 and the same pixel counts twice,
        // instead of one outside the level.
        int right = width > 1 ? 1 : 0;
        int below = height > 1 ? width : 0;
        int to = 0;
        for (int y = 0; y < Math.Max(height / 2, 1); y++)
        {
            // Writing never overtakes reading, which makes it possible to work in place. Each row
            // starts afresh, as an odd last column is left out: 5 columns become 2.
            int from = y * 2 * width;
            for (int x = 0; x < Math.Max(width / 2, 1); x++, from += 2)
            {
                var (a, b, c, d) = (picture[from], picture[from + right], picture[from + below], picture[from + below + right]);
                picture[to++] = new(Mean(a.R, b.R, c.R, d.R), Mean(a.G, b.G, c.G, d.G), Mean(a.B, b.B, c.B, d.B), Mean(a.A, b.A, c.A, d.A));
            }
        }
    }

    private static byte Mean(int a, int b, int c, int d) => (byte)((a + b + c + d + 2) / 4);
}
