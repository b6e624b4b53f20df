using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place at which a magnifying glass finds something. What that is comes out a moment later.</summary>
public sealed class SecretSpot : EnvironmentObject
{
    private const float LookTime = 0.5f;
    private const float HeldBreath = 2;
    private const float GrowTime = 0.5f;

    [Required] public Detector detector = null!;

    /// <summary>A small hint that something is there.</summary>
    [Required] public SceneObject secretObject = null!;
    public ParticleEffect? discoveryEffect;
    public Sound? discoveryShotSound;
    public ParticleEffect? surpriseEffect;
    public Sound? surpriseShotSound;

    /// <summary>What it gives, and which.</summary>
    public SecretType secretType;
    public SecretReward reward = new();
    public AnimalData animalData = new();
    public ItemData itemData = new();
    public SpiritData spiritData = new();
    public StickerData stickerData = new();
    public SceneObject? targetObject;
    public float animateFromScale = 0.1f;

    /// <summary>The days on which it can be found.</summary>
    public Weekdays spawnDay = Weekdays.EveryDay;

    /// <summary>Who or what is found goes there; otherwise it stays where it was.</summary>
    public HoldingSpot? targetSpot;

    private bool isFound;

    /// <summary>It was found, and is about to come out: shown again meanwhile, the place is empty.</summary>
    private bool isComing;

    /// <summary>Raised as soon as it is found; what it gives comes after that.</summary>
    public Event<SecretSpot> OnDiscovery { get; } = new();

    /// <summary>There is something to be found.</summary>
    public bool IsSpawned { get; private set; }

    /// <summary>Who or what comes out.</summary>
    private DraggableObject? Template => secretType.Find(animalData, itemData, spiritData)?.Find<DraggableObject>();

    private bool IsThere => !isComing && secretType switch
    {
        SecretType.Reward => reward.IsThere,
        SecretType.Sticker => !stickerData.Record.IsDiscovered,
        _ => !isFound,
    };

    protected override void OnObjectAwake()
    {
        isFound = Template?.Target?.Unlock is { IsUnlocked: true, IsDiscovered: true }; // another day, and lives in the palace since
        targetObject?.SetActive(false);
        WhenTreated(detector, Magnify);
    }

    protected override void OnObjectEnable()
    {
        var today = (Weekdays)(1 << (int)GameData.Clock.Now.DayOfWeek);
        SetSpawned(spawnDay.HasFlag(today) && IsThere);
    }

    private void SetSpawned(bool spawned)
    {
        IsSpawned = spawned;
        detector.Object.SetActive(spawned);
        secretObject.SetActive(spawned);
    }

    private bool Magnify(AbilityType ability)
    {
        bool isSeen = IsSpawned && ability == AbilityType.MagicMagnification;
        if (isSeen)
        {
            Stage.Tweens.Delay(LookTime, DelayedCall, Discover);
        }
        return isSeen;
    }

    private void Discover()
    {
        bool isNew = IsSpawned && IsThere;
        SetSpawned(false);
        if (isNew)
        {
            isComing = true;
            PlayEffect(discoveryEffect, loop: false);
            PlayShotSound(discoveryShotSound);
            Stage.Tweens.Delay(HeldBreath, DelayedCall, Give);
            OnDiscovery.Raise(this);
        }
    }

    private void Give()
    {
        (isComing, isFound) = (false, true);
        if (secretType == SecretType.Reward)
        {
            reward.PayOut(Stage, Position, Surprise);
            return;
        }
        Surprise();
        switch (secretType)
        {
            case SecretType.Sticker:
                Discoveries.Announce(stickerData, this);
                break;
            case SecretType.ActivateObject when targetObject is not null:
                targetObject.SetActive(true);
                targetObject.LocalScale = new(animateFromScale);
                Stage.Tweens.Scale(targetObject, new(1), GrowTime, targetObject.Id);
                break;
            default:
                BringOut();
                break;
        }
    }

    private void BringOut()
    {
        if (Template is { } template)
        {
            var found = BringOut(template, Position, playAnimate: true);
            World.Authentication(found);
            GetAreaParent()?.AddChild(found);
            found.OnRemove.Add(Lose);
            targetSpot?.AddChild(found, playAnimate: true);
        }
    }

    /// <summary>A key that was thrown into a cauldron can be found here again: somebody still needs it.</summary>
    private void Lose(DraggableObject gone)
    {
        gone.OnRemove.Remove(Lose);
        isFound = false;
    }

    private void Surprise()
    {
        PlayEffect(surpriseEffect, loop: false);
        PlayShotSound(surpriseShotSound);
    }
}
