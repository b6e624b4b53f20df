namespace Marigold.Engine.Synth;

/// <summary>One note, knock or cry, as an instrument is asked to play it.</summary>
public sealed record Hit(Curve Pitch, double Seconds, double Level = 1)
{
    /// <summary>The loudness over the length of the hit, 0 to 1; null for what the instrument does by itself.</summary>
    public Curve? Shape { get; init; }

    /// <summary>How much stronger (above 0) or weaker (below 0) the overtones are, in dB for each octave.</summary>
    public double Bright { get; init; }

    /// <summary>The width of a noise, in octaves.</summary>
    public double Width { get; init; } = 1;

    /// <summary>What the mouth does: the letters are passed one after the other.</summary>
    public string Say { get; init; } = "a";

    /// <summary>The size of the throat: a mouse has 2, a child 1.2, a horse 0.7.</summary>
    public double Throat { get; init; } = 1.2;

    public double Breath { get; init; }

    public double Growl { get; init; }

    /// <summary>How many times in a second the voice trembles.</summary>
    public double Tremble { get; init; }
}
