using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Cracks tap by tap, until somebody looks out and hatches. A shovel, a weapon and every tumble help; whoever lies in a nest or swims can
/// only be tapped.
/// </summary>
public sealed class Item_Egg : Item
{
    private const float DigTime = 0.25f;
    private const float TumbleTime = 0.5f;

    /// <summary>The knock is heard first, then who knocks back.</summary>
    private const float AnswerTime = 0.35f;

    /// <summary>So many taps a shovel or a tumble is worth.</summary>
    private const int HardTap = 5;

    /// <summary>The crack runs down from the top, as far as the taps have come.</summary>
    [Required] public SortingGroup hiatus = null!;

    /// <summary>Is there while somebody looks out, with the upper half of the shell.</summary>
    [Required] public SceneObject peeking = null!;
    [Required] public Sprite lid = null!;

    public ParticleEffect? tapShotEffect;
    public Sound? tapShotSound;
    public ParticleEffect? hatchBeginShotEffect;
    public Sound? hatchBeginShotSound;
    public ParticleEffect? hatchCompleteShotEffect;
    public Sound? hatchCompleteShotSound;

    public int requireTapTimes = 10;

    /// <summary>Seconds from the last tap until somebody is there.</summary>
    public float hatchDelay = 1;

    /// <summary>Who may hatch, each with his chance.</summary>
    [Required] public Dictionary<AnimalData, float> resultAnimals = [];

    private int tapsLeft;
    private bool isShakenLeft;

    /// <summary>Who came out of it.</summary>
    public Event<Item, Animal> OnHatchComplete { get; } = new();

    private bool IsWithinReach => State is ObjectState.Idle or ObjectState.Keep or ObjectState.Float;

    /// <summary>Brings it nearer to hatching.</summary>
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
            PlayShotEffect(tapShotEffect, SomewhereOnShell());
            PlayShotSound(tapShotSound);
        }
        if (tapsLeft == 0 && !Hatch(playAnimate))
        {
            tapsLeft = 1;
        }
        RefreshCrack();
    }

    /// <summary>A place that was hit.</summary>
    public Vector3 SomewhereOnShell() => Position + new Vector3(Stage.Random.InCircle(GetSize().X / 4), 0);

    protected override void InitItem()
    {
        base.InitItem();
        tapsLeft = requireTapTimes;
        RefreshCrack();
        SetSpecialLook(new(peeking), false);
    }

    protected override Sound? GetClickSound() => null;

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        Stage.Tweens.Delay(AnswerTime, DelayedCall, () => PlayShotSound(base.GetClickSound()));
        if (IsWithinReach)
        {
            Tap(1, playAnimate: true);
        }
    }

    /// <summary>It may still come into a nest or into a hand. Only on the ground it tumbles.</summary>
    protected override void OnObjectDragEnd()
    {
        base.OnObjectDragEnd();
        TapLater(TumbleTime, () => State == ObjectState.Idle && !IsTouching);
    }

    protected override bool OnAbility(AbilityType ability)
    {
        if (ability != AbilityType.Dig || !IsWithinReach)
        {
            return base.OnAbility(ability);
        }
        TapLater(DigTime, () => IsWithinReach);
        return true;
    }

    private void TapLater(float delay, Func<bool> isHit) => Stage.Tweens.Delay(delay, DelayedCall, () =>
    {
        if (isHit())
        {
            Tap(HardTap, playAnimate: true);
        }
    });

    /// <summary>Somebody begins to hatch, if there is anybody in it.</summary>
    private bool Hatch(bool playAnimate)
    {
        if (Stage.Random.Pick(resultAnimals) is not { } who || AnimalConfig.Prefab.GetPrefab(who)?.Find<Animal>() is not { } template)
        {
            return false;
        }
        LockMode();
        lid.picture = sprite.picture?.Beside("_Top");
        SetSpecialLook(new(peeking, Image: new() { Name = "_Bottom" }), true);
        hiatus.Object.SetActive(false);
        if (playAnimate)
        {
            PlayShotEffect(hatchBeginShotEffect);
            PlayShotSound(hatchBeginShotSound);
        }
        return Work.Begin(this, hatchDelay, () => ComeOut(template, playAnimate));
    }

    /// <summary>The animal is where the egg was, on the ground or in the water, and the player's from now on.</summary>
    private void ComeOut(Animal template, bool playAnimate)
    {
        var area = GetAreaParent()!;
        if (playAnimate)
        {
            PlayShotEffect(hatchCompleteShotEffect);
            PlayShotSound(hatchCompleteShotSound);
        }
        ClearOnRecycle();
        var animal = GiveWayTo(template, playAnimate: false);
        if (playAnimate)
        {
            animal.Emerge(Seed);
        }
        World.Authentication(animal);
        area.AddChild(animal);
        Discoveries.Announce(animal, MeetingTime);
        Statistics.Count("World_HatchEgg", ("Area", area.AreaId), ("Name", data.ToItemData().GetItemName()), ("Result", animal.data.ToAnimalData().GetAnimalName()));
        OnHatchComplete.Raise(this, animal);
    }

    private void RefreshCrack()
    {
        var shell = hiatus.Object.Get<Sprite>()?.picture?.Bounds ?? default;
        float end = float.Lerp(shell.Min.Y, shell.Max.Y, requireTapTimes > 0 ? tapsLeft / (float)requireTapTimes : 0);
        hiatus.clip = new(shell.Min with { Y = end }, shell.Max);
    }
}
