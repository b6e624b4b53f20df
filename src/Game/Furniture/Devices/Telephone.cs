/*
 * A click calls Ring, which starts the timer and then the animation, effect and sound.
 * StopRinging, the timer's callback, ends all three.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Rings for a while when it is tapped.</summary>
public sealed class Telephone : Furniture
{
    [Required] public Animator animator = null!;
    public ParticleEffect? ringingLoopEffect;
    public Sound? ringingLoopSound;
    public float ringDuration = 2;

    private readonly TimedAct ringing = new();

    public void Ring()
    {
        // When Begin returns false, nothing is started here, so a refused tap leaves the animation
        // and loops as they are.
        if (ringing.Begin(this, ringDuration, StopRinging))
        {
            animator.SetBool("isRinging", true);
            SetLoop(ringingLoopEffect, ringingLoopSound, isOn: true);
        }
    }

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        WhileEnabled(uiItem.Clicked, Ring);
    }

    /// <summary>
    /// Must undo everything that Ring switches on, because no other code here ends it.
    /// </summary>
    private void StopRinging()
    {
        animator.SetBool("isRinging", false);
        SetLoop(ringingLoopEffect, ringingLoopSound, isOn: false);
    }
}
