/*
 * Turns 4 x 4 weighted pixels into a colour block. Pack first merges equal visible colours and
 * adds up their weights, so that the search handles each colour once. A block with fewer than two
 * colours is answered from tables that are made once. Otherwise Find alternates Try, which gives
 * each colour its nearest step, with Fit, which works out better end colours from those steps. The
 * fields first, last, steps and error hold the best attempt so far, and after construction only
 * Try replaces them.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Compresses the colours of 4 x 4 pixels to 8 bytes: two 16-bit colours, and for each pixel one of four steps from one to the other.
/// Most of the work is to find the two colours that fit best.
/// </summary>
internal ref struct ColorBlock
{
    /// <summary>For blocks of a single colour: the two coarse values whose mixture comes closest to each brightness.</summary>
    private static readonly (byte First, byte Last)[] FineRed = Mixtures(Color565.MaxRed);
    private static readonly (byte First, byte Last)[] FineGreen = Mixtures(Color565.MaxGreen);

    private readonly Span<Vector3> colors;
    private readonly Span<float> weights;
    private readonly Span<int> steps;
    /// <summary>
    /// Scratch for the attempt under way. It is separate from steps because an attempt that loses
    /// must leave the best steps untouched.
    /// </summary>
    private readonly Span<int> tried;
    private Color565 first;
    private Color565 last;
    private float error;

    private ColorBlock(Span<Vector3> colors, Span<float> weights, Span<int> steps, Span<int> tried)
    {
        this.colors = colors;
        this.weights = weights;
        this.steps = steps;
        this.tried = tried;
        error = float.MaxValue;
    }

    /// <param name="weights">How much each pixel's colour matters; 0 if it is invisible.</param>
    public static void Pack(ReadOnlySpan<Rgba> pixels, ReadOnlySpan<byte> weights, Span<byte> block)
    {
        Span<Vector3> colors = stackalloc Vector3[16];
        Span<float> sums = stackalloc float[16];
        // For each pixel, the index of its merged colour. Invisible pixels keep 0 and so follow
        // the first colour's step, which costs nothing as they have no weight.
        Span<int> places = stackalloc int[16];
        int count = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            if (weights[i] == 0)
            {
                continue;
            }
            var color = new Vector3(pixels[i].R, pixels[i].G, pixels[i].B);
            int place = colors[..count].IndexOf(color);
            if (place < 0)
            {
                place = count++;
                colors[place] = color;
            }
            sums[place] += weights[i];
            places[i] = place;
        }
        if (count < 2)
        {
            // 0xA is 10 10 in binary, so every pixel gets step 2: two thirds of the first colour
            // and one third of the last, the mixture that Mixtures searched for. Blocks without a
            // visible pixel end here too.
            Write(block, Mixture(colors[0], first: true), Mixture(colors[0], first: false), 0xAAAAAAAA);
            return;
        }
        var search = new ColorBlock(colors[..count], sums[..count], stackalloc int[count], stackalloc int[count]);
        search.Find();
        uint steps = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            // Two bits per pixel, the first pixel lowest: step 3 at pixel 5 sets bits 10 and 11.
            steps |= (uint)search.steps[places[i]] << (2 * i);
        }
        Write(block, search.first, search.last, steps);
    }

    /// <summary>Starts with the two most different colours, fits them to all others, then improves them in small steps.</summary>
    private void Find()
    {
        var (from, to) = FindMostDifferent();
        // Fit reads the steps that Try has just stored, so Try must come first. The loop ends
        // because Try succeeds only when the error gets strictly smaller; after a failed attempt
        // the fields still hold the better pair.
        while (Try(Color565.Near(from), Color565.Near(to)) && error > 0 && Fit(out from, out to))
        {
        }
        bool helped = error > 0;
        for (int round = 0; round < 4 && helped; round++)
        {
            helped = false;
            foreach (var step in Color565.Steps)
            {
                // Each call starts from what the one before has kept. Steps that leave the valid
                // range are turned down by Try.
                helped |= Try(first + step, last);
                helped |= Try(first, last + step);
            }
        }
    }

    /// <summary>
    /// Compares each pair once, at most 120 pairs for 16 colours, and ignores the weights. Needs at
    /// least two colours, which Pack ensures.
    /// </summary>
    private readonly (Vector3 From, Vector3 To) FindMostDifferent()
    {
        var pair = (colors[0], colors[1]);
        float distance = 0;
        for (int i = 0; i < colors.Length; i++)
        {
            for (int other = i + 1; other < colors.Length; other++)
            {
                float far = Vector3.DistanceSquared(colors[i], colors[other]);
                if (far > distance)
                {
                    distance = far;
                    pair = (colors[i], colors[other]);
                }
            }
        }
        return pair;
    }

    /// <summary>Keeps these two colours if they fit better than all before. Returns whether they do.</summary>
    private bool Try(Color565 from, Color565 to)
    {
        if (!from.IsValid || !to.IsValid)
        {
            return false;
        }
        var start = from.Full;
        var end = to.Full;
        var second = (start * 2 + end) / 3;
        var third = (start + end * 2) / 3;
        float sum = 0;
        // Stops as soon as the sum reaches the best error. Then tried may be only partly filled,
        // but the check after the loop returns before it is copied.
        for (int i = 0; i < colors.Length && sum < error; i++)
        {
            float nearest = Vector3.DistanceSquared(colors[i], start);
            tried[i] = 0;
            KeepNearer(ref nearest, ref tried[i], Vector3.DistanceSquared(colors[i], end), 1);
            KeepNearer(ref nearest, ref tried[i], Vector3.DistanceSquared(colors[i], second), 2);
            KeepNearer(ref nearest, ref tried[i], Vector3.DistanceSquared(colors[i], third), 3);
            sum += nearest * weights[i];
        }
        if (sum >= error)
        {
            return false;
        }
        (first, last, error) = (from, to, sum);
        tried.CopyTo(steps);
        return true;
    }

    /// <summary>
    /// On a tie the step tested earlier stays.
    /// </summary>
    private static void KeepNearer(ref float nearest, ref int step, float distance, int other)
    {
        if (distance < nearest)
        {
            nearest = distance;
            step = other;
        }
    }

    /// <summary>Finds the two colours that fit the chosen steps best (least squares). Returns false if they are undetermined.</summary>
    private readonly bool Fit(out Vector3 from, out Vector3 to)
    {
        float fromFrom = 0;
        float fromTo = 0;
        float toTo = 0;
        var fromColor = Vector3.Zero;
        var toColor = Vector3.Zero;
        for (int i = 0; i < colors.Length; i++)
        {
            // The share of the first colour in each step; the rest belongs to the last. Step 2
            // counts as 2/3 and 1/3, which must match the mixtures in Try.
            float fraction = steps[i] switch { 0 => 1, 1 => 0, 2 => 2 / 3f, _ => 1 / 3f };
            fromFrom += weights[i] * fraction * fraction;
            fromTo += weights[i] * fraction * (1 - fraction);
            toTo += weights[i] * (1 - fraction) * (1 - fraction);
            fromColor += colors[i] * (weights[i] * fraction);
            toColor += colors[i] * (weights[i] * (1 - fraction));
        }
        // Comes to zero when all colours share one step, as many pairs then fit equally well. If
        // all have step 0, toTo and fromTo are 0 and the divisions give NaN; the false result
        // keeps Find from using it.
        float determinant = fromFrom * toTo - fromTo * fromTo;
        from = (fromColor * toTo - toColor * fromTo) / determinant;
        to = (toColor * fromFrom - fromColor * fromTo) / determinant;
        return determinant > 1e-3f;
    }

    /// <summary>
    /// The first colour takes bits 0 to 15, the last bits 16 to 31 and the steps bits 32 to 63.
    /// </summary>
    private static void Write(Span<byte> block, Color565 first, Color565 last, uint steps) =>
        BitConverter.TryWriteBytes(block, (ulong)steps << 32 | (uint)last.Packed << 16 | first.Packed);

    /// <summary>
    /// Red's table serves blue as well, since both have five bits in a 565 colour. The casts lose
    /// nothing, because the components come from bytes.
    /// </summary>
    private static Color565 Mixture(Vector3 color, bool first)
    {
        var (red, green, blue) = (FineRed[(int)color.X], FineGreen[(int)color.Y], FineRed[(int)color.Z]);
        return first ? new(red.First, green.First, blue.First) : new(red.Last, green.Last, blue.Last);
    }

    /// <summary>
    /// Tries every pair of coarse values for each of the 256 brightnesses; a max of 31 makes 1,024
    /// pairs each. The weight of 0.03 means that a pair 100 apart must come 3 levels closer to beat
    /// a pair of equal values.
    /// </summary>
    private static (byte First, byte Last)[] Mixtures(int max)
    {
        var found = new (byte, byte)[256];
        for (int value = 0; value < found.Length; value++)
        {
            float smallest = float.MaxValue;
            for (int first = 0; first <= max; first++)
            {
                for (int last = 0; last <= max; last++)
                {
                    float from = Color565.Widen(first, max);
                    float to = Color565.Widen(last, max);
                    // prefers values close to each other, since graphics cards round differently between distant ones
                    float difference = MathF.Abs((from * 2 + to) / 3 - value) + MathF.Abs(from - to) * 0.03f;
                    if (difference < smallest)
                    {
                        smallest = difference;
                        found[value] = ((byte)first, (byte)last);
                    }
                }
            }
        }
        return found;
    }
}
