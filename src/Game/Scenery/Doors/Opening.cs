using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door or a drawer that is opened and closed by a press. When locked, it only rattles.</summary>
public abstract class Opening : EnvironmentObject
{
    public bool starterLockState;

    public abstract bool IsOn { get; }

    public bool IsLocked { get; private set; }

    protected abstract OpeningEffects OpenShot { get; }
    protected abstract OpeningEffects CloseShot { get; }
    protected abstract OpeningEffects LockShot { get; }

    /// <summary>Keeps it open or closed until it is unlocked.</summary>
    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    /// <summary>Closes it without a sound, because a door in front of it has closed.</summary>
    public abstract void Shut();

    /// <summary>Applies the initial state without a sound, before the initial lock.</summary>
    protected abstract void Begin();

    protected override void OnObjectAwake()
    {
        Begin();
        IsLocked = starterLockState;
    }

    /// <summary>Makes a locked door or drawer rattle, if the change was to be animated. Returns whether it is locked.</summary>
    private protected bool RattleIfLocked(Leaf leaf, bool playAnimate)
    {
        if (IsLocked && playAnimate)
        {
            Play(IsOn ? LockShot with { Effect = null } : LockShot);
            if (!leaf.IsOpen)
            {
                leaf.Rattle();
            }
        }
        return IsLocked;
    }

    protected void Play(OpeningEffects shot)
    {
        PlayEffect(shot.Effect, loop: false);
        PlayShotSound(shot.Sound);
    }

    private void SetLocked(bool locked)
    {
        if (!DeferUntilInit(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }

    /// <summary>An effect and a sound that are played together.</summary>
    protected readonly record struct OpeningEffects(ParticleEffect? Effect, Sound? Sound);
}
