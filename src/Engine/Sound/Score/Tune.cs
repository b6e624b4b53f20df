using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>A seamlessly looping piece of music, with its parts in the order in which they are played.</summary>
/// <param name="Tempo">Beats per minute.</param>
/// <param name="Beats">Beats per bar.</param>
/// <param name="Swing">How much notes between the beats are delayed.</param>
/// <param name="Room">The strength of the reverb.</param>
/// <param name="Loud">The loudness in dB.</param>
public sealed record Tune(double Tempo, double Beats, double Swing, double Room, double Loud, IReadOnlyList<TunePart> Parts)
{
    public int Bars => Parts.Sum(part => part.Chords.Count);

    /// <summary>Renders the loop as a left and a right channel.</summary>
    public float[][] Render()
    {
        using var player = new TunePlayer(this);
        player.Play();
        return [player.Left.ToArray(), player.Right.ToArray()];
    }

    /// <summary>Renders the loop as a recording that can be played.</summary>
    internal Recording Record()
    {
        using var player = new TunePlayer(this);
        player.Play();
        return Recording.Of(player.Left, player.Right);
    }
}

/// <summary>A part of a tune: one or more chords for each bar, and a line for each instrument.</summary>
public sealed record TunePart(IReadOnlyList<string> Chords, IReadOnlyList<TuneLine> Lines);

/// <summary>The notes of one instrument. A line with fewer bars than the part is repeated.</summary>
/// <param name="Name">The instrument's name.</param>
/// <param name="Volume">In dB.</param>
/// <param name="Pan">From -1, left, to 1, right.</param>
/// <param name="From">The note from which the degrees of chords are counted upwards.</param>
/// <param name="Hold">Seconds for which each note is held; 0 for its written length.</param>
/// <param name="Bright">See <see cref="Hit.Bright"/>.</param>
public sealed record TuneLine(string Name, double Volume, double Pan, int From, double Hold, double Bright, IReadOnlyList<string> Bars)
{
    public Instrument Instrument => Orchestra.Find(Name);
}
