using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps a door open while its key hangs on the hook next to it.</summary>
public sealed class PuzzleDoor : KeyDoor
{
    [Required] public HangSpot hangSpot = null!;

    /// <summary>Visible only while the door is closed.</summary>
    public SceneObject? hideObject;

    /// <summary>Seconds from hanging up the key until the door opens, and from then until the object disappears.</summary>
    public float openDoorDelay = 0.5f;
    public float hideObjectDelay = 1;

    /// <summary>Whether the first item on the hook is the key.</summary>
    private bool HasKey => hangSpot.ChildObjects is [Item first, ..] && VerifyKey(first);

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        hangSpot.OnRemoveChild.Add((_, playAnimate) => UpdateKey(playAnimate));
        hangSpot.OnOrganizeChildComplete.Add((_, playAnimate) => UpdateKey(playAnimate));
    }

    private void UpdateKey(bool playAnimate)
    {
        if (HasKey && !door.IsLocked)
        {
            return; // a tap on the key
        }
        Stage.Tweens.Kill(DelayedCall);
        if (!HasKey)
        {
            if (playAnimate && hangSpot.ChildObjects.Count > 0)
            {
                PlayUnlockEffects(isRight: false);
            }
            door.Unlock();
            if (door.IsOn)
            {
                door.Close(playAnimate);
            }
            door.Lock();
            hideObject?.SetActive(true);
            return;
        }
        if (playAnimate)
        {
            PlayUnlockEffects(isRight: true);
            Stage.Tweens.Delay(openDoorDelay, DelayedCall, () => OpenDoor(playAnimate: true));
            Stage.Tweens.Delay(openDoorDelay + hideObjectDelay, DelayedCall, () => hideObject?.SetActive(false));
        }
        else
        {
            OpenDoor(playAnimate: false);
            hideObject?.SetActive(false);
        }
        CountSolution();
    }
}
