using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A door that uncovers what is behind it when it opens, and covers it when it closes. Subclasses move the leaves.</summary>
public abstract class Door : Opening
{
    public ParticleEffect? doorOpenEffect;
    public Sound? doorOpenShotSound;
    public ParticleEffect? doorCloseEffect;
    public Sound? doorCloseShotSound;
    public ParticleEffect? doorLockEffect;
    public Sound? doorLockShotSound;
    public CoveredParts behind = new();

    /// <summary>Raised after every change, with whether the door is open and whether the change was animated.</summary>
    public Event<bool, bool> OnSetDoorState { get; } = new();

    protected override OpeningEffects OpenShot => new(doorOpenEffect, doorOpenShotSound);
    protected override OpeningEffects CloseShot => new(doorCloseEffect, doorCloseShotSound);
    protected override OpeningEffects LockShot => new(doorLockEffect, doorLockShotSound);

    public void Open(bool playAnimate) => SetDoorState(true, playAnimate);

    public void Close(bool playAnimate) => SetDoorState(false, playAnimate);

    /// <summary>Opens the door, if it is closed, so that the player sees a change behind it.</summary>
    [Operation]
    public void Reveal()
    {
        if (!IsOn)
        {
            Open(playAnimate: true);
        }
    }

    public abstract void SetDoorState(bool isOn, bool playAnimate);

    public override void Shut() => SetDoorState(false, playAnimate: false);

    private protected void SetLeaf(Leaf leaf, bool isOn, bool playAnimate)
    {
        if (RattleIfLocked(leaf, playAnimate))
        {
            return;
        }

        // Objects behind the door have to wake before their spots are unlocked.
        leaf.Set(isOn, playAnimate);
        if (playAnimate)
        {
            Play(isOn ? OpenShot : CloseShot);
        }
        if (isOn)
        {
            behind.Uncover();
        }
        else
        {
            behind.Cover(isStillOpen: IsOn);
        }
        RaiseEvents(leaf, playAnimate);
    }

    private protected virtual void RaiseEvents(Leaf leaf, bool playAnimate) => OnSetDoorState.Raise(IsOn, playAnimate);
}
