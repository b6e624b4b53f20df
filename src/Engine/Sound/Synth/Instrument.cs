namespace Marigold.Engine.Synth;

/// <summary>Something that sounds when it is hit, blown, bowed or shaken.</summary>
public abstract class Instrument
{
    /// <summary>Samples in a second.</summary>
    public const int Rate = 44100;

    /// <summary>Adds the sound of a hit to a track which starts with the hit; returns the samples it took.</summary>
    public abstract int Play(Hit hit, Span<float> track, Random random);

    /// <summary>Takes the edge off high partials and leaves out what lies above 8 kHz.</summary>
    protected internal static double Warmth(double hertz) => Math.Max(0, 1 - hertz * hertz / 64e6);
}
