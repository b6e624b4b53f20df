using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A chest whose content is in reach only while it is open. Some chests are locked and need a key.</summary>
public sealed class Item_Chest : OpenableItem
{
    private const float TurnTime = 1;

    [Required] public KeepSpot keepSpot = null!;

    /// <summary>Detects the key.</summary>
    [Required] public Detector keyDetector = null!;
    public Sound? openShotSound;
    public Sound? closeShotSound;
    public ParticleEffect? unlockSuccessShotEffect;
    public Sound? unlockSuccessShotSound;
    public ParticleEffect? unlockFailShotEffect;
    public Sound? unlockFailShotSound;

    /// <summary>Played when the player taps the chest while it is locked.</summary>
    public Sound? unOpenShotSound;

    /// <summary>Shows the missing key at the same time.</summary>
    public ItemThought? thought;

    /// <summary>Whether the first opening is reported to the statistics.</summary>
    public bool analyticsEvent;
    public bool useKeyToUnlock;
    public ItemData keyData = new();

    private bool wasOpened;

    public bool IsLocked { get; private set; }

    protected override bool OpensOnTap => State == ObjectState.Idle;

    public override void SetOpened(bool opened, bool playAnimate)
    {
        if (opened && IsLocked)
        {
            if (playAnimate)
            {
                anim?.Play("vibrate");
                PlayShotEffect(unlockFailShotEffect, keyDetector.Object.Position);
                PlayShotSound(unOpenShotSound);
                thought?.Show(ItemConfig.Prefab.GetPrefab(keyData)?.Find<Item>()?.sprite?.picture);
            }
            return;
        }
        base.SetOpened(opened, playAnimate);
        keepSpot.Object.SetActive(IsOpened);
        if (playAnimate)
        {
            anim?.Play("jelly_soft");
            PlayShotSound(IsOpened ? openShotSound : closeShotSound);
        }
        if (IsOpened)
        {
            ReportOpening();
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        IsLocked = useKeyToUnlock;
        if (useKeyToUnlock)
        {
            // Keeps out the key, which is usually still held over the chest when it opens.
            keepSpot.itemFilter = new() { allowItemMode = AllowMode.Exclude, customAllowItems = [keyData] };
        }
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        WhileEnabled(keyDetector.OnDetectorTriggerEnter, TryKey);
        WhenDroppedOn(keyDetector, PutInFront);
    }

    /// <summary>Whether the item is the key of the chest.</summary>
    private bool VerifyKey(Item item) => item.data.ToItemData() == keyData;

    /// <summary>Puts an item that was dropped on the closed chest on the floor in front of it. The key never goes into the chest.</summary>
    private void PutInFront(DraggableObject thing)
    {
        if (thing is Item item && (!IsOpened || VerifyKey(item)))
        {
            PutDown(item);
        }
    }

    private void TryKey(Collider collider)
    {
        if (State != ObjectState.Idle || IsOpened || collider.Object.Get<Item>() is not { IsDragging: true } item)
        {
            return;
        }
        bool isRight = VerifyKey(item);
        if (!isRight && !IsLocked)
        {
            return;
        }
        PlayShotEffect(isRight ? unlockSuccessShotEffect : unlockFailShotEffect, keyDetector.Object.Position);
        PlayShotSound(isRight ? unlockSuccessShotSound : unlockFailShotSound);
        anim?.Play(isRight ? "jelly_soft" : "vibrate");
        if (isRight)
        {
            IsLocked = false;
            thought?.Hide();
            Stage.Tweens.Delay(TurnTime, Object.Id, () => SetOpened(true, playAnimate: true));
        }
    }

    private void ReportOpening()
    {
        if (analyticsEvent && !wasOpened && GetAreaParent() is { } area)
        {
            wasOpened = true;
            Statistics.Count("World_OpenChest", ("Area", area.AreaId), ("Name", data.ToItemData().GetItemName()));
        }
    }
}
