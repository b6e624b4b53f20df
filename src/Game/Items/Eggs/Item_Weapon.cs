using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens eggs, and nothing else: held over one it strikes again and again. Nothing ever hurts.</summary>
public sealed class Item_Weapon : HandheldItem
{
    private const string Speed = "attackSpeed";

    /// <summary>What flies comes before everything.</summary>
    private const float FlightDepth = -150;

    /// <summary>Feels the eggs, as long as a finger carries the weapon.</summary>
    [Required] public Detector targetDetector = null!;

    public ParticleEffect? attackEffect;
    public Sound? attackShotSound;
    public ParticleEffect? hitShotEffect;
    public Sound? hitShotSound;
    public string attackAnimationState = "attack";

    /// <summary>So many taps a hit is worth.</summary>
    public int attackDamage = 1;

    /// <summary>The seconds of one attack. The blow falls in the middle of it.</summary>
    public float attackSpeed = 1;

    /// <summary>The seconds until the next one.</summary>
    public float attackCooldown;

    /// <summary>What flies to the egg, if it isn't the weapon itself that strikes. It is drawn flying to the left.</summary>
    public SceneObject? projectileTemplate;
    public SceneObject? projectileLaunchPoint;

    /// <summary>The seconds of its flight.</summary>
    public float projectileSpeed = 1;

    private bool isResting;

    public void Attack(Item_Egg egg, bool playAnimate)
    {
        if (IsDoingSomething || isResting || IsStackParent || egg.State is not (ObjectState.Idle or ObjectState.Keep or ObjectState.Float))
        {
            return;
        }
        if (playAnimate)
        {
            anim?.SetFloat(Speed, 1 / MathF.Max(attackSpeed, FrameClock.StepTime));
            anim?.Play(attackAnimationState);
            PlayEffect(attackEffect, loop: false);
            PlayShotSound(attackShotSound);
        }
        Work.Begin(this, attackSpeed / 2, () => Strike(egg, playAnimate), attackSpeed / 2 + FrameClock.StepTime, Rest);
        RefreshWorkingEnd();
    }

    public override void CancelActions()
    {
        base.CancelActions();
        isResting = false;
    }

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(targetDetector.OnDetectorTriggerEnter, Meet);
    }

    protected override void RefreshWorkingEnd() => targetDetector.detectorCollider.Enabled = IsInHand && !isResting && !IsDoingSomething;

    private void Meet(Collider met)
    {
        if (IsTouching && !IsOnDisplay && met.Object.Get<Item_Egg>() is { } egg)
        {
            Attack(egg, playAnimate: true);
        }
    }

    private void Strike(Item_Egg egg, bool playAnimate)
    {
        if (!egg.Exists())
        {
            return;
        }
        if (projectileTemplate is null)
        {
            Hit(egg, playAnimate);
            return;
        }
        var start = (projectileLaunchPoint ?? Object).Position with { Z = FlightDepth };
        var shot = Stage.SpawnFromPool(projectileTemplate, GetAreaParent()?.EffectParent, start, 0);
        shot.LocalScale = new(start.X < egg.Position.X ? -1 : 1, 1);
        Stage.Tweens.Value(0, 1, projectileSpeed, shot.Id, share =>
        {
            if (egg.Exists())
            {
                shot.Position = Vector3.Lerp(start, egg.Position, share) with { Z = FlightDepth };
            }
        }).Then(() =>
        {
            shot.ReturnToPool();
            Hit(egg, playAnimate);
        });
    }

    private void Hit(Item_Egg egg, bool playAnimate)
    {
        if (!egg.Exists() || !egg.Object.IsActive)
        {
            return;
        }
        if (playAnimate)
        {
            egg.PlayShotEffect(hitShotEffect, egg.SomewhereOnShell());
            PlayShotSound(hitShotSound);
        }
        egg.Tap(attackDamage, playAnimate);
    }

    private void Rest()
    {
        isResting = true;
        RefreshWorkingEnd();
        Invoke(BeReady, attackCooldown);
    }

    /// <summary>An egg that is still below it is felt again.</summary>
    private void BeReady()
    {
        isResting = false;
        RefreshWorkingEnd();
    }
}
