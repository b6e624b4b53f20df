using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine.Synth;

/// <summary>Synthesises a tone with its overtones in short blocks. Within a block, pitch and levels change linearly.</summary>
/// <param name="start">The initial pitch in hertz.</param>
/// <param name="slope">The exponent of the spectrum: overtone n has the strength n^slope.</param>
/// <param name="growl">How much weaker every second cycle is, from 0 to 1.</param>
internal sealed class Overtones(double start, double slope, double growl)
{
    public const int Block = 64;
    private const int Count = 40;

    private readonly double[] natural = [.. Enumerable.Range(0, Count + 1).Select(n => Math.Pow(n, slope))];
    private readonly float[] wanted = new float[Count + 1];
    private readonly float[] levels = new float[Count + 1];
    private double hertz = start;
    private double target = start;
    private double phase;
    private double energy;

    /// <summary>The position within the current cycle, from 0 to 1.</summary>
    public double Cycle => phase % 1;

    /// <summary>Sets the pitch and timbre that the next block moves to.</summary>
    /// <param name="force">How hard the tone is played, from 0 to 1. Soft tones have weaker overtones.</param>
    /// <param name="resonances">The frequencies that the instrument's body or the mouth amplifies.</param>
    /// <param name="size">A factor for all resonances.</param>
    public void Shape(double pitch, double force, ReadOnlySpan<double> resonances, double size)
    {
        target = pitch;
        energy = 1e-4;
        for (int n = 1; n <= Count; n++)
        {
            double strength = natural[n] * Instrument.Warmth(n * pitch) * (force + (1 - force) / n);
            if (strength > 0 && resonances.Length > 0)
            {
                strength *= Resonance(n * pitch, resonances, size);
            }
            wanted[n] = (float)strength;
            energy += strength * strength;
        }
    }

    /// <summary>Adds the next block to a track.</summary>
    public void AddTo(Span<float> track, double loud)
    {
        Span<float> steps = stackalloc float[Count + 1];
        float scale = (float)(loud / Math.Sqrt(energy)); // resonances change the timbre, not the loudness
        int heard = 0;
        for (int n = 1; n <= Count; n++)
        {
            if (Math.Max(wanted[n] * scale, levels[n]) > 0.0002)
            {
                heard = n;
            }
            steps[n] = (wanted[n] * scale - levels[n]) / Block;
        }
        Add(track, steps, heard);
        hertz = target;
        for (int n = 1; n <= Count; n++)
        {
            levels[n] = n <= heard ? levels[n] + steps[n] * Block : 0;
        }
    }

    /// <summary>Computes several samples at once. The sine of each overtone follows from those of the two before it.</summary>
    private void Add(Span<float> track, ReadOnlySpan<float> steps, int heard)
    {
        Span<float> angles = stackalloc float[Vector<float>.Count];
        double speed = hertz / Instrument.Rate;
        double faster = (target - hertz) / Block / Instrument.Rate;
        float rough = (float)growl;
        var indices = Vector<float>.Indices;
        foreach (ref var samples in MemoryMarshal.Cast<float, Vector<float>>(track))
        {
            foreach (ref float angle in angles)
            {
                phase = (phase + speed) % 2;
                speed += faster;
                angle = (float)(2 * Math.PI * phase);
            }
            var cycle = new Vector<float>(angles);
            var (sine, cosine) = Vector.SinCos(cycle);
            Vector<float> last = default;
            Vector<float> sum = default;
            for (int n = 1; n <= heard; n++)
            {
                sum += (new Vector<float>(levels[n]) + steps[n] * indices) * sine;
                (last, sine) = (sine, 2 * cosine * sine - last);
            }
            samples += rough == 0 ? sum : sum * (new Vector<float>(1 - rough / 2) + rough / 2 * Vector.Cos(cycle / 2));
            indices += new Vector<float>(Vector<float>.Count);
        }
    }

    private static double Resonance(double hertz, ReadOnlySpan<double> centres, double size)
    {
        double sum = 0.03;
        double weight = 1;
        foreach (double centre in centres)
        {
            double away = (hertz - centre * size) / (60 + 0.12 * centre * size);
            sum += weight / (1 + away * away);
            weight *= 0.65;
        }
        return sum;
    }
}
