namespace Marigold.Art;

/// <summary>
/// Compresses the opacities of 4 x 4 pixels to 8 bytes: two opacities, and for each pixel one of eight steps from one to the other. If
/// the first opacity is the smaller one, there are only six steps, plus fully clear and fully solid.
/// </summary>
internal static class AlphaBlock
{
    private const int Solid = 255;

    public static void Pack(ReadOnlySpan<Rgba> pixels, Span<byte> block)
    {
        int lowest = Solid;
        int highest = 0;
        int lowestSoft = Solid;
        int highestSoft = 0;
        foreach (var pixel in pixels)
        {
            lowest = Math.Min(lowest, pixel.A);
            highest = Math.Max(highest, pixel.A);
            if (pixel.A is > 0 and < Solid)
            {
                lowestSoft = Math.Min(lowestSoft, pixel.A);
                highestSoft = Math.Max(highestSoft, pixel.A);
            }
        }
        ulong best = 0;
        if (lowest < highest && Choose(pixels, highest, lowest, out best) is var error and > 0 && lowestSoft <= highestSoft
            && Choose(pixels, lowestSoft, highestSoft, out ulong soft) < error)
        {
            (highest, lowest, best) = (lowestSoft, highestSoft, soft);
        }
        BitConverter.TryWriteBytes(block, best << 16 | (uint)lowest << 8 | (uint)highest);
    }

    /// <summary>Chooses the nearest step for each pixel, three bits each. Returns the sum of the squared errors.</summary>
    private static int Choose(ReadOnlySpan<Rgba> pixels, int first, int last, out ulong steps)
    {
        Span<int> opacities = stackalloc int[8];
        Engine.PixelBlocks.Opacities(first, last, opacities);
        steps = 0;
        int error = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            int nearest = 0;
            for (int step = 1; step < opacities.Length; step++)
            {
                if (Math.Abs(pixels[i].A - opacities[step]) < Math.Abs(pixels[i].A - opacities[nearest]))
                {
                    nearest = step;
                }
            }
            int difference = pixels[i].A - opacities[nearest];
            error += difference * difference;
            steps |= (ulong)nearest << (3 * i);
        }
        return error;
    }
}
