using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Dances while its radio plays.</summary>
public sealed class Speaker : Furniture
{
    [Required] public ParticleEffect openedLoopEffect = null!;

    [OwnPart] public Animator animator = null!;

    public void Play()
    {
        animator.Play("dance");
        PlayEffect(openedLoopEffect, loop: true);
    }

    public void Stop()
    {
        animator.Play("idle");
        StopEffect(openedLoopEffect, clear: false);
    }

    protected override void OnObjectAwake() => animator.keepsStateWhenHidden = true;
}
