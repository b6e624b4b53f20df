namespace Marigold.Engine;

/// <summary>A playing sound, with its position and current volume.</summary>
internal sealed class Voice
{
    private const float MaxDelay = 0.2f; // seconds after which a short sound that isn't ready is left out

    private MixerChannel channel = null!;
    private Sound? sound;
    private bool loops;
    private Recording? recording;
    private float volume;
    private float leftGain;
    private float rightGain;
    private int stops;
    private int frame;
    private float waited;
    private float fadeLevel;
    private float level;

    /// <summary>Whether this is the channel's main sound, not one of its short ones.</summary>
    public bool IsMain { get; private set; }

    /// <summary>Whether it is fading out, because its channel was stopped or there are too many voices.</summary>
    public bool IsFadingOut { get; private set; }

    private float TargetLevel => channel.Loudness * volume;

    public void Start(MixerChannel channel, Sound sound, bool isMain, bool loops, float volume, float pan)
    {
        IsMain = isMain;
        IsFadingOut = false;
        stops = channel.Stops;
        this.channel = channel;
        this.sound = sound;
        sound.Retain();
        this.loops = loops;
        this.volume = volume;
        leftGain = MathF.Sqrt((1 - pan) / 2) / short.MaxValue;
        rightGain = MathF.Sqrt((1 + pan) / 2) / short.MaxValue;
        recording = null;
        frame = 0;
        waited = 0;
        fadeLevel = loops ? 0 : 1; // only loops are faded in
        level = TargetLevel;
    }

    /// <summary>Whether it plays this short sound and hasn't been stopped.</summary>
    public bool IsShotOf(Sound other) => !IsMain && sound == other && stops == channel.Stops;

    public void FadeOut() => IsFadingOut = true;

    /// <summary>Updates the channel and releases the samples.</summary>
    public void End()
    {
        if (IsMain && stops == channel.Stops)
        {
            channel.IsPlaying = false;
        }
        recording = null;
        sound!.Release();
        sound = null;
    }

    /// <summary>Adds the next samples to an interleaved stereo block. Returns false when the sound is over.</summary>
    public bool Mix(Span<float> block)
    {
        float seconds = block.Length / 2f / Mixer.Rate;
        IsFadingOut |= stops != channel.Stops;
        recording ??= sound!.Next();
        if (recording is null)
        {
            waited += seconds;
            return !IsFadingOut && (IsMain || waited < MaxDelay);
        }

        float from = level * MathF.Sqrt(fadeLevel);
        float change = seconds / channel.Fade;
        fadeLevel = Math.Clamp(IsFadingOut ? fadeLevel - change : fadeLevel + change, 0, 1);
        level += Math.Clamp(TargetLevel - level, -0.2f, 0.2f);
        float to = level * MathF.Sqrt(fadeLevel);
        bool goesOn = Add(block, from, to);
        return goesOn && !(IsFadingOut && fadeLevel == 0);
    }

    private bool Add(Span<float> block, float from, float to)
    {
        var samples = recording!.Samples;
        int second = recording.Channels - 1; // offset of the right sample; 0 for mono
        float step = (to - from) / (block.Length / 2);
        for (int i = 0; i < block.Length; i += 2)
        {
            if (frame == recording.Frames)
            {
                if (!loops)
                {
                    return false;
                }
                frame = 0;
            }
            int at = frame * recording.Channels;
            block[i] += samples[at] * from * leftGain;
            block[i + 1] += samples[at + second] * from * rightGain;
            from += step;
            frame++;
        }
        return true;
    }
}
