namespace Marigold.Engine;

/// <summary>
/// Plays one sound at a time, once or in a loop, while its object is active. Loops get quieter with their distance from the view. The
/// player's volume setting for sounds applies.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>How far outside the view a loop can be heard.</summary>
    private const float MaxHearingDistance = 500;

    private MixerChannel? channel;

    public Sound? clip;
    public bool loop;

    /// <summary>Whether the sound starts when the object becomes active.</summary>
    public bool playWhenShown;

    public bool IsPlaying => channel?.IsPlaying ?? false;

    public void Play()
    {
        if (IsEnabled)
        {
            channel ??= new(Stage.Sound) { Parent = Stage.Sound.Shots };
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

    private void Adjust() => channel?.Volume = loop ? Nearness() : 1;

    private float Nearness()
    {
        float distance = MathF.Abs(Position.X - (Stage.Camera?.Position.X ?? 0)) - Camera.ViewSize.X / 2;
        return Math.Clamp(1 - distance / MaxHearingDistance, 0, 1);
    }
}
