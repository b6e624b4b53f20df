/*
 * Renders one layer by playing its instrument several times into one track. Play picks the timing
 * settings once and then loops over the hits, while Hit picks the tone settings anew for each.
 * With "over" set, Scatter spreads the hits at random over that many seconds; otherwise each
 * follows the last after a freshly picked "every". The picks draw from the caller's random
 * numbers, so reordering them changes the result for a given seed.
 */
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>One line of a recipe: an instrument, its pitches and its settings.</summary>
internal sealed class Layer(Instrument instrument, string[] pitches, Settings settings)
{
    /// <summary>The volume relative to the other layers, in dB.</summary>
    public double Volume(Random random) => settings.PickNumber("vol", 0, random);

    /// <summary>Adds all hits to a silent track. Returns their length in samples.</summary>
    /// <param name="shift">A factor for all pitches.</param>
    public int Play(Span<float> track, Random random, double shift)
    {
        int times = (int)settings.PickNumber("times", pitches.Length, random);
        double start = settings.PickNumber("at", 0, random);
        double over = settings.PickNumber("over", 0, random);
        var swell = settings.GetCurve("swell", random);
        double next = start;
        int end = 0;
        for (int i = 0; i < times; i++)
        {
            double part = over > 0 && i > 0 ? Scatter(i, times, random) : (double)i / Math.Max(1, times - 1);
            double moment = over > 0 ? start + part * over : next;
            next += settings.PickNumber("every", 0.1, random);
            double chance = Loudness.Gain((over > 0 ? 8 : 1.5) * (random.NextDouble() - 1));
            double level = chance * Math.Max(0, swell?.At(part) ?? 1);
            // With 2 pitches and 5 evenly spaced hits, part * 2 is 0, 0.5, 1, 1.5 and 2: two hits
            // take the first pitch, three the second. Min is needed for the last.
            string pitch = pitches[Math.Min((int)(part * pitches.Length), pitches.Length - 1)];
            int from = Math.Min((int)(moment * Instrument.Rate), track.Length);
            end = Math.Max(end, from + instrument.Play(Hit(pitch, level, shift, random), track[from..], random));
        }
        return end;
    }

    /// <summary>
    /// Hit 4 of 10 lands between 0.3 and 0.6, so neighbours can swap places.
    /// </summary>
    private static double Scatter(int i, int times, Random random) =>
        Math.Clamp((i - 1 + 3 * random.NextDouble()) / times, 0, 1);

    private Hit Hit(string pitch, double level, double shift, Random random) =>
        new(Curve.Parse(pitch, random).Times(shift), settings.PickNumber("for", 0, random), level)
        {
            Shape = settings.GetCurve("shape", random),
            Bright = settings.PickNumber("bright", 0, random),
            Width = settings.PickNumber("width", 1, random),
            Say = settings.GetWord("say", "a"),
            Throat = settings.PickNumber("throat", 1.2, random),
            Breath = settings.PickNumber("breath", 0, random),
            Growl = settings.PickNumber("growl", 0, random),
            Tremble = settings.PickNumber("tremble", 0, random),
        };
}
