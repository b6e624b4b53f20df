namespace Marigold.Engine;

/// <summary>One sound being heard: how far it is, and how loud it is at this moment.</summary>
internal sealed class Voice
{
    private const float MostDelay = 0.1f; // seconds after which a short sound would come too late

    private MixerChannel channel = null!;
    private Sound? sound;
    private bool loops;
    private Recording? recording;
    private float volume;
    private float toLeft;
    private float toRight;
    private int stops;
    private int frame;
    private float waited;
    private float presence;
    private float level;

    /// <summary>The channel's one sound, not a short one beside it.</summary>
    public bool IsMain { get; private set; }

    /// <summary>It has been told to end, by its channel or because there are too many.</summary>
    public bool IsLeaving { get; private set; }

    private float Wanted => channel.Loudness * volume;

    public void Start(MixerChannel channel, Sound sound, bool isMain, bool loops, float volume, float pan)
    {
        IsMain = isMain;
        IsLeaving = false;
        stops = channel.Stops;
        this.channel = channel;
        this.sound = sound;
        sound.Hold();
        this.loops = loops;
        this.volume = volume;
        toLeft = MathF.Sqrt((1 - pan) / 2) / short.MaxValue;
        toRight = MathF.Sqrt((1 + pan) / 2) / short.MaxValue;
        recording = null;
        frame = 0;
        waited = 0;
        presence = loops ? 0 : 1; // short sounds begin softly by themselves
        level = Wanted;
    }

    public void Leave() => IsLeaving = true;

    /// <summary>Tells the channel and lets go of the samples.</summary>
    public void End()
    {
        if (IsMain && stops == channel.Stops)
        {
            channel.IsPlaying = false;
        }
        recording = null;
        sound!.LetGo();
        sound = null;
    }

    /// <summary>Adds its next stretch to a block of left and right samples; false when it is over.</summary>
    public bool Mix(Span<float> block)
    {
        float seconds = block.Length / 2f / Mixer.Rate;
        IsLeaving |= stops != channel.Stops;
        recording ??= sound!.Next();
        if (recording is null)
        {
            waited += seconds;
            return !IsLeaving && (IsMain || waited < MostDelay);
        }

        float from = level * MathF.Sqrt(presence);
        float change = seconds / channel.Fade;
        presence = Math.Clamp(IsLeaving ? presence - change : presence + change, 0, 1);
        level += Math.Clamp(Wanted - level, -0.2f, 0.2f);
        float to = level * MathF.Sqrt(presence);
        bool goesOn = Add(block, from, to);
        return goesOn && !(IsLeaving && presence == 0);
    }

    private bool Add(Span<float> block, float from, float to)
    {
        var samples = recording!.Samples;
        int second = recording.Channels - 1; // where the right side lies beside the left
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
            block[i] += samples[at] * from * toLeft;
            block[i + 1] += samples[at + second] * from * toRight;
            from += step;
            frame++;
        }
        return true;
    }
}
