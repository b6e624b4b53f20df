using Marigold.Engine;

namespace Marigold.Game;

public enum SecretType
{
    /// <summary>Money, once a day.</summary>
    Reward,

    Animal,
    Item,
    Spirit,
    Sticker,

    /// <summary>A piece of scenery that was hidden.</summary>
    ActivateObject,
}

/// <summary>Money that is found in several small amounts, and again the next day.</summary>
public sealed class SecretReward
{
    public Currency currencyType;
    public (int Least, int Most) value = (1, 10);
    public int times = 1;

    /// <summary>Remembers when it is there again.</summary>
    public TimeKey timeKey;
}

/// <summary>A place at which a magnifying glass finds something. What that is comes out a moment later.</summary>
public sealed class SecretSpot : EnvironmentObject
{
    private const float LookTime = 0.5f;
    private const float HeldBreath = 2;
    private const float RewardInterval = 0.2f;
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

    private bool IsThere => !isComing && secretType switch
    {
        SecretType.Reward => GameData.IsTimeReached(reward.timeKey),
        SecretType.Sticker => !stickerData.Record.IsDiscovered,
        _ => !isFound,
    };

    private TemplateRef? Template => secretType switch
    {
        SecretType.Animal => AnimalConfig.Prefab.GetPrefab(animalData),
        SecretType.Item => ItemConfig.Prefab.GetPrefab(itemData),
        SecretType.Spirit => SpiritConfig.Prefab.GetPrefab(spiritData),
        _ => null,
    };

    protected override void OnObjectAwake()
    {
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
            GiveReward();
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

    private void GiveReward()
    {
        GameData.Times[(int)reward.timeKey] = GameData.Clock.NextDay;
        for (int i = 1; i <= reward.times; i++)
        {
            Stage.Tweens.Delay(i * RewardInterval, DelayedCall, () =>
            {
                Surprise();
                MoneyPanel.GiveMoney(reward.currencyType, Stage.Random.Range(reward.value.Least, reward.value.Most + 1), Position);
            });
        }
    }

    private void BringOut()
    {
        if (Template?.Find<LivelyObject>() is { } template)
        {
            var found = BringOut(template, Position, playAnimate: true);
            World.Authentication(found);
            targetSpot?.AddChild(found, playAnimate: true);
        }
    }

    private void Surprise()
    {
        PlayEffect(surpriseEffect, loop: false);
        PlayShotSound(surpriseShotSound);
    }
}
