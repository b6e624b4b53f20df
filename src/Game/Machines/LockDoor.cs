using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens a door when its key is held against the lock. The door then stays unlocked.</summary>
public sealed class LockDoor : KeyDoor
{
    private const float TurnTime = 1;

    [Required] public Detector keyDetector = null!;

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(keyDetector.OnDetectorTriggerEnter, TryKey);
    }

    private void TryKey(Collider collider)
    {
        if (collider.Object.Get<Item>() is not { IsDragging: true } item)
        {
            return;
        }
        bool isRight = VerifyKey(item);
        PlayUnlockEffects(isRight);
        if (isRight)
        {
            Stage.Tweens.Delay(TurnTime, DelayedCall, () => OpenDoor(playAnimate: true));
            CountSolution();
        }
    }
}
