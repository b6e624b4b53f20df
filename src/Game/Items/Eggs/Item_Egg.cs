using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An egg that cracks with every tap until an animal hatches. Shovels, weapons and being dropped crack it, too.</summary>
public sealed class Item_Egg : Item
{
    private const float DigDelay = 0.25f;

    /// <summary>Seconds until an egg has landed, even from the top of the screen. A hatching egg would stay in the air.</summary>
    private const float LandingDelay = 0.8f;

    /// <summary>Seconds from the sound of the knock to the animal's answer.</summary>
    private const float ResponseDelay = 0.35f;

    /// <summary>How many taps a shovel or a drop to the floor counts as.</summary>
    private const int TapsPerHardHit = 5;

    /// <summary>The crack, which grows downwards from the top with every tap.</summary>
    [Required] public SortingGroup hiatus = null!;

    /// <summary>Visible while the animal looks out; the lid is the upper half of the shell.</summary>
    [Required] public SceneObject peeking = null!;
    [Required] public Sprite lid = null!;

    public ParticleEffect? tapShotEffect;
    public Sound? tapShotSound;
    public ParticleEffect? hatchBeginShotEffect;
    public Sound? hatchBeginShotSound;
    public ParticleEffect? hatchCompleteShotEffect;
    public Sound? hatchCompleteShotSound;

    public int requireTapTimes = 10;

    /// <summary>Seconds from the last tap until the animal hatches.</summary>
    public float hatchDelay = 1;

    /// <summary>The animals that can hatch, with the weight of each.</summary>
    [Required] public Dictionary<AnimalData, float> resultAnimals = [];

    private int tapsLeft;
    private bool isShakenLeft;

    /// <summary>Raised when an animal has hatched.</summary>
    public Event<Item, Animal> OnHatchComplete { get; } = new();

    /// <summary>Whether taps and weapons can crack the egg in its current state.</summary>
    internal bool IsTappable => State is ObjectState.Idle or ObjectState.Keep or ObjectState.Float;

    /// <summary>Cracks the egg further. The last tap starts the hatching.</summary>
    public void Tap(int tapTimes, bool playAnimate)
    {
        if (!IsAvailable || tapsLeft < 1)
        {
            return;
        }
        tapsLeft = Math.Max(tapsLeft - tapTimes, 0);
        if (playAnimate)
        {
            isShakenLeft = !isShakenLeft;
            anim?.Play(isShakenLeft ? "shake_left" : "shake_right");
            PlayShotEffect(tapShotEffect, RandomPointOnShell());
            PlayShotSound(tapShotSound);
        }
        if (tapsLeft == 0 && !Hatch(playAnimate))
        {
            tapsLeft = 1;
        }
        RefreshCrack();
    }

    /// <summary>Returns a random point on the shell for the effect of a hit.</summary>
    public Vector3 RandomPointOnShell() => Position + new Vector3(Stage.Random.InCircle(GetSize().X / 4), 0);

    protected override void InitItem()
    {
        base.InitItem();
        OnObjectRecycle();
    }

    /// <summary>Makes the egg whole again, also if the animal was already looking out.</summary>
    protected override void OnObjectRecycle()
    {
        tapsLeft = requireTapTimes;
        SetSpecialLook(new(peeking), false);
        hiatus.Object.SetActive(true);
        RefreshCrack();
    }

    protected override Sound? GetClickSound() => null;

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        Stage.Tweens.Delay(ResponseDelay, DelayedCall, () => PlayShotSound(base.GetClickSound()));
        if (IsTappable)
        {
            Tap(1, playAnimate: true);
        }
    }

    /// <summary>Cracks the egg if it lands on the floor. Waits first, because a nest or a hand may still take it.</summary>
    protected override void OnObjectDragEnd()
    {
        base.OnObjectDragEnd();
        TapLater(LandingDelay, () => State == ObjectState.Idle);
    }

    protected override bool OnAbility(AbilityType ability)
    {
        if (ability != AbilityType.Dig || !IsTappable)
        {
            return base.OnAbility(ability);
        }
        TapLater(DigDelay, () => IsTappable);
        return true;
    }

    private void TapLater(float delay, Func<bool> isHit) => Stage.Tweens.Delay(delay, DelayedCall, () =>
    {
        if (isHit())
        {
            Tap(TapsPerHardHit, playAnimate: true);
        }
    });

    /// <summary>
    /// Starts the hatching. Returns false if there is no animal that can hatch, or if the egg is under a finger or in the air, where it
    /// would get stuck.
    /// </summary>
    private bool Hatch(bool playAnimate)
    {
        if (IsTouching || !IsNoGravity
            || Stage.Random.Pick(resultAnimals) is not { } result || AnimalConfig.Prefab.GetPrefab(result)?.Find<Animal>() is not { } template)
        {
            return false;
        }
        LockMode();
        lid.picture = sprite.picture?.FindSibling("_Top");
        SetSpecialLook(new(peeking, Image: new() { Name = "_Bottom" }), true);
        hiatus.Object.SetActive(false);
        if (playAnimate)
        {
            PlayShotEffect(hatchBeginShotEffect);
            PlayShotSound(hatchBeginShotSound);
        }
        return Work.Begin(this, hatchDelay, () => FinishHatching(template, playAnimate));
    }

    /// <summary>Replaces the egg with the animal, which belongs to the player from now on.</summary>
    private void FinishHatching(Animal template, bool playAnimate)
    {
        var area = GetAreaParent()!;
        if (playAnimate)
        {
            PlayShotEffect(hatchCompleteShotEffect);
            PlayShotSound(hatchCompleteShotSound);
        }
        ClearOnRecycle();
        var animal = ReplaceWith(template, playAnimate: false);
        if (playAnimate)
        {
            animal.GrowIn(SpawnScale);
        }
        World.Authentication(animal);
        area.AddChild(animal);
        Discoveries.Announce(animal, AnnouncementDelay);
        Statistics.Count("World_HatchEgg", ("Area", area.AreaId), ("Name", data.ToItemData().GetItemName()),
            ("Result", animal.data.ToAnimalData().GetAnimalName()));
        OnHatchComplete.Raise(this, animal);
    }

    private void RefreshCrack()
    {
        var shell = hiatus.Object.Get<Sprite>()?.picture?.Bounds ?? default;
        float end = float.Lerp(shell.Min.Y, shell.Max.Y, requireTapTimes > 0 ? tapsLeft / (float)requireTapTimes : 0);
        hiatus.clip = new(shell.Min with { Y = end }, shell.Max);
    }
}
