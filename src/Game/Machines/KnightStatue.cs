/*
 * Turns a tap into a timed shake, halfway through which each hang spot may lose what it holds.
 * Knock starts the timer and the effects, the timer calls DropArmour, and that rolls a chance for
 * each spot through Drop.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A suit of armour that shakes when it is tapped and may drop some of its pieces.</summary>
public sealed class KnightStatue : FixedObject
{
    [Required] public Animator animator = null!;
    [Required] public TouchItem uiItem = null!;
    [Required] public HangSpot helmHangSpot = null!;
    [Required] public HangSpot leftWeaponHangSpot = null!;
    [Required] public HangSpot leftShieldHangSpot = null!;
    [Required] public HangSpot rightWeaponHangSpot = null!;
    [Required] public HangSpot rightShieldHangSpot = null!;
    public ParticleEffect? shakeEffect;
    public Sound? shakeShotSound;
    public float shakeDuration = 5;

    /// <summary>The chance of each piece to fall, in percent.</summary>
    public float helmDropChance = 50;
    public float leftWeaponDropChance = 50;
    public float leftShieldDropChance = 50;
    public float rightWeaponDropChance = 50;
    public float rightShieldDropChance = 50;

    private readonly TimedAct shaking = new();

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        WhileEnabled(uiItem.Clicked, Knock);
    }

    private void Knock()
    {
        // Begin refuses while an earlier shake is still running, so repeated taps neither restart
        // the effects nor roll again. With a duration of 5, pieces fall after 2.5 seconds and the
        // next tap counts after 5.
        if (shaking.Begin(this, shakeDuration / 2, DropArmour, shakeDuration / 2))
        {
            animator.Play("shake");
            PlayEffect(shakeEffect, loop: false);
            PlayShotSound(shakeShotSound);
        }
    }

    /// <summary>
    /// Each spot rolls separately, so at 50 percent each, nothing falls in about 3 of 100 shakes.
    /// </summary>
    private void DropArmour()
    {
        Drop(helmHangSpot, helmDropChance);
        Drop(leftWeaponHangSpot, leftWeaponDropChance);
        Drop(leftShieldHangSpot, leftShieldDropChance);
        Drop(rightWeaponHangSpot, rightWeaponDropChance);
        Drop(rightShieldHangSpot, rightShieldDropChance);
    }

    /// <summary>May drop what hangs in the spot, which then falls to the statue's feet.</summary>
    private void Drop(HangSpot spot, float chance)
    {
        if (Stage.Random.Happens(chance))
        {
            // Iterates over a copy because RemoveChild changes the spot's children during the
            // loop.
            foreach (var piece in spot.ChildObjects.ToArray())
            {
                spot.RemoveChild(piece, playAnimate: true);
                // Subtracts the piece's own Z size, so larger pieces get a lower target.
                piece.Drop(Position.Y - piece.GetSize().Z, playAnimate: true);
            }
        }
    }
}
