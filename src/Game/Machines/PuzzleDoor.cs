using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door that is open as long as its key hangs on the hook beside it.</summary>
public sealed class PuzzleDoor : KeyDoor
{
    [Required] public HangSpot hangSpot = null!;

    /// <summary>Seen only while the door is shut.</summary>
    public SceneObject? hideObject;

    /// <summary>Seconds from the right key to the opening, and from there until that object is gone.</summary>
    public float openDoorDelay = 0.5f;
    public float hideObjectDelay = 1;

    /// <summary>What hung there first counts.</summary>
    private bool HasKey => hangSpot.ChildObjects is [Item first, ..] && VerifyKey(first);

    private Tag Hiding => TagOf("_delayed-hide-object");

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        door.OnSetDoorState.Add(HideObject);
        hangSpot.OnRemoveChild.Add((_, playAnimate) => UpdateKey(playAnimate));
        hangSpot.OnOrganizeChildComplete.Add((_, playAnimate) => UpdateKey(playAnimate));
    }

    private void HideObject(bool isOpen, bool playAnimate)
    {
        Stage.Tweens.Kill(Hiding);
        if (isOpen && playAnimate)
        {
            Stage.Tweens.Delay(hideObjectDelay, Hiding, () => hideObject?.SetActive(false));
        }
        else
        {
            hideObject?.SetActive(!isOpen);
        }
    }

    private void UpdateKey(bool playAnimate)
    {
        Stage.Tweens.Kill(DelayedCall);
        if (!HasKey)
        {
            if (playAnimate && hangSpot.ChildObjects.Count > 0)
            {
                Answer(isRight: false);
            }
            door.Unlock();
            if (door.IsOn)
            {
                door.Close(playAnimate);
            }
            door.Lock();
        }
        else if (door.IsLocked)
        {
            if (playAnimate)
            {
                Answer(isRight: true);
                Stage.Tweens.Delay(openDoorDelay, DelayedCall, () => OpenDoor(playAnimate: true));
            }
            else
            {
                OpenDoor(playAnimate: false);
            }
            CountSolution();
        }
    }
}
