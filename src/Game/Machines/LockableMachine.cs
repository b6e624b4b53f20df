namespace Marigold.Game;

/// <summary>A machine that starts when it is tapped, unless it is locked.</summary>
public abstract class LockableMachine : Furniture
{
    public bool starterLockState;

    /// <summary>Whether taps have no effect.</summary>
    public bool IsLocked { get; private set; }

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    protected override void OnObjectAwake() => IsLocked = starterLockState;

    private void SetLocked(bool locked)
    {
        if (!DeferUntilInit(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }
}
