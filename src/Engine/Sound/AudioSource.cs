namespace Marigold.Engine;

/// <summary>Lets an object play one sound at a time, once or again and again, for as long as the object is active.</summary>
public sealed class AudioSource : Component
{
    private MixerChannel? channel;
    private float volume = 1;

    public Sound? clip;
    public bool loop;

    /// <summary>Starts by itself whenever its object becomes active.</summary>
    public bool playWhenShown;

    public bool IsPlaying => channel?.IsPlaying ?? false;

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (channel is not null)
            {
                channel.Volume = value;
            }
        }
    }

    public void Play()
    {
        if (IsEnabled)
        {
            channel ??= new(Stage.Sound) { Volume = volume };
            channel.Play(clip, loop);
        }
    }

    public void Stop() => channel?.Stop();

    protected internal override void OnEnable()
    {
        if (playWhenShown)
        {
            Play();
        }
    }

    protected internal override void OnDisable() => Stop();
}
