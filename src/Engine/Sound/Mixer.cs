namespace Marigold.Engine;

/// <summary>
/// Mixes all playing sounds. The game starts and stops them through a <see cref="MixerChannel"/>; the window pulls the samples with
/// <see cref="Fill"/>, on any thread.
/// </summary>
public sealed class Mixer
{
    /// <summary>The sample rate in hertz.</summary>
    public const int Rate = 44100;

    private const int Frames = 128; // per block: 3 ms
    private const int MaxVoices = 64;
    private const int Spare = 16; // for voices that are fading out
    private const float Loudness = 2; // recipes and tunes are quiet, as many can play at once
    private const float MusicGain = 4; // tunes have their written loudness at a quarter of the volume, where players usually have it

    private readonly Lock startLock = new();
    private readonly List<Voice> started = new(MaxVoices);
    private readonly Stack<Voice> idle = new();
    private readonly List<Voice> voices = new(MaxVoices + Spare);
    private readonly List<Voice> ended = new(MaxVoices + Spare);
    private readonly Limiter limiter = new(Frames * 2);
    private float[] block = new float[Frames * 2];
    private int used = Frames * 2;
    private float fadeLevel = 1;

    public Mixer()
    {
        Shots = new MixerChannel(this);
        Music = new MixerChannel(this) { Fade = 1.2f, Gain = MusicGain };
        for (int i = 0; i < MaxVoices + Spare; i++)
        {
            idle.Push(new Voice());
        }
    }

    /// <summary>Plays the short sounds of the whole game.</summary>
    public MixerChannel Shots { get; }

    /// <summary>Plays the music. Tunes are cross-faded.</summary>
    public MixerChannel Music { get; }

    /// <summary>Called whenever the game starts a sound, even one that can't be heard. For tests and tools.</summary>
    public Action<Sound>? Started { get; set; }

    /// <summary>Whether all sounds are paused, for instance while the game is in the background.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Writes the next samples, with left and right interleaved.</summary>
    public void Fill(Span<short> stereo)
    {
        for (int i = 0; i < stereo.Length; i++)
        {
            if (used == block.Length)
            {
                NextBlock();
                used = 0;
            }
            stereo[i] = (short)(block[used++] * short.MaxValue);
        }
    }

    internal void Start(MixerChannel channel, Sound sound, bool isMain, bool loops, float volume, float pan)
    {
        Started?.Invoke(sound);
        lock (startLock)
        {
            if (!isMain && (idle.Count == 0 || IsPaused || IsStarting(sound)))
            {
                return; // short sounds are left out while too many play, or while the game is paused
            }
            var voice = idle.Count > 0 ? idle.Pop() : new Voice();
            voice.Start(channel, sound, isMain, loops, volume, pan);
            channel.IsPlaying |= isMain;
            started.Add(voice);
        }
    }

    /// <summary>Whether the same short sound is starting right now. A second one would only make it louder.</summary>
    private bool IsStarting(Sound sound)
    {
        foreach (var voice in started)
        {
            if (voice.IsShotOf(sound))
            {
                return true;
            }
        }
        return false;
    }

    private void NextBlock()
    {
        Array.Clear(block);
        ExchangeVoices();
        float from = fadeLevel;
        fadeLevel = Math.Clamp(fadeLevel + (IsPaused ? -0.05f : 0.05f), 0, 1);
        if (fadeLevel > 0 || from > 0)
        {
            MixVoices();
            Amplify(from * Loudness, fadeLevel * Loudness);
        }
        limiter.Pass(ref block);
    }

    /// <summary>Takes over the voices that the game has started and recycles finished ones. The game can only be blocked here.</summary>
    private void ExchangeVoices()
    {
        lock (startLock)
        {
            voices.AddRange(started);
            started.Clear();
            foreach (var voice in ended)
            {
                voice.End();
                idle.Push(voice);
            }
        }
        ended.Clear();
        DropOldest();
    }

    private void MixVoices()
    {
        int kept = 0;
        for (int i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            if (voice.Mix(block))
            {
                voices[kept++] = voice;
            }
            else
            {
                ended.Add(voice);
            }
        }
        voices.RemoveRange(kept, voices.Count - kept);
    }

    /// <summary>Fades out the oldest short sounds if there are too many voices.</summary>
    private void DropOldest()
    {
        int tooMany = -MaxVoices;
        foreach (var voice in voices)
        {
            tooMany += voice.IsFadingOut ? 0 : 1;
        }
        foreach (var voice in voices)
        {
            if (tooMany <= 0)
            {
                return;
            }
            if (!voice.IsMain && !voice.IsFadingOut)
            {
                voice.FadeOut();
                tooMany--;
            }
        }
    }

    private void Amplify(float from, float to)
    {
        float step = (to - from) / Frames;
        for (int i = 0; i < block.Length; i += 2)
        {
            block[i] *= from;
            block[i + 1] *= from;
            from += step;
        }
    }
}
