using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A weapon that only cracks eggs: held over one, it strikes again and again.</summary>
public sealed class Item_Weapon : HandheldItem
{
    private const string SpeedParameter = "attackSpeed";

    /// <summary>Projectiles fly in front of everything that stands in the area.</summary>
    private const float FlightDepth = -150;

    /// <summary>Detects eggs while a finger carries the weapon.</summary>
    [Required] public Detector targetDetector = null!;

    public ParticleEffect? attackEffect;
    public Sound? attackShotSound;
    public ParticleEffect? hitShotEffect;
    public Sound? hitShotSound;
    public string attackAnimationState = "attack";

    /// <summary>How many taps a hit counts as.</summary>
    public int attackDamage = 1;

    /// <summary>Seconds that an attack takes. The hit comes halfway through.</summary>
    public float attackSpeed = 1;

    /// <summary>Seconds between two attacks.</summary>
    public float attackCooldown;

    /// <summary>Flies to the egg, unless the weapon itself strikes. It is drawn flying to the left.</summary>
    public SceneObject? projectileTemplate;
    public SceneObject? projectileLaunchPoint;

    /// <summary>Seconds that the projectile flies.</summary>
    public float projectileSpeed = 1;

    private bool isCoolingDown;

    public void Attack(Item_Egg egg, bool playAnimate)
    {
        if (!IsUsable || isCoolingDown || !egg.IsTappable)
        {
            return;
        }
        if (playAnimate)
        {
            anim?.SetFloat(SpeedParameter, 1 / MathF.Max(attackSpeed, FrameClock.StepTime));
            anim?.Play(attackAnimationState);
            PlayEffect(attackEffect, loop: false);
            PlayShotSound(attackShotSound);
        }
        Work.Begin(this, attackSpeed / 2, () => Strike(egg, playAnimate), attackSpeed / 2 + FrameClock.StepTime, StartCooldown);
        RefreshActivePart();
    }

    public override void CancelActions()
    {
        base.CancelActions();
        isCoolingDown = false;
    }

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(targetDetector.OnDetectorTriggerEnter, OnDetected);
    }

    protected override void RefreshActivePart() =>
        targetDetector.detectorCollider.Enabled = IsInUse && !isCoolingDown && !IsDoingSomething;

    private void OnDetected(Collider collider)
    {
        if (IsTouching && !IsOnDisplay && collider.Object.Get<Item_Egg>() is { } egg)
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
        Stage.Tweens.Value(0, 1, projectileSpeed, shot.Id, progress =>
        {
            if (egg.Exists())
            {
                shot.Position = Vector3.Lerp(start, egg.Position, progress) with { Z = FlightDepth };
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
            egg.PlayShotEffect(hitShotEffect, egg.RandomPointOnShell());
            PlayShotSound(hitShotSound);
        }
        egg.Tap(attackDamage, playAnimate);
    }

    private void StartCooldown()
    {
        isCoolingDown = true;
        RefreshActivePart();
        Invoke(EndCooldown, attackCooldown);
    }

    /// <summary>Ends the cooldown. If there is still an egg below the weapon, the detector reports it again.</summary>
    private void EndCooldown()
    {
        isCoolingDown = false;
        RefreshActivePart();
    }
}
