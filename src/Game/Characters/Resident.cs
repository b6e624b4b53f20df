using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>People and animals: they want things, eat, wash and sleep, fall ill and get well, and show what they feel.</summary>
public abstract partial class Resident : Character
{
    private static readonly (string Face, Shot Shot)[] Moods =
    [
        ("very-happy", Shot.VeryHappy),
        ("happy", Shot.Happy),
        ("sad", Shot.Sad),
        ("anger", Shot.Anger),
        ("frightened", Shot.Frightened),
        ("hurts", Shot.Hurts),
        ("shock", Shot.Shock),
    ];

    /// <summary>The thought bubble over the head, and the wish in it.</summary>
    [Required] public SceneObject mindDialog = null!;
    [Required] public Sprite mindIcon = null!;
    [Required] public TouchItem mindUiItem = null!;

    /// <summary>Food is eaten when it is let go this near to the mouth.</summary>
    public float mouthReach = 75;

    protected Resident()
    {
        Mind = new(this);
        Care = new(this);
        Ailments = new(this);
        Senses = new(this);
    }

    public Mind Mind { get; }
    public Care Care { get; }
    public Ailments Ailments { get; }
    public Senses Senses { get; }

    /// <summary>It does one thing at a time, and nobody takes it meanwhile.</summary>
    public override bool IsDoingSomething => base.IsDoingSomething || Care.IsBusy;

    /// <summary>Nobody laughs while she burns or is ill.</summary>
    internal override bool IsPlayful => Ailments.IsWell;

    /// <summary>On the ground, on a seat, in the water or on a rope; not asleep, and in nobody's hand.</summary>
    internal bool IsAwake => State is ObjectState.Idle or ObjectState.Sit or ObjectState.Swim or ObjectState.Cling;

    /// <summary>The face that turns to what fingers carry past.</summary>
    internal abstract Gaze Gaze { get; }

    internal abstract ResidentInfo Info { get; }
    internal abstract WantSettings Wants { get; }
    internal abstract BodyPoints Points { get; }
    internal abstract CareConfig CareConfig { get; }
    internal abstract StatusConfig StatusConfig { get; }
    internal abstract MindIcons MindIcons { get; }

    /// <summary>Where a comb or a brush goes.</summary>
    internal abstract SceneObject? BrushedPart { get; }

    /// <summary>Begins to want things by itself.</summary>
    internal virtual bool HasOwnWill => true;

    /// <summary>Food can do something to whoever eats it.</summary>
    internal virtual bool FeelsFood => true;

    /// <summary>Needs no toilet.</summary>
    internal virtual bool GoesAnywhere => false;

    protected override SceneObject LastingHome => Points.body ?? Axis;
    protected abstract override CharacterShots<TemplateRef> EffectsOfKind { get; }
    protected abstract override CharacterShots<Sound> SoundsOfKind { get; }

    /// <summary>What only this one plays, if it doesn't play what all of its kind do.</summary>
    protected abstract CharacterShots<ParticleEffect>? OwnEffects { get; }
    protected abstract CharacterShots<Sound>? OwnSounds { get; }

    /// <summary>Shows a feeling: on the face and with the whole body, and with playAnimate over the head and aloud, too.</summary>
    public void EmotionDisplay(Emotion emotion, bool playAnimate)
    {
        var (face, shot) = Moods[(int)emotion];
        faceAnim?.Play(face);
        if (State is ObjectState.Idle or ObjectState.Sit && !IsTouching && IsNoGravity)
        {
            anim.Play(face); // who swims or falls needs her arms
        }
        if (playAnimate)
        {
            Show(shot, emotion == Emotion.Sad ? Points.eye : Points.head); // tears come from the eyes
        }
    }

    public override void RefreshState(bool playAnimate)
    {
        base.RefreshState(playAnimate);
        Mind.RefreshMind();
        Mind.RefreshTimers();
    }

    public override void RefreshAnimator(bool playAnimate)
    {
        base.RefreshAnimator(playAnimate);
        Ailments.RefreshAnimators();
    }

    public override void CancelActions()
    {
        base.CancelActions();
        Mind.StopTimers();
        Care.StopTimers();
        Ailments.StopTimers();
    }

