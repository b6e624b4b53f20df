/*
 * Cuts a sound into windows of 2048 samples and turns each into powers by frequency. Of is lazy:
 * it computes a window only when the caller asks for the next one.
 */
using System.Numerics;
using Marigold.Engine.Synth;

namespace Marigold.SoundTool;

/// <summary>Measures the frequencies of a sound over time.</summary>
internal static class Spectrum
{
    /// <summary>
    /// Must be a power of two, because Transform halves it down to 1.
    /// </summary>
    public const int Size = 2048;

    public static double Hertz(int bin) => bin * (double)Instrument.Rate / Size;

    /// <summary>Returns the power of each frequency at evenly spaced moments.</summary>
    public static IEnumerable<double[]> Of(float[] sound, int moments)
    {
        for (int moment = 0; moment < moments; moment++)
        {
            // Centres each window in its share of the sound. With 8192 samples and 4 moments, the
            // starts are 0, 2048, 4096 and 6144. A short sound can make the start negative;
            // samples outside it stay 0.
            int start = (int)((moment + 0.5) * sound.Length / moments) - Size / 2;
            var x = new Complex[Size];
            for (int i = Math.Max(0, -start); i < Size && start + i < sound.Length; i++)
            {
                // The Hann window fades the edges, whose jumps would otherwise smear power over
                // other frequencies.
                x[i] = sound[start + i] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Size));
            }
            Transform(x);
            // For real input the upper half only mirrors the lower.
            yield return Array.ConvertAll(x[..(Size / 2)], value => value.Real * value.Real + value.Imaginary * value.Imaginary);
        }
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    private static void Transform(Span<Complex> x)
    {
        if (x.Length == 1)
        {
            return;
        }
        int half = x.Length / 2;
        Span<Complex> parts = new Complex[x.Length];
        for (int i = 0; i < half; i++)
        {
            parts[i] = x[2 * i];
            parts[half + i] = x[2 * i + 1];
        }
        Transform(parts[..half]);
        Transform(parts[half..]);
        for (int i = 0; i < half; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.PI * i / half) * parts[half + i];
            x[i] = parts[i] + turned;
            x[half + i] = parts[i] - turned;
        }
    }
}
