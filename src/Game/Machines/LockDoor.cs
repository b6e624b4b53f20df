using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door that opens for good as soon as somebody holds its key against the lock.</summary>
public sealed class LockDoor : KeyDoor
{
    private const float TurnTime = 1;

    [Required] public Detector keyDetector = null!;

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(keyDetector.OnDetectorTriggerEnter, Try);
    }

    private void Try(Collider met)
    {
        if (met.Object.Get<Item>() is not { IsTouching: true, IsDragging: true } item)
        {
            return;
        }
        if (VerifyKey(item))
        {
            Answer(isRight: true);
            Stage.Tweens.Delay(TurnTime, DelayedCall, () => OpenDoor(playAnimate: true));
            CountSolution();
        }
        else if (door.IsLocked)
        {
            Answer(isRight: false); // what is carried out through the open door is no wrong key
        }
    }
}
