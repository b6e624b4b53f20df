using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Something in an area that has a voice of its own.</summary>
public abstract class SoundingObject : AreaObject
{
    [OwnPart] public AudioSource AudioSource { get; set; } = null!;

    /// <summary>Whether its sounds are repeated unless somebody says so: as content has it.</summary>
    private bool loops;

    internal Tag Acting => TagOf("_acting");

    /// <summary>Plays a sound in place of the present one; a loop comes back whenever the object is shown again.</summary>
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
        AudioSource.loop = loops;
        AudioSource.clip = null;
        AudioSource.Stop();
    }

    protected override void InitObject()
    {
        base.InitObject();
        AudioSource ??= Object.Get<AudioSource>() ?? Object.Add<AudioSource>();
        loops = AudioSource.loop;
    }
}
