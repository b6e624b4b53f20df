/*
 * Switches a dancing animation and a looping effect on and off together. PlayingFurniture calls
 * Play or Stop at each channel change, and Play only for channels with useSpeaker set.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Dances while its radio plays.</summary>
public sealed class Speaker : Furniture
{
    [Required] public ParticleEffect openedLoopEffect = null!;

    [OwnPart] public Animator animator = null!;

    public void Play()
    {
        animator.SetBool("isDancing", true);
        PlayEffect(openedLoopEffect, loop: true);
    }

    public void Stop()
    {
        animator.SetBool("isDancing", false);
        StopEffect(openedLoopEffect, clear: false);
    }

    protected override void OnObjectAwake() => animator.keepsStateWhenHidden = true;
}
