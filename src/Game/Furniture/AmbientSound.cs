using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A constant background sound: water, a fire, crickets.</summary>
public sealed class AmbientSound : Component
{
    [Required, Main] public Sound sound = null!;
    [OwnPart] public AudioSource audioSource = null!;

    protected override void OnAwake()
    {
        audioSource.clip = sound;
        audioSource.loop = true;
        audioSource.playWhenShown = true;
        audioSource.Play(); // in case the audio source was enabled first
    }
}
