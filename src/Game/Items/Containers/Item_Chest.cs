using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps what is in it to itself until somebody opens it. Some have a lock, and open only to their key.</summary>
public sealed class Item_Chest : OpenableItem
{
    private const float TurnTime = 1;

    [Required] public KeepSpot keepSpot = null!;

    /// <summary>Feels the key, as long as it is shut.</summary>
    [Required] public Detector keyDetector = null!;
    public Sound? openShotSound;
    public Sound? closeShotSound;
    public ParticleEffect? unlockSuccessShotEffect;
    public Sound? unlockSuccessShotSound;
    public ParticleEffect? unlockFailShotEffect;
    public Sound? unlockFailShotSound;

    /// <summary>Somebody tries to open it without the key.</summary>
    public Sound? unOpenShotSound;

    /// <summary>It thinks of its key then.</summary>
    public ItemThought? thought;

    /// <summary>It is worth counting that somebody has opened it.</summary>
    public bool analyticsEvent;
    public bool useKeyToUnlock;
    public ItemData keyData = new();

    /// <summary>Its key turns in the lock, be it locked or only shut.</summary>
    private readonly TimedAct turning = new();
    private bool wasOpened;

    public bool IsLocked { get; private set; }

    protected override bool AnswersTap => State == ObjectState.Idle;

    public override void SetOpened(bool opened, bool playAnimate)
    {
        if (opened && IsLocked)
        {
            if (playAnimate)
            {
                anim?.Play("vibrate");
                PlayShotEffect(unlockFailShotEffect, keyDetector.Object.Position); // the same lock as on a door
                PlayShotSound(unOpenShotSound);
                thought?.ThinkOf(ItemConfig.Prefab.GetPrefab(keyData)?.Find<Item>()?.sprite?.picture);
            }
            return;
        }
        base.SetOpened(opened, playAnimate);
        keepSpot.Object.SetActive(IsOpened);
        keyDetector.Object.SetActive(!IsOpened);
        if (playAnimate)
        {
            anim?.Play("jelly_soft");
            PlayShotSound(IsOpened ? openShotSound : closeShotSound);
        }
        if (IsOpened)
        {
            CountOpening();
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        IsLocked = useKeyToUnlock;
        if (useKeyToUnlock)
        {
            (keepSpot.allowItemMode, keepSpot.customAllowItems) = (AllowMode.Exclude, [keyData]); // a finger may still hold it there
        }
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(keyDetector.OnDetectorTriggerEnter, Try);
        WhenDroppedOn(keyDetector, TurnAway);
    }

    /// <summary>It never keeps its key: that falls to the floor in front of it.</summary>
    private void TurnAway(DraggableObject thing)
    {
        if (thing is Item { Holder: null } item)
        {
            PutDown(item);
        }
    }

    private void Try(Collider met)
    {
        if (State != ObjectState.Idle || met.Object.Get<Item>() is not { IsTouching: true, IsDragging: true } item)
        {
            return;
        }
        bool isRight = item.data.ToItemData() == keyData;
        if (turning.IsBusy || !(isRight || IsLocked))
        {
            return;
        }
        PlayShotEffect(isRight ? unlockSuccessShotEffect : unlockFailShotEffect, keyDetector.Object.Position);
        PlayShotSound(isRight ? unlockSuccessShotSound : unlockFailShotSound);
        anim?.Play(isRight ? "jelly_soft" : "vibrate");
        if (isRight)
        {
            IsLocked = false;
            thought?.Forget();
            turning.Begin(this, TurnTime, () => SetOpened(true, playAnimate: true));
        }
    }

    private void CountOpening()
    {
        if (analyticsEvent && !wasOpened && GetAreaParent() is { } area)
        {
            wasOpened = true;
            Statistics.Count("World_OpenChest", ("Area", area.AreaId), ("Name", data.ToItemData().GetItemName()));
        }
    }
}
