/*
 * Closes and locks the door on awake, then leaves it to subclasses to detect an item, check it
 * with VerifyKey, play the matching effects and call OpenDoor; a subclass that overrides
 * OnObjectAwake must call the base method, or that first closing and locking is skipped.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps a door locked until the player brings its key.</summary>
public abstract class KeyDoor : Puzzle
{
    [Required] public Door door = null!;
    public ItemData keyData = new();
    public ParticleEffect? unlockSuccessEffect;
    public Sound? unlockSuccessShotSound;
    public ParticleEffect? unlockFailEffect;
    public Sound? unlockFailShotSound;

    protected override void OnObjectAwake()
    {
        door.Close(playAnimate: false);
        door.Lock();
    }

    protected bool VerifyKey(Item item) => item.data.ToItemData() == keyData;

    protected void PlayUnlockEffects(bool isRight)
    {
        PlayEffect(isRight ? unlockSuccessEffect : unlockFailEffect, loop: false);
        PlayShotSound(isRight ? unlockSuccessShotSound : unlockFailShotSound);
    }

    protected void OpenDoor(bool playAnimate)
    {
        door.Unlock();
        door.Open(playAnimate);
    }
}
