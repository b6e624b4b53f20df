namespace Marigold.Engine;

/// <summary>
/// Lets an object play one sound at a time, once or again and again, for as long as the object is active. What sounds again and again
/// becomes softer with every step that it is out of view. It is never louder than the player wants sounds to be.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>How far beyond the edge of the view it is still heard.</summary>
    private const float Reach = 500;

    private MixerChannel? channel;

    public Sound? clip;
    public bool loop;

    /// <summary>Starts by itself whenever its object becomes active.</summary>
    public bool playWhenShown;

    public bool IsPlaying => channel?.IsPlaying ?? false;

    public void Play()
    {
        if (IsEnabled)
        {
            channel ??= new(Stage.Sound) { Within = Stage.Sound.Shots };
            Adjust();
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

    protected internal override void OnUpdate()
    {
        if (loop && IsPlaying)
        {
            Adjust();
        }
    }

    protected internal override void OnDisable() => Stop();

    private void Adjust()
    {
        if (channel is not null)
        {
            channel.Volume = loop ? Nearness() : 1;
        }
    }

    private float Nearness()
    {
        float away = MathF.Abs(Position.X - (Stage.Camera?.Position.X ?? 0)) - Camera.ViewSize.X / 2;
        return Math.Clamp(1 - away / Reach, 0, 1);
    }
}
