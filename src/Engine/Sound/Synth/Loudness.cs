using System.Buffers;

namespace Marigold.Engine.Synth;

/// <summary>Measures and changes the perceived loudness of sounds.</summary>
public static class Loudness
{
    /// <summary>
    /// The perceived loudness in dB (weighted as in ITU-R BS.1770) of the loudest stretch with this length in seconds. The ear judges
    /// short sounds by about 0.2 s.
    /// </summary>
    public static double Of(ReadOnlySpan<float> sound, double stretch = 0.2)
    {
        int window = Math.Max(1, (int)Math.Round(stretch * Instrument.Rate));
        double[] past = ArrayPool<double>.Shared.Rent(window < sound.Length ? window : 0); // values to subtract when they leave the window
        Array.Clear(past);
        var shelf = new Biquad(1.5308412, -2.6509799, 1.1690790, -1.6636551, 0.7125954);
        var pass = new Biquad(1, -2, 1, -1.9891696, 0.9891990);
        double sum = 0;
        double max = 1e-12;
        int at = 0;
        foreach (float sample in sound)
        {
            double heard = pass.Next(shelf.Next(sample));
            double power = heard * heard;
            sum += power;
            if (past.Length > 0)
            {
                sum -= past[at];
                past[at] = power;
                at = at + 1 == window ? 0 : at + 1;
            }
            max = Math.Max(max, sum);
        }
        ArrayPool<double>.Shared.Return(past);
        return 10 * Math.Log10(max / window) - 0.7;
    }

    /// <summary>The perceived loudness in dB of a whole recording in stereo.</summary>
    public static double OfWhole(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        return 10 * Math.Log10(Power(left) + Power(right));

        static double Power(ReadOnlySpan<float> side) => Math.Pow(10, Of(side, (double)side.Length / Instrument.Rate) / 10);
    }

    /// <summary>The factor that makes a sound louder by this many dB.</summary>
    public static float Gain(double decibel) => (float)Math.Pow(10, decibel / 20);

    /// <summary>Soft-clips a sample: quiet ones stay as they are, and none exceeds 0.9.</summary>
    public static float Soften(float sample)
    {
        const float Knee = 0.6f;
        const float Top = 0.9f;
        float over = Math.Abs(sample) - Knee;
        return over <= 0 ? sample : Math.Sign(sample) * (Knee + (Top - Knee) * MathF.Tanh(over / (Top - Knee)));
    }

    private struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private double first;
        private double second;

        public double Next(double input)
        {
            double output = b0 * input + first;
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}
