using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door or a drawer: a press opens or shuts it. Locked, it only rattles.</summary>
public abstract class Opening : EnvironmentObject
{
    public bool starterLockState;

    public abstract bool IsOn { get; }

    public bool IsLocked { get; private set; }

    protected abstract Shot OpenShot { get; }
    protected abstract Shot CloseShot { get; }
    protected abstract Shot LockShot { get; }

    /// <summary>It keeps its state; nobody opens or shuts it until it is unlocked.</summary>
    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    /// <summary>Shuts it silently, as whatever covers it does.</summary>
    public abstract void Shut();

    /// <summary>The state it starts with, without a sound; locked it is only after that.</summary>
    protected abstract void Begin();

    protected override void OnObjectAwake()
    {
        Begin();
        IsLocked = starterLockState;
    }

    /// <summary>Whether it is locked; whoever tries it sees and hears that.</summary>
    private protected bool Refuses(Leaf leaf, bool playAnimate)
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

    protected void Play(Shot shot)
    {
        PlayEffect(shot.Effect, loop: false);
        PlayShotSound(shot.Sound);
    }

    private void SetLocked(bool locked)
    {
        if (!IsTooEarly(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }

    /// <summary>What is seen and heard at one moment.</summary>
    protected readonly record struct Shot(ParticleEffect? Effect, Sound? Sound);
}
