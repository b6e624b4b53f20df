using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The carriage that a pumpkin turns into. A tap sends it on a ride off the screen and back, unless it is locked.</summary>
public sealed class MagicCarriage : LockableMachine
{
    private const float AppearTime = 1;
    private const float RideDistance = 1000;
    private const float RideTime = 2;

    /// <summary>Seconds that the carriage stands still before a ride and after each part of it.</summary>
    private const float PauseTime = 0.1f;

    private const float VanishTime = 0.5f;

    /// <summary>Seconds after a ride in which the player can take passengers out before the carriage vanishes.</summary>
    private const float ExitTime = 1;

    [OwnPart] public Animator animator = null!;
    [OwnPart] public Door_Swing door = null!;
    [Required] public SitSpot sitSpot = null!;

    /// <summary>The height to which passengers are dropped when the carriage vanishes.</summary>
    [Required] public SceneObject dropObjectPoint = null!;
    [Required] public SceneObject summonEffectPoint = null!;

    /// <summary>Keeps the floor below the carriage clear, except during a ride.</summary>
    [Required] public BlockArea floor = null!;
    public ParticleEffect? startSummonShotEffect;
    public Sound? startSummonShotSound;
    public ParticleEffect? stopSummonShotEffect;
    public Sound? stopSummonShotSound;
    public ParticleEffect? movingLoopEffect;
    public Sound? movingLoopSound;

    private bool isStopPending;
    private bool isVanishing;

    /// <summary>Raised when the carriage has vanished.</summary>
    public Event<MagicCarriage> OnSummonTimeOut { get; } = new();

    public bool IsMoving { get; private set; }

    private Tag Driving => TagOf("_ride");

    /// <summary>Makes the carriage appear for this many seconds. Returns false if it is already there.</summary>
    public bool StartSummon(float duration)
    {
        if (Object.IsActiveSelf)
        {
            return false;
        }
        Object.SetActive(true);
        animator.Play("summon_start");
        PlayShotEffect(startSummonShotEffect, summonEffectPoint.Position);
        PlayShotSound(startSummonShotSound);
        Stage.Tweens.Delay(AppearTime, DelayedCall, () =>
        {
            if (!IsMoving) // otherwise the door opens after the ride
            {
                SetDoor(isOpen: true);
            }
            Stage.Tweens.Delay(duration, DelayedCall, StopSummon);
        });
        return true;
    }

    /// <summary>Takes the passengers for a ride.</summary>
    public void Move()
    {
        if (IsLocked || IsMoving || isVanishing || !Object.IsActive)
        {
            return;
        }
        IsMoving = true;
        floor.DisableDetector();
        SetDoor(isOpen: false);
        door.Lock();
        SetLoop(movingLoopEffect, movingLoopSound, isOn: true);
        float startX = LocalPosition.X;
        Pause(() =>
            Drive(startX - RideDistance, RideTime, isForward: true, () =>
                Drive(startX + RideDistance, 2 * RideTime, isForward: false, () =>
                    Drive(startX, RideTime, isForward: true, EndRide))));
    }

    /// <summary>Drops the passengers and vanishes. This waits until a ride is over, and until the area is shown again.</summary>
    public void StopSummon()
    {
        if (!Object.IsActiveSelf || isVanishing)
        {
            return;
        }
        isStopPending = IsMoving || !Object.IsActive;
        if (isStopPending)
        {
            return;
        }
        isVanishing = true;
        Stage.Tweens.Kill(DelayedCall); // an old call must not end the next visit
        foreach (var guest in sitSpot.ChildObjects.ToArray())
        {
            sitSpot.RemoveChild(guest, playAnimate: true);
            guest.Drop(dropObjectPoint.Position.Y, playAnimate: true);
        }
        SetDoor(isOpen: false);
        uiItem.Enabled = false;
        animator.Play("summon_end");
        Stage.Tweens.Delay(VanishTime, DelayedCall, () =>
        {
            PlayShotEffect(stopSummonShotEffect, summonEffectPoint.Position);
            PlayShotSound(stopSummonShotSound);
            Stage.Tweens.Delay(0.4f, DelayedCall, Vanish);
        });
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        animator.keepsStateWhenHidden = true;
        WhileEnabled(uiItem.Clicked, Move);
    }

    protected override void OnObjectEnable() => StopIfDue();

    private void SetDoor(bool isOpen)
    {
        door.Unlock();
        door.SetDoorState(isOpen, playAnimate: true);
    }

    private void Drive(float x, float seconds, bool isForward, Action arrived)
    {
        SetWheels(isForward, !isForward);
        Stage.Tweens.MoveLocalX(Object, x, seconds, Driving).With(Ease.Linear).Then(() => Pause(arrived));
    }

    private void Pause(Action then) => Stage.Tweens.Delay(PauseTime, Driving, then);

    private void SetWheels(bool isForward, bool isBackward)
    {
        animator.SetBool("isForward", isForward);
        animator.SetBool("isBackward", isBackward);
    }

    private void EndRide()
    {
        IsMoving = false;
        SetWheels(false, false);
        SetLoop(movingLoopEffect, movingLoopSound, isOn: false);
        SetDoor(isOpen: true);
        floor.EnableDetector();
        StopIfDue();
    }

    private void StopIfDue()
    {
        if (isStopPending && !IsMoving)
        {
            Stage.Tweens.Delay(ExitTime, DelayedCall, StopSummon);
        }
    }

    private void Vanish()
    {
        isVanishing = false;
        uiItem.Enabled = true;
        Object.SetActive(false);
        OnSummonTimeOut.Raise(this);
    }
}
