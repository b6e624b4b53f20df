namespace Marigold.Engine;

/// <summary>
/// Plays one sound at a time, and any number of short ones beside it, at a volume of its own. The music has a channel, all short
/// sounds share one, and each thing that can hum or ring has its own.
/// </summary>
public sealed class MixerChannel(Mixer mixer)
{
    /// <summary>The loudness of all that it plays, 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Seconds in which a loop comes and any sound goes.</summary>
    public float Fade { get; init; } = 0.06f;

    /// <summary>Its sound plays, or is about to begin.</summary>
    public bool IsPlaying { get; internal set; }

    /// <summary>How loud it is at full volume.</summary>
    internal float Gain { get; init; } = 1;

    /// <summary>Another channel, whose volume counts here, too.</summary>
    internal MixerChannel? Within { get; init; }

    internal float Loudness => Volume * Gain * (Within?.Loudness ?? 1);

    /// <summary>Grows with every stop, so that a voice knows whether it has been told to end.</summary>
    internal int Stops { get; private set; }

    /// <summary>Plays a sound in place of the present one, which fades away; without a sound it falls silent.</summary>
    public void Play(Sound? sound, bool loop)
    {
        Stop();
        if (sound is not null)
        {
            mixer.Start(this, sound, isMain: true, loop, volume: 1, pan: 0);
        }
    }

    /// <summary>Plays a short sound once, beside whatever else is heard.</summary>
    /// <param name="volume">0 to 1, on top of the channel's own.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public void PlayShot(Sound? sound, float volume = 1, float pan = 0)
    {
        if (sound is not null && volume * Volume > 0)
        {
            mixer.Start(this, sound, isMain: false, loops: false, volume, pan);
        }
    }

    /// <summary>Ends all that it plays, softly.</summary>
    public void Stop()
    {
        Stops++;
        IsPlaying = false;
    }
}
