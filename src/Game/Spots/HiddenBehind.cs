/*
 * Listens to a spot's touch, removal and layout events and compares whether the spot is uncovered
 * with the state last shown. Only a difference makes the secret object pop out or shrink away. The
 * subclasses just supply the spot, which must be set before awake, when the listeners are added.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows a secret object while a spot is empty, or while a finger is on the only object in it.</summary>
public abstract class HiddenBehind : EnvironmentObject
{
    private const float PeepTime = 0.2f;
    private const float HiddenScale = 0.05f;

    [Required] public SceneObject secretObject = null!;

    /// <summary>Played when the secret object appears.</summary>
    public Sound? appearShotSound;

    private Vector2 size;
    private bool isOut;

    protected abstract HoldingSpot Spot { get; }

    /// <summary>
    /// With two objects in the spot it stays covered, even if one of them is touched.
    /// </summary>
    private bool IsUncovered => Spot.ChildObjects is [] or [{ IsTouching: true }];

    protected override void OnObjectAwake()
    {
        // Read before any animation changes the scale, as all later scales derive from it.
        size = secretObject.LocalScale;
        secretObject.SetActive(false);
        Spot.OnTouchChild.Add(_ => Refresh(playAnimate: true));
        Spot.OnRemoveChild.Add((_, playAnimate) => Refresh(playAnimate));
        Spot.OnOrganizeChildComplete.Add((_, playAnimate) => Refresh(playAnimate));
    }

    /// <summary>Waits a step, until the spot has taken its initial objects.</summary>
    protected override void OnObjectStart() => Stage.Tweens.Delay(FrameClock.StepTime, DelayedCall, () =>
    {
        // Set directly rather than through Refresh, so that a spot that starts out empty plays no
        // sound.
        isOut = IsUncovered;
        secretObject.SetActive(isOut);
    });

    private void Refresh(bool playAnimate)
    {
        // Lifting an object out can raise a touch and then a removal; the second finds nothing
        // changed, so the sound isn't repeated.
        if (isOut == IsUncovered)
        {
            return;
        }
        isOut = !isOut;
        // Otherwise a quick reversal would leave two animations pulling at the same scale.
        Stage.Tweens.Kill(secretObject.Id);
        if (isOut)
        {
            PlayShotSound(appearShotSound);
        }
        if (!playAnimate)
        {
            secretObject.LocalScale = size;
            secretObject.SetActive(isOut);
            return;
        }
        if (isOut)
        {
            secretObject.LocalScale = size * HiddenScale;
            secretObject.SetActive(true);
        }
        // When hiding, the object stays active until it has shrunk to a twentieth of its size, or
        // the animation wouldn't be seen.
        Stage.Tweens.Scale(secretObject, isOut ? size : size * HiddenScale, PeepTime, secretObject.Id).Then(() => secretObject.SetActive(isOut));
    }
}

public sealed class SecretKeepSpot : HiddenBehind
{
    [Required] public KeepSpot keepSpot = null!;
    protected override HoldingSpot Spot => keepSpot;
}

public sealed class SecretHangSpot : HiddenBehind
{
    [Required] public HangSpot hangSpot = null!;
    protected override HoldingSpot Spot => hangSpot;
}

public sealed class SecretClingSpot : HiddenBehind
{
    [Required] public ClingSpot clingSpot = null!;
    protected override HoldingSpot Spot => clingSpot;
}

public sealed class SecretIdleSpot : HiddenBehind
{
    [Required] public IdleSpot idleSpot = null!;
    protected override HoldingSpot Spot => idleSpot;
}

public sealed class SecretSitSpot : HiddenBehind
{
    [Required] public SitSpot sitSpot = null!;
    protected override HoldingSpot Spot => sitSpot;
}

public sealed class SecretSleepSpot : HiddenBehind
{
    [Required] public SleepSpot sleepSpot = null!;
    protected override HoldingSpot Spot => sleepSpot;
}
