/*
 * A click calls Fire, which starts the timer and, only if that succeeds, the animation. The bang
 * itself comes from FireShot, the timer's callback, so effect, sound and fright arrive together
 * after the delay.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Fires with a bang that frightens the characters around it.</summary>
public sealed class Cannon : Furniture
{
    [Required] public Animator animator = null!;
    public ParticleEffect? fireEffect;
    public Sound? fireShotSound;
    /// <summary>
    /// Seconds between the start of the animation and the bang; change it together with the "fire"
    /// animation, or the two drift apart.
    /// </summary>
    public float fireDelay = 0.5f;
    public float fireCooldown = 2;
    public float frightenedRadius = 150;

    private readonly TimedAct firing = new();

    public void Fire()
    {
        if (firing.Begin(this, fireDelay, FireShot, fireCooldown))
        {
            animator.Play("fire");
        }
    }

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        WhileEnabled(uiItem.Clicked, Fire);
    }

    private void FireShot()
    {
        PlayEffect(fireEffect, loop: false);
        PlayShotSound(fireShotSound);
        Neighbours.ShowEmotion(Object, frightenedRadius, Emotion.Frightened);
    }
}
