using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>A piece of music that begins anew without a seam: its parts in the order in which they are played.</summary>
/// <param name="Tempo">Beats in a minute.</param>
/// <param name="Beats">Beats in a bar.</param>
/// <param name="Swing">How much later the second half of a beat comes.</param>
/// <param name="Room">The strength of the echo.</param>
/// <param name="Loud">The loudness in dB.</param>
public sealed record Tune(double Tempo, double Beats, double Swing, double Room, double Loud, IReadOnlyList<TunePart> Parts)
{
    public int Bars => Parts.Sum(part => part.Chords.Count);

    /// <summary>Renders the loop: left and right.</summary>
    public float[][] Render()
    {
        using var player = new TunePlayer(this);
        player.Play();
        return [player.Left.ToArray(), player.Right.ToArray()];
    }

    /// <summary>The same, ready to be heard.</summary>
    internal Recording Record()
    {
        using var player = new TunePlayer(this);
        player.Play();
        return Recording.Of(player.Left, player.Right);
    }
}

/// <summary>A part of a tune: a chord (or several) for each bar, and what the instruments play to them.</summary>
public sealed record TunePart(IReadOnlyList<string> Chords, IReadOnlyList<TuneLine> Lines);

/// <summary>What one instrument plays; a line with fewer bars than the part is repeated.</summary>
/// <param name="Name">The instrument's name.</param>
/// <param name="Volume">In dB.</param>
/// <param name="Pan">From -1, left, to 1, right.</param>
/// <param name="From">The note above which the degrees of chords are counted.</param>
/// <param name="Hold">The seconds that each note is held; 0 for as long as it is written.</param>
/// <param name="Bright">See <see cref="Hit.Bright"/>.</param>
public sealed record TuneLine(string Name, double Volume, double Pan, int From, double Hold, double Bright, IReadOnlyList<string> Bars)
{
    public Instrument Instrument => Orchestra.Find(Name);
}