    /// <summary>What is seen and heard of a moment, at a point of the body or some way beside it.</summary>
    internal void Show(Shot shot, SceneObject? where = null, Vector2 beside = default)
    {
        var home = where ?? LastingHome;
        var place = where?.Position ?? Belly;
        var effect = OwnEffects is { } effects ? effects.Of(shot) : EffectsOfKind.Of(shot)?.Find<ParticleEffect>();
        PlayShotEffect(effect, home, place + new Vector3(beside, 0));
        PlayShotSound(SoundOf(shot));
    }

    /// <summary>What burns or freezes there leaves the face free.</summary>
    internal Vector3 Belly => Axis.Position - new Vector3(0, GetSize().Y * 0.27f, 0);

    internal Sound? SoundOf(Shot shot) => (OwnSounds ?? SoundsOfKind).Of(shot);

    internal Vector2 SomewhereOnBody() => Stage.Random.InCircle(0.35f) * new Vector2(GetSize().X, GetSize().Y);

    internal void PlayClickSound() => PlayShotSound(GetClickSound());

    internal void SetBool(string parameter, bool value)
    {
        foreach (var animator in Animators)
        {
            animator.SetBool(parameter, value);
        }
    }

    /// <summary>Sets this flag in place of the one that is set now.</summary>
    internal void SwitchBool(ref string? current, string? next)
    {
        if (next == current)
        {
            return;
        }
        if (current is not null)
        {
            SetBool(current, false);
        }
        current = next;
        if (next is not null)
        {
            SetBool(next, true);
        }
    }

    /// <summary>Gives the player what a good deed is worth.</summary>
    internal void Thank(Reward reward) => Thank(reward.RewardCurrencyType, reward.RewardValue);

    internal void Thank(Currency currency, (int Least, int Most) value)
    {
        float head = (Points.head ?? Object).Position.X;
        MoneyPanel.GiveMoney(currency, Draw(value), GetTopPosition() with { X = head });
    }

    /// <summary>How thankful it is.</summary>
    internal virtual int Draw((int Least, int Most) value) => Stage.Random.Range(value.Least, value.Most + 1);

    /// <summary>Something good was done for it, or the hour has come of which it could dream.</summary>
    internal virtual void OnCared(Want deed, Wish wish)
    {
    }

    /// <summary>The player has cured it.</summary>
    internal virtual void OnCured(CharacterStatus status)
    {
    }

    /// <summary>Day or night has come.</summary>
    internal virtual void FeelTimeCycle() => Mind.FulfilTimeCycle();

    protected override void InitCharacter()
    {
        Mind.SetWant(Want.None);
        if (Points.mouth is { } mouth)
        {
            Senses.Add(new(mouth, mouthReach, thing => thing is Item_Food && IsAwake && !Ailments.IsHelpless, thing => Care.Eat((Item_Food)thing)) { Sign = Appetite, IsMadeForIt = true });
            Senses.Add(new(mouth, mouthReach, thing => IsToothbrush(thing) && IsAwake, thing => PutDown(thing)) { Sign = _ => "isOpenMouth" });
        }
    }

    private static bool IsToothbrush(DraggableObject thing) => thing is Item_AbilityTool { abilityPoint.Ability: AbilityType.TeethBrush };

    /// <summary>The mouth opens for every dish, also for one that won't taste good. Who is full or sick says no with the whole head.</summary>
    private string Appetite(DraggableObject food) => Care.IsFull || Ailments.IsSickStatus ? "isRefusing" : "isOpenMouth";

    protected override void OnUpdate() => Senses.Update();

    protected override Sound? GetClickSound() => IsPlayful ? base.GetClickSound() : null;

    protected override void OnObjectClick()
    {
        if (!IsPlayful)
        {
            EmotionDisplay(Emotion.Sad, true);
        }
        base.OnObjectClick();
    }

    protected override void OnObjectDisable() => Senses.LetGo();

    protected override void StopDoingSomething() => Care.Stop();

    /// <summary>Comes back in good health.</summary>
    protected override void OnObjectRecycle() => Ailments.ClearAll();

    protected override void OnAwake()
    {
        WhileEnabled(mindUiItem.Clicked, Mind.HandleClick);
        FeelTools();
        WhileListening(GameEvent.SwitchTimeCycle, () => Mind.HandleTimeCycle(playAnimate: true));
        base.OnAwake();
    }

    protected override void OnObjectEnable()
    {
        Mind.HandleTimeCycle(playAnimate: false);
        Mind.RefreshTimers();
    }

    protected override void OnFlip()
    {
        base.OnFlip();
        Mind.RefreshMind();
    }
}
