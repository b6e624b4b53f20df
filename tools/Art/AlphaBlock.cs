namespace Marigold.Art;

/// <summary>
/// The opacity of 4 x 4 pixels in 8 bytes: two opacities, and for each pixel one of eight steps between them. If the first is the
/// smaller one, there are only six, and clear and solid besides.
/// </summary>
internal static class AlphaBlock
{
    private const int Solid = 255;

    public static void Pack(ReadOnlySpan<Rgba> pixels, Span<byte> block)
    {
        int least = Solid;
        int most = 0;
        int leastSoft = Solid;
        int mostSoft = 0;
        foreach (var pixel in pixels)
        {
            least = Math.Min(least, pixel.A);
            most = Math.Max(most, pixel.A);
            if (pixel.A is > 0 and < Solid)
            {
                leastSoft = Math.Min(leastSoft, pixel.A);
                mostSoft = Math.Max(mostSoft, pixel.A);
            }
        }
        ulong best = 0;
        if (least < most && Choose(pixels, most, least, out best) is var error and > 0 && leastSoft <= mostSoft
            && Choose(pixels, leastSoft, mostSoft, out ulong soft) < error)
        {
            (most, least, best) = (leastSoft, mostSoft, soft);
        }
        BitConverter.TryWriteBytes(block, best << 16 | (uint)least << 8 | (uint)most);
    }

    /// <summary>The step for each pixel, three bits each, and how far off they are.</summary>
    private static int Choose(ReadOnlySpan<Rgba> pixels, int first, int last, out ulong steps)
    {
        Span<int> between = stackalloc int[8];
        Engine.PixelBlocks.Opacities(first, last, between);
        steps = 0;
        int error = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            int nearest = 0;
            for (int step = 1; step < between.Length; step++)
            {
                if (Math.Abs(pixels[i].A - between[step]) < Math.Abs(pixels[i].A - between[nearest]))
                {
                    nearest = step;
                }
            }
            int off = pixels[i].A - between[nearest];
            error += off * off;
            steps |= (ulong)nearest << (3 * i);
        }
        return error;
    }
}
