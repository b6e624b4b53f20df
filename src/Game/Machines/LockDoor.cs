using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens a door when its key is held against the lock. The door then stays unlocked.</summary>
public sealed class LockDoor : KeyDoor
{
    private const float TurnTime = 1;

    [Required] public Detector keyDetector = null!;

    private readonly TimedAct turning = new();

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(keyDetector.OnDetectorTriggerEnter, TryKey);
    }

    private void TryKey(Collider collider)
    {
        if (turning.IsBusy || collider.Object.Get<Item>() is not { IsDragging: true } item)
        {
            return;
        }
        if (VerifyKey(item))
        {
            PlayUnlockEffects(isRight: true);
            turning.Begin(this, TurnTime, () => OpenDoor(playAnimate: true));
            CountSolution();
        }
        else if (door.IsLocked) // items carried through the open door aren't wrong keys
        {
            PlayUnlockEffects(isRight: false);
        }
    }
}
