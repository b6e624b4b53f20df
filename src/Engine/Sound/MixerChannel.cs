namespace Marigold.Engine;

/// <summary>
/// Plays one main sound and any number of short ones, at a volume of its own. The music has a channel, all short sounds share one, and
/// each <see cref="AudioSource"/> has its own.
/// </summary>
public sealed class MixerChannel(Mixer mixer)
{
    /// <summary>The volume of everything that it plays, from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Seconds in which loops fade in and all sounds fade out.</summary>
    public float Fade { get; init; } = 0.06f;

    /// <summary>Whether the main sound is playing or about to start.</summary>
    public bool IsPlaying { get; internal set; }

    /// <summary>The amplification at full volume.</summary>
    internal float Gain { get; init; } = 1;

    /// <summary>A parent channel, whose volume also applies here.</summary>
    internal MixerChannel? Parent { get; init; }

    internal float Loudness => Volume * Gain * (Parent?.Loudness ?? 1);

    /// <summary>Counts the calls of <see cref="Stop"/>, so that a voice can tell whether it has been stopped.</summary>
    internal int Stops { get; private set; }

    /// <summary>Starts a new main sound, if any, and fades out everything else on the channel.</summary>
    public void Play(Sound? sound, bool loop)
    {
        Stop();
        if (sound is not null)
        {
            mixer.Start(this, sound, isMain: true, loop, volume: 1, pan: 0);
        }
    }

    /// <summary>Plays a short sound once, without stopping any other.</summary>
    /// <param name="volume">From 0 to 1, multiplied by the channel's own.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public void PlayShot(Sound? sound, float volume = 1, float pan = 0)
    {
        if (sound is not null && volume * Volume > 0)
        {
            mixer.Start(this, sound, isMain: false, loops: false, volume, pan);
        }
    }

    /// <summary>Fades out everything that it plays.</summary>
    public void Stop()
    {
        Stops++;
        IsPlaying = false;
    }
}
