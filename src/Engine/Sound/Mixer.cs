namespace Marigold.Engine;

/// <summary>
/// Adds up all that sounds. A window pulls the samples with <see cref="Fill"/> from whatever thread it likes; the game starts
/// and stops sounds through a <see cref="MixerChannel"/> and never waits.
/// </summary>
public sealed class Mixer
{
    /// <summary>Pairs of samples in a second.</summary>
    public const int Rate = 44100;

    private const int Frames = 128; // in a block: 3 ms
    private const int MostVoices = 64;
    private const int Spare = 16; // for those that are just leaving
    private const float Loudness = 2; // recipes and tunes leave room for many at once
    private const float MusicGain = 4; // the music is as loud as written at a quarter of its volume, where players usually have it

    private readonly Lock starting = new();
    private readonly List<Voice> started = new(MostVoices);
    private readonly Stack<Voice> idle = new();
    private readonly List<Voice> voices = new(MostVoices + Spare);
    private readonly List<Voice> ended = new(MostVoices + Spare);
    private readonly Limiter limiter = new(Frames * 2);
    private float[] block = new float[Frames * 2];
    private int used = Frames * 2;
    private float presence = 1;

    public Mixer()
    {
        Shots = new MixerChannel(this);
        Music = new MixerChannel(this) { Fade = 1.2f, Gain = MusicGain };
        for (int i = 0; i < MostVoices + Spare; i++)
        {
            idle.Push(new Voice());
        }
    }

    /// <summary>Plays the short sounds of the whole game.</summary>
    public MixerChannel Shots { get; }

    /// <summary>Plays the music; one tune fades into the next.</summary>
    public MixerChannel Music { get; }

    /// <summary>Is told what begins to sound, for tests and tools that have no ears.</summary>
    public Action<Sound>? Started { get; set; }

    /// <summary>All sounds wait where they are, as while the player is away.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Writes the next samples, left and right in turn.</summary>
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
        lock (starting)
        {
            if (!isMain && (idle.Count == 0 || IsPaused))
            {
                return;
            }
            var voice = idle.Count > 0 ? idle.Pop() : new Voice();
            voice.Start(channel, sound, isMain, loops, volume, pan);
            channel.IsPlaying |= isMain;
            started.Add(voice);
        }
    }

    private void NextBlock()
    {
        Array.Clear(block);
        Exchange();
        float from = presence;
        presence = Math.Clamp(presence + (IsPaused ? -0.05f : 0.05f), 0, 1);
        if (presence > 0 || from > 0)
        {
            MixVoices();
            Amplify(from * Loudness, presence * Loudness);
        }
        limiter.Pass(ref block);
    }

    /// <summary>Takes over what the game has started and gives back what has ended. Only for this the game may have to wait.</summary>
    private void Exchange()
    {
        lock (starting)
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

    /// <summary>When there are too many, the short sounds that began first make way.</summary>
    private void DropOldest()
    {
        int tooMany = -MostVoices;
        foreach (var voice in voices)
        {
            tooMany += voice.IsLeaving ? 0 : 1;
        }
        foreach (var voice in voices)
        {
            if (tooMany <= 0)
            {
                return;
            }
            if (!voice.IsMain && !voice.IsLeaving)
            {
                voice.Leave();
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
