using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Comes in place of a pumpkin. Whoever sits in it when it is tapped goes for a ride, out of the picture and back. Locked it comes and
/// goes, but rides nowhere.
/// </summary>
public sealed class MagicCarriage : LockableMachine
{
    private const float ComeTime = 1;
    private const float DoorTime = 0.1f;
    private const float Way = 1000;
    private const float WayTime = 2;
    private const float VanishTime = 0.5f;

    /// <summary>After the ride one may get off before it goes.</summary>
    private const float Patience = 1;

    [OwnPart] public Animator animator = null!;
    [OwnPart] public Door_Swing door = null!;
    [Required] public SitSpot sitSpot = null!;

    /// <summary>Down to its height passengers are put when the time is over.</summary>
    [Required] public SceneObject dropObjectPoint = null!;
    [Required] public SceneObject summonEffectPoint = null!;

    /// <summary>Keeps the ground free on which it stands. On its ride it passes by what lies there.</summary>
    [Required] public BlockArea floor = null!;
    public ParticleEffect? startSummonShotEffect;
    public Sound? startSummonShotSound;
    public ParticleEffect? stopSummonShotEffect;
    public Sound? stopSummonShotSound;
    public ParticleEffect? movingLoopEffect;
    public Sound? movingLoopSound;

    private bool isStopPending;
    private bool isVanishing;

    /// <summary>It has vanished.</summary>
    public Event<MagicCarriage> OnSummonTimeOut { get; } = new();

    public bool IsMoving { get; private set; }

    private Tag Driving => TagOf("_ride");

    /// <summary>Comes for so many seconds, unless it is there.</summary>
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
        Stage.Tweens.Delay(ComeTime, DelayedCall, () =>
        {
            door.Unlock();
            door.Open(playAnimate: true);
            Stage.Tweens.Delay(duration, DelayedCall, StopSummon);
        });
        return true;
    }

    /// <summary>Takes whoever sits in it for a ride.</summary>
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
        PlayEffect(movingLoopEffect, loop: true);
        PlaySound(movingLoopSound, loop: true);
        float home = LocalPosition.X;
        Drive(home - Way, WayTime, isForward: true, () =>
            Drive(home + Way, 2 * WayTime, isForward: false, () =>
                Drive(home, WayTime, isForward: true, EndRide)));
    }

    /// <summary>Lets its passenger out and vanishes; after the ride, if it is on one, and when somebody sees it.</summary>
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
        Stage.Tweens.Kill(DelayedCall); // an older call must not end its next visit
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
        Stage.Tweens.Delay(DoorTime, Driving, () =>
        {
            SetWheels(isForward, !isForward);
            Stage.Tweens.MoveLocalX(Object, x, seconds, Driving).With(Ease.Linear).Then(arrived);
        });
    }

    private void SetWheels(bool isForward, bool isBackward)
    {
        animator.SetBool("isForward", isForward);
        animator.SetBool("isBackward", isBackward);
    }

    private void EndRide()
    {
        IsMoving = false;
        SetWheels(false, false);
        StopEffect(movingLoopEffect, clear: false);
        StopSound();
        SetDoor(isOpen: true);
        floor.EnableDetector();
        StopIfDue();
    }

    private void StopIfDue()
    {
        if (isStopPending && !IsMoving)
        {
            Stage.Tweens.Delay(Patience, DelayedCall, StopSummon);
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
