namespace Marigold.Engine.Synth;

/// <summary>A synthesised instrument.</summary>
public abstract class Instrument
{
    /// <summary>The sample rate in hertz.</summary>
    public const int Rate = Mixer.Rate;

    /// <summary>Adds a hit to the start of a track. Returns its length in samples.</summary>
    public abstract int Play(Hit hit, Span<float> track, Random random);

    /// <summary>A factor that attenuates high partials and removes those above 8 kHz.</summary>
    protected internal static double Warmth(double hertz) => Math.Max(0, 1 - hertz * hertz / 64e6);
}
