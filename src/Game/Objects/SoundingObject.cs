using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An object in an area that has its own audio source.</summary>
public abstract class SoundingObject : AreaObject
{
    [OwnPart] public AudioSource AudioSource { get; set; } = null!;

    internal Tag Acting => TagOf("_acting");

    /// <summary>Plays a sound in place of the current one. A loop starts again whenever the object is shown again.</summary>
    public void PlaySound(Sound? clip, bool loop)
    {
        if (clip is null)
        {
            return;
        }
        AudioSource.Stop();
        AudioSource.playWhenShown = loop;
        AudioSource.loop = loop;
        AudioSource.clip = clip;
        AudioSource.Play();
    }

    public void StopSound()
    {
        AudioSource.playWhenShown = false;
        AudioSource.clip = null;
        AudioSource.Stop();
    }

    /// <summary>Starts or stops a looping effect together with its sound.</summary>
    public void SetLoop(ParticleEffect? effect, Sound? sound, bool isOn)
    {
        if (isOn)
        {
            PlayEffect(effect, loop: true);
            PlaySound(sound, loop: true);
        }
        else
        {
            StopEffect(effect, clear: false);
            StopSound();
        }
    }

    protected override void InitObject()
    {
        base.InitObject();
        AudioSource ??= Object.Get<AudioSource>() ?? Object.Add<AudioSource>();
    }
}
