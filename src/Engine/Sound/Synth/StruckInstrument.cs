/*
 * Adds up decaying sines, one per partial, and a short noise for the knock. Play works out the
 * strength and length of each partial from the hit, then Ring writes it into the track, several
 * samples at a time. Everything is added to what the track already holds, so partials, knock and
 * earlier sounds mix.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine.Synth;

/// <summary>Struck wood, glass and metal, and plucked strings: partials that each decay at their own rate.</summary>
public sealed class StruckInstrument(double ring, double damping, double knock, params (double Ratio, double Level)[] partials) : Instrument
{
    private static readonly int Lanes = Vector<float>.Count;
    private static readonly Noise Mallet = new();

    private readonly double total = partials.Sum(partial => partial.Level);

    /// <summary>The partials of a string that is plucked at this fraction of its length.</summary>
    public static (double, double)[] String(int count, double place, double softness)
    {
        var partials = new (double, double)[count];
        for (int n = 1; n <= count; n++)
        {
            double stiff = n * Math.Sqrt(1 + 0.0002 * n * n);
            // A partial with a node at the plucked point stays silent: a place of 0.5 removes the
            // even ones.
            partials[n - 1] = (stiff, Math.Abs(Math.Sin(Math.PI * n * place)) / Math.Pow(n, softness));
        }
        return partials;
    }

    public override int Play(Hit hit, Span<float> track, Random random)
    {
        // Only the initial pitch counts, so a struck note doesn't glide.
        double hertz = hit.Pitch.Hertz(0);
        // Without a length in the hit, lower notes ring longer: 220 Hz lasts 2^0.6 = 1.52 times as
        // long as 440 Hz.
        double seconds = hit.Seconds > 0 ? hit.Seconds : ring * Math.Pow(440 / hertz, 0.6);
        int longest = 0;
        foreach (var (ratio, level) in partials)
        {
            // Varies the timbre from hit to hit, but leaves the fundamental and its close twin
            // steady.
            double chance = ratio > 1.01 ? 0.8 + 0.4 * random.NextDouble() : 1;
            double strength = hit.Level * level / total * Warmth(hertz * ratio) * Math.Pow(ratio, hit.Bright / 6) * chance;
            if (strength < 1e-5)
            {
                continue;
            }
            // Higher partials die sooner: with damping 0.35, ratio 2 lasts 1 / 1.35 = 0.74 of the
            // full time.
            int length = Math.Min(track.Length, (int)(Rate * seconds / (1 + damping * (ratio - 1))));
            longest = Math.Max(longest, length);
            // The decay per sample reaches e^-6.9, about 0.001 or -60 dB, at the end of the
            // partial's length.
            Ring(track[..length], 2 * Math.PI * hertz * ratio / Rate, strength, Math.Exp(-6.9 / length));
        }
        if (knock > 0)
        {
            var touch = new Curve(Math.Clamp(hertz * 2, 250, 2500));
            Mallet.Play(new Hit(touch, 0.02, hit.Level * knock) { Width = 1.5 }, track, random);
        }
        return longest;
    }

    private static void Ring(Span<float> track, double angle, double strength, double decay)
    {
        int soft = Math.Min(90, track.Length); // samples until the mallet or finger loses contact
        for (int i = 0; i < soft; i++)
        {
            track[i] += (float)(Wave(i) * i / soft);
        }

        // Each group of samples of a decaying sine follows from the two groups before it.
        var turn = new Vector<float>((float)(2 * Math.Pow(decay, Lanes) * Math.Cos(Lanes * angle)));
        var fade = new Vector<float>((float)Math.Pow(decay, 2 * Lanes));
        // Wave also accepts a negative index, which occurs here if the track is shorter than a
        // vector.
        var last = Stretch(soft - Lanes);
        var now = Stretch(soft);
        // The cast drops a remainder smaller than one vector, where the partial has almost died
        // away.
        foreach (ref var samples in MemoryMarshal.Cast<float, Vector<float>>(track[soft..]))
        {
            samples += now;
            (last, now) = (now, turn * now - fade * last);
        }

        double Wave(int i) => strength * Math.Pow(decay, i) * Math.Sin(angle * i);

        Vector<float> Stretch(int start)
        {
            Span<float> samples = stackalloc float[Lanes];
            for (int i = 0; i < Lanes; i++)
            {
                samples[i] = (float)Wave(start + i);
            }
            return new Vector<float>(samples);
        }
    }
}
