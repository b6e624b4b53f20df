using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place at which the magnifying glass finds a secret, which comes out a moment later.</summary>
public sealed class SecretSpot : EnvironmentObject
{
    private const float LookTime = 0.5f;
    private const float RevealDelay = 2;
    private const float GrowTime = 0.5f;

    [Required] public Detector detector = null!;

    /// <summary>A small hint that there is a secret.</summary>
    [Required] public SceneObject secretObject = null!;
    public ParticleEffect? discoveryEffect;
    public Sound? discoveryShotSound;
    public ParticleEffect? surpriseEffect;
    public Sound? surpriseShotSound;

    /// <summary>The kind of secret, and which one it is.</summary>
    public SecretType secretType;
    public SecretReward reward = new();
    public AnimalData animalData = new();
    public ItemData itemData = new();
    public SpiritData spiritData = new();
    public StickerData stickerData = new();
    public SceneObject? targetObject;
    public float animateFromScale = 0.1f;

    /// <summary>The days on which the secret can be found.</summary>
    public Weekdays spawnDay = Weekdays.EveryDay;

    /// <summary>If set, the spot's parent once its secret is found, so that it no longer moves or disappears with its furniture.</summary>
    public SceneObject? targetParent;

    /// <summary>Where a character or item goes after it was found. If not set, it stays here.</summary>
    public HoldingSpot? targetSpot;

    private bool isFound;

    /// <summary>Whether the secret was found but hasn't come out yet.</summary>
    private bool isRevealing;

    /// <summary>Raised when the secret is found, before it comes out.</summary>
    public Event<SecretSpot> OnDiscovery { get; } = new();

    /// <summary>Whether there is a secret to find now.</summary>
    public bool IsSpawned { get; private set; }

    /// <summary>The template of the character or item that comes out.</summary>
    private DraggableObject? Template => secretType.Find(animalData, itemData, spiritData)?.Find<DraggableObject>();

    private bool HasSecret => !isRevealing && secretType switch
    {
        SecretType.Reward => reward.IsAvailable,
        SecretType.Sticker => !stickerData.Record.IsDiscovered,
        _ => !isFound,
    };

    protected override void OnObjectAwake()
    {
        isFound = Template?.Target is { } target && World.IsRegistered(target); // in an earlier game
        targetObject?.SetActive(false);
        WhenTouchedByTool(detector, Magnify);
    }

    protected override void OnObjectEnable()
    {
        var today = (Weekdays)(1 << (int)GameData.Clock.Now.DayOfWeek);
        SetSpawned(spawnDay.HasFlag(today) && HasSecret);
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
        bool isNew = IsSpawned && HasSecret;
        SetSpawned(false);
        if (isNew)
        {
            isRevealing = true;
            Object.SetParent(targetParent ?? Object.Parent);
            PlayEffect(discoveryEffect, loop: false);
            PlayShotSound(discoveryShotSound);
            Stage.Tweens.Delay(RevealDelay, DelayedCall, Reveal);
            OnDiscovery.Raise(this);
        }
    }

    private void Reveal()
    {
        (isRevealing, isFound) = (false, true);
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
            var found = Spawn(template, Position, playAnimate: true);
            World.Authentication(found);
            GetAreaParent()?.AddChild(found);
            found.OnRemove.Add(OnFoundRemoved);
            targetSpot?.AddChild(found, playAnimate: true);
        }
    }

    /// <summary>Allows a removed item to be found again, such as a key that fell into a cauldron and is still needed.</summary>
    private void OnFoundRemoved(DraggableObject gone)
    {
        gone.OnRemove.Remove(OnFoundRemoved);
        isFound = false;
    }

    private void Surprise()
    {
        PlayEffect(surpriseEffect, loop: false);
        PlayShotSound(surpriseShotSound);
    }
}
