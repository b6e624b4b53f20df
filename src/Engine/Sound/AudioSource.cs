namespace Marigold.Engine;

/// <summary>The voice of an object: one sound at a time, once or again and again. Out of sight it is silent.</summary>
public sealed class AudioSource : Component
{
    private SoundSource? source;
    private float volume = 1;

    public Sound? clip;
    public bool loop;

    /// <summary>Starts by itself whenever its object becomes active.</summary>
    public bool playWhenShown;

    public bool IsPlaying => source?.IsPlaying ?? false;

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (source is not null)
            {
                source.Volume = value;
            }
        }
    }

    public void Play()
    {
        if (IsEnabled)
        {
            source ??= new(Stage.Sound) { Volume = volume };
            source.Play(clip, loop);
        }
    }

    public void Stop() => source?.Stop();

    protected internal override void OnEnable()
    {
        if (playWhenShown)
        {
            Play();
        }
    }

    protected internal override void OnDisable() => Stop();
}
