/*
 * Keeps secretObject's active state in step with what a HoldingSpot holds. Three spot events and
 * one delayed initial check lead to Refresh, which compares IsUncovered with isRevealed and acts
 * only on a difference. The sealed subclasses just supply the spot.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows a secret object while a spot is empty, or while a finger is on the only object in it.</summary>
public abstract class SpotSecret : EnvironmentObject
{
    [Required] public SceneObject secretObject = null!;

    /// <summary>Played when the player uncovers the secret object.</summary>
    public Sound? appearShotSound;

    private bool isRevealed;

    protected abstract HoldingSpot Spot { get; }

    private bool IsUncovered => Spot.ChildObjects is [] or [{ IsTouching: true }];

    protected override void OnObjectAwake()
    {
        // Has to match isRevealed, which starts false; otherwise the first Refresh over a filled
        // spot would return early and leave the secret showing.
        secretObject.SetActive(false);
        Spot.OnTouchChild.Add(_ => Refresh(playAnimate: true));
        Spot.OnRemoveChild.Add((_, playAnimate) => Refresh(playAnimate));
        // A new object, or one put back after a touch, covers the secret on reaching its place,
        // not on being added.
        Spot.OnOrganizeChildComplete.Add((_, playAnimate) => Refresh(playAnimate));
    }

    /// <summary>Waits a step, until the spot has taken its initial objects.</summary>
    protected override void OnObjectStart() => Stage.Tweens.Delay(FrameClock.StepTime, DelayedCall, () => Refresh(playAnimate: false));

    private void Refresh(bool playAnimate)
    {
        // If a touch has already revealed the secret, removing that object finds true on both
        // sides, so the sound isn't repeated.
        if (isRevealed == IsUncovered)
        {
            return;
        }
        isRevealed = !isRevealed;
        secretObject.SetActive(isRevealed);
        // The initial check passes false, so a spot that starts empty reveals silently.
        if (isRevealed && playAnimate)
        {
            PlayShotSound(appearShotSound);
        }
    }
}

public sealed class SecretKeepSpot : SpotSecret
{
    [Required] public KeepSpot keepSpot = null!;
    protected override HoldingSpot Spot => keepSpot;
}

public sealed class SecretHangSpot : SpotSecret
{
    [Required] public HangSpot hangSpot = null!;
    protected override HoldingSpot Spot => hangSpot;
}

public sealed class SecretClingSpot : SpotSecret
{
    [Required] public ClingSpot clingSpot = null!;
    protected override HoldingSpot Spot => clingSpot;
}

public sealed class SecretIdleSpot : SpotSecret
{
    [Required] public IdleSpot idleSpot = null!;
    protected override HoldingSpot Spot => idleSpot;
}

public sealed class SecretSitSpot : SpotSecret
{
    [Required] public SitSpot sitSpot = null!;
    protected override HoldingSpot Spot => sitSpot;
}

public sealed class SecretSleepSpot : SpotSecret
{
    [Required] public SleepSpot sleepSpot = null!;
    protected override HoldingSpot Spot => sleepSpot;
}
