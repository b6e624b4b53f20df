namespace Marigold.Game;

/// <summary>A machine that a tap sets going, unless it is locked.</summary>
public abstract class LockableMachine : Furniture
{
    public bool starterLockState;

    /// <summary>It comes to nothing, whoever taps it.</summary>
    public bool IsLocked { get; private set; }

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    protected override void OnObjectAwake() => IsLocked = starterLockState;

    private void SetLocked(bool locked)
    {
        if (!IsTooEarly(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }
}
