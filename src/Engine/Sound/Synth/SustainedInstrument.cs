namespace Marigold.Engine.Synth;

/// <summary>
/// Blown, bowed and sung instruments: overtones shaped by the resonances of a body or a mouth. Their pitch can glide freely.
/// </summary>
/// <param name="softness">How quickly the overtones get weaker.</param>
/// <param name="breath">The level of the breath noise.</param>
/// <param name="attack">Seconds to reach full volume.</param>
/// <param name="release">Seconds to fade out.</param>
public sealed class SustainedInstrument(double softness, double breath, double attack, double release) : Instrument
{
    public double Decay { get; init; }
    public double Vibrato { get; init; }

    /// <summary>The resonances of the instrument's body, in hertz.</summary>
    public double[] Body { get; init; } = [];

    /// <summary>Whether the resonances are those of a mouth that pronounces letters.</summary>
    public bool Speaks { get; init; }

    public override int Play(Hit hit, Span<float> track, Random random)
    {
        double seconds = hit.Seconds + (Decay > 0 ? 0 : release);
        int length = Math.Min(track.Length, (int)(seconds * Rate)) / Overtones.Block * Overtones.Block;
        var mouth = Speaks ? new Mouth(hit.Say) : null;
        double[] resonances = Speaks ? new double[3] : Body;
        double size = Speaks ? hit.Throat : 1;
        var tones = new Overtones(hit.Pitch.Hertz(0), hit.Bright / 6 - softness, hit.Growl);
        var wind = new Wind();
        double drift = 0;
        double rasp = 0;
        for (int start = 0; start < length; start += Overtones.Block)
        {
            double t = (double)(start + Overtones.Block) / length;
            double time = t * seconds;
            drift = 0.97 * drift + (0.0008 + 0.012 * hit.Growl) * (random.NextDouble() - 0.5);
            double vibrato = Math.Sin(2 * Math.PI * Vibrato * time) * Math.Clamp(time * 2 - 0.3, 0, 1);
            double tremble = hit.Tremble > 0 ? Math.Sin(2 * Math.PI * hit.Tremble * time) - 1 : 0;
            double scoop = Decay > 0 ? 0 : 0.025 * Math.Exp(-time / 0.03); // voices and bows start slightly flat
            double hertz = hit.Pitch.Hertz(t) * (1 + drift - scoop + 0.005 * vibrato + 0.02 * tremble);
            double force = Force(hit, t, time, seconds) * (1 + 0.06 * vibrato) * (1 + 0.375 * tremble);
            rasp = 0.8 * rasp + hit.Growl * (random.NextDouble() - 0.5);
            double loud = hit.Level * force * Math.Max(0, 1 + rasp);
            mouth?.MoveTo(t, resonances);

            var part = track.Slice(start, Overtones.Block);
            double cycle = tones.Cycle;
            tones.Shape(hertz, force, resonances, size);
            tones.AddTo(part, (mouth?.Voice ?? 1) * loud);

            double air = 3 * loud * (breath + 2 * (hit.Breath + (mouth?.Breath ?? 0)));
            double low = mouth is null ? hertz : resonances[0] * size;
            double high = mouth is null ? 2 * hertz : resonances[1] * size;
            wind.AddTo(part, air, low, high, cycle, hertz / Rate, random);
        }
        return length;
    }

    private double Force(Hit hit, double t, double time, double seconds)
    {
        double edge = Math.Min(1, time / attack) * Math.Clamp((seconds - time) / release, 0, 1);
        return edge * Math.Max(0, hit.Shape?.At(t) ?? Math.Exp(-Decay * t));
    }

    /// <summary>The breath noise. It pulsates with the tone's cycle, as a steady hiss would sound separate from the tone.</summary>
    private struct Wind
    {
        private BandPassFilter lower;
        private BandPassFilter upper;
        private double level;

        public void AddTo(Span<float> track, double target, double low, double high, double cycle, double speed, Random random)
        {
            if (level + target <= 0)
            {
                return;
            }
            lower.Tune(Math.Min(6000, low), 0.8);
            upper.Tune(Math.Min(6000, high), 0.8);
            for (int i = 0; i < track.Length; i++)
            {
                cycle = (cycle + speed) % 1;
                double puff = (random.NextDouble() - 0.5) * (0.3 + 2.8 * Math.Abs(cycle - 0.5));
                double now = level + (target - level) * i / track.Length;
                track[i] += (float)(now * (lower.Next(puff) + 0.5 * upper.Next(puff)));
            }
            level = target;
        }
    }
}
