using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Shows and sets free what lies behind it when it opens, and covers it when it shuts. Each kind of door says how its leaves move.
/// </summary>
public abstract class Door : Opening
{
    public ParticleEffect? doorOpenEffect;
    public Sound? doorOpenShotSound;
    public ParticleEffect? doorCloseEffect;
    public Sound? doorCloseShotSound;
    public ParticleEffect? doorLockEffect;
    public Sound? doorLockShotSound;
    public Behind behind = new();

    /// <summary>Raised after every change, with the door's state and whether it was to be seen.</summary>
    public Event<bool, bool> OnSetDoorState { get; } = new();

    protected override Shot OpenShot => new(doorOpenEffect, doorOpenShotSound);
    protected override Shot CloseShot => new(doorCloseEffect, doorCloseShotSound);
    protected override Shot LockShot => new(doorLockEffect, doorLockShotSound);

    public void Open(bool playAnimate) => SetDoorState(true, playAnimate);

    public void Close(bool playAnimate) => SetDoorState(false, playAnimate);

    /// <summary>Who changes what is behind it wants to see that.</summary>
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
        if (Refuses(leaf, playAnimate))
        {
            return;
        }

        // What is behind it wakes first, and is set free then.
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
        Tell(leaf, playAnimate);
    }

    private protected virtual void Tell(Leaf leaf, bool playAnimate) => OnSetDoorState.Raise(IsOn, playAnimate);
}
