/*
 * Sends random samples through two band-pass filters in series, retuned once per block while the
 * level glides to its next target, with all running state local to Play.
 */
namespace Marigold.Engine.Synth;

/// <summary>Noise in a frequency band that can move, as of air, cloth, water or crumbs.</summary>
public sealed class Noise : Instrument
{
    private const int Block = 32;

    public double Decay { get; init; } = 4;

    public override int Play(Hit hit, Span<float> track, Random random)
    {
        int length = Math.Min(track.Length, (int)(hit.Seconds * Rate));
        var first = new BandPassFilter();
        var second = new BandPassFilter();
        double level = 0;
        double step = 0;
        for (int i = 0; i < length; i++)
        {
            if (i % Block == 0)
            {
                double t = (double)i / length;
                double hertz = Math.Min(hit.Pitch.Hertz(t), 7000);
                first.Tune(hertz, hit.Width);
                second.Tune(hertz, hit.Width);
                double shape = hit.Shape?.At(t) ?? Math.Exp(-Decay * t) * (1 - t);
                // A wider or higher band lets more noise power through, so the level drops: width
                // 1 at 2000 Hz divides by 2.
                double target = hit.Level * 4 * shape / Math.Sqrt(hit.Width * hertz / 500);
                step = (target - level) / Block;
            }
            level += step;
            // The last 64 samples fade out, so that a Shape which ends loud doesn't click.
            double end = Math.Min(1, (length - i) / 64.0);
            track[i] += (float)(level * end * second.Next(first.Next(random.NextDouble() - 0.5)));
        }
        return length;
    }
}
