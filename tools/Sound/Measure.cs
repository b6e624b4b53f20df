using Marigold.Engine.Synth;

namespace Marigold.SoundTool;

/// <summary>Figures that tell how a sound is perceived.</summary>
/// <param name="Seconds">Its length.</param>
/// <param name="Felt">Milliseconds during which its level is less than 20 dB below the highest.</param>
/// <param name="Loud">The loudness in dB of its loudest moment; for a tune, of the whole.</param>
/// <param name="Peak">Its peak in dB.</param>
/// <param name="Centre">The average of its frequencies in hertz, weighted by power.</param>
/// <param name="Shrill">The fraction of its power between 2.5 and 6 kHz.</param>
/// <param name="High">The fraction of its power above 6 kHz.</param>
/// <param name="Tablet">The change of its level in dB on a tablet's speaker, which fades out below 450 Hz.</param>
internal sealed record Measure(
    double Seconds, double Felt, double Loud, double Peak, double Centre, double Shrill, double High, double Tablet)
{
    public const string Heading = "                    sec  felt   loud   peak centre 2.5-6k    >6k tablet";

    public static Measure OfTune(float[] left, float[] right) =>
        Of([.. left.Zip(right, static (one, other) => (one + other) / 2)]) with { Loud = Loudness.OfWhole(left, right) };

    public static Measure Of(float[] sound)
    {
        double all = 0;
        double shrill = 0;
        double high = 0;
        double left = 0;
        double weighted = 0;
        foreach (double[] powers in Spectrum.Of(sound, Math.Clamp(sound.Length / 512, 4, 500)))
        {
            for (int i = 1; i < powers.Length; i++)
            {
                double hertz = Spectrum.Hertz(i);
                all += powers[i];
                shrill += hertz is > 2500 and < 6000 ? powers[i] : 0;
                high += hertz > 6000 ? powers[i] : 0;
                left += powers[i] / (1 + Math.Pow(450 / hertz, 4));
                weighted += powers[i] * hertz;
            }
        }
        return new Measure(
            (double)sound.Length / Instrument.Rate,
            FeltOf(sound),
            Loudness.Of(sound),
            20 * Math.Log10(sound.Max(Math.Abs)),
            weighted / all,
            shrill / all,
            high / all,
            10 * Math.Log10(left / all));
    }

    public override string ToString() =>
        $"{Seconds,5:0.00} {Felt,5:0} {Loud,6:0.0} {Peak,6:0.0} {Centre,6:0} {Shrill,6:0.0%} {High,6:0.0%} {Tablet,6:0.0}";

    private static double FeltOf(float[] sound)
    {
        double now = 0;
        double[] level = Array.ConvertAll(sound, sample => now = Math.Max(Math.Abs(sample), now * 0.998));
        double least = level.Max() * 0.1;
        return 1000.0 * level.Count(value => value > least) / Instrument.Rate;
    }
}
