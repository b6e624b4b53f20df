using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A person or an animal. Unlike spirits, they want things, eat, wash and sleep, fall ill, and show emotions.</summary>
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

    /// <summary>The thought bubble above the head, and the icon in it.</summary>
    [Required] public SceneObject mindDialog = null!;
    [Required] public Sprite mindIcon = null!;
    [Required] public TouchItem mindUiItem = null!;

    /// <summary>How close to the mouth food must be let go to be eaten.</summary>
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

    public override bool IsDoingSomething => base.IsDoingSomething || Care.IsBusy;

    internal override bool PlaysTapActions => Ailments.IsWell;

    /// <summary>Whether the character is on the ground, on a seat, in the water or on a rope: not asleep, held or on display.</summary>
    internal bool IsAwake => State is ObjectState.Idle or ObjectState.Sit or ObjectState.Swim or ObjectState.Cling;

    /// <summary>Turns the face to objects that fingers carry nearby.</summary>
    internal abstract Gaze Gaze { get; }

    internal abstract ResidentInfo Info { get; }
    internal abstract WantSettings Wants { get; }
    internal abstract BodyPoints Points { get; }
    internal abstract CareConfig CareConfig { get; }
    internal abstract StatusConfig StatusConfig { get; }
    internal abstract MindIcons MindIcons { get; }

    /// <summary>The part of the body that a comb or a brush is for.</summary>
    internal abstract SceneObject? BrushedPart { get; }

    /// <summary>Whether the character starts to want things on their own.</summary>
    internal virtual bool HasOwnWants => true;

    internal virtual bool IsAffectedByFood => true;

    /// <summary>Whether the character relieves themselves anywhere, as animals do.</summary>
    internal virtual bool NeedsNoToilet => false;

    protected override SceneObject AttachedEffectParent => Points.body ?? Axis;
    protected abstract override CharacterShots<TemplateRef> EffectsOfKind { get; }
    protected abstract override CharacterShots<Sound> SoundsOfKind { get; }

    /// <summary>Effects and sounds of this character alone. If null, those of their kind are played.</summary>
    protected abstract CharacterShots<ParticleEffect>? OwnEffects { get; }
    protected abstract CharacterShots<Sound>? OwnSounds { get; }

    /// <summary>Shows an emotion with the face and the body, and with playAnimate also as an effect and a sound.</summary>
    public void EmotionDisplay(Emotion emotion, bool playAnimate)
    {
        var (face, shot) = Moods[(int)emotion];
        faceAnim?.Play(face);
        if (State is ObjectState.Idle or ObjectState.Sit && !IsTouching && IsNoGravity)
        {
            anim.Play(face); // swimming or falling, the character needs their arms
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

    public override void CancelActions()
    {
        base.CancelActions();
        Mind.StopTimers();
        Care.StopTimers();
        Ailments.StopTimers();
    }

    /// <summary>Plays the effect and the sound of an event at a point of the body, or at an offset from it.</summary>
    internal void Show(Shot shot, SceneObject? point = null, Vector2 offset = default)
    {
        var parent = point ?? AttachedEffectParent;
        var position = point?.Position ?? Belly;
        var effect = OwnEffects is { } effects ? effects.Of(shot) : EffectsOfKind.Of(shot)?.Find<ParticleEffect>();
        PlayShotEffect(effect, parent, position + new Vector3(offset, 0));
        PlayShotSound(SoundOf(shot));
    }

    /// <summary>A point below the face, so that fire and frost don't cover it.</summary>
    internal virtual Vector3 Belly => Axis.ToWorldPoint(new Vector3(0, OwnSize.Y * -0.27f, 0));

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

    /// <summary>Sets an animator parameter, and clears the one that was set before.</summary>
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

    internal void GiveReward(Reward reward) => GiveReward(reward.RewardCurrencyType, reward.RewardValue);

    internal void GiveReward(Currency currency, (int Min, int Max) value)
    {
        float head = (Points.head ?? Object).Position.X;
        MoneyPanel.GiveMoney(currency, PickRewardAmount(value), GetTopPosition() with { X = head });
    }

    /// <summary>Picks the random amount of a reward.</summary>
    internal virtual int PickRewardAmount((int Min, int Max) value) => Stage.Random.Range(value.Min, value.Max + 1);

    /// <summary>Called after the character was cared for, and when day or night has come.</summary>
    internal virtual void OnCared(Want kind, CareResult result)
    {
    }

    /// <summary>Called when the player has cured the character.</summary>
    internal virtual void OnCured(CharacterStatus status)
    {
    }

    /// <summary>Called when day or night has come.</summary>
    internal virtual void OnTimeCycle() => Mind.FulfilTimeCycle();

    protected override void InitCharacter()
    {
        Mind.SetWant(Want.None);
        if (Points.mouth is { } mouth)
        {
            Senses.Add(new(
                mouth, mouthReach, thing => thing is Item_Food && IsAwake && !Ailments.IsHelpless, thing => Care.Eat((Item_Food)thing))
            {
                Reaction = ReactionToFood,
                HasPriority = true,
            });
        }
    }

    /// <summary>The reaction to food: the mouth opens even for disliked dishes, but a full or sick character shakes their head.</summary>
    private string ReactionToFood(DraggableObject food) => Care.IsFull || Ailments.IsSickStatus ? "isRefusing" : "isOpenMouth";

    protected override void OnUpdate() => Senses.Update();

    protected override Sound? GetClickSound() => PlaysTapActions ? base.GetClickSound() : null;

    protected override void OnObjectDisable() => Senses.ForgetAll();

    protected override void StopDoingSomething() => Care.Stop();

    /// <summary>Makes a recycled character healthy again.</summary>
    protected override void OnObjectRecycle() => Ailments.ClearAll();

    protected override void OnAwake()
    {
        WhileEnabled(mindUiItem.Clicked, Mind.HandleClick);
        ListenForTools();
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
