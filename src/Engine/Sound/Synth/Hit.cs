namespace Marigold.Engine.Synth;

/// <summary>A single note, knock or cry that an instrument is to play.</summary>
public sealed record Hit(Curve Pitch, double Seconds, double Level = 1)
{
    /// <summary>The volume over the length of the hit, from 0 to 1; null for the instrument's own envelope.</summary>
    public Curve? Shape { get; init; }

    /// <summary>How much to amplify (above 0) or attenuate (below 0) the overtones, in dB per octave.</summary>
    public double Bright { get; init; }

    /// <summary>The width of a noise, in octaves.</summary>
    public double Width { get; init; } = 1;

    /// <summary>The letters that a voice pronounces, one after the other.</summary>
    public string Say { get; init; } = "a";

    /// <summary>A factor for a voice's resonances, higher for smaller throats: a mouse has 1.8, a child 1.3, a horse 0.8.</summary>
    public double Throat { get; init; } = 1.2;

    public double Breath { get; init; }

    public double Growl { get; init; }

    /// <summary>How often the voice trembles per second.</summary>
    public double Tremble { get; init; }
}
