using Marigold.Engine;

namespace Marigold.Game;

// Evolution. With enough experience, or with a stone, an animal reaches the next stage of their line. Another stone takes them back one
// stage. After the last stage, they get a lasting effect.
public partial class Animal
{
    private const float TimeToGrow = 2;
    private const float TimeToShrink = 0.5f;
    private const float ExpDelay = 1;

    /// <summary>The scale at which a grown animal appears, close to the size that they had before.</summary>
    private const float StartScale = 0.6f;

    private readonly Countdown changeTimer;
    private EvolutionConfig.LineConfig? line;
    private int stage;

    /// <summary>The experience that is missing for the next stage.</summary>
    private int remainingExp;

    /// <summary>The change of stage that is under way: 1, -1, or 0 for none.</summary>
    private int step;
    private bool isFullyGrown;
    private bool isForceStopEvolution;

    private bool isChanging;

    public override bool IsDoingSomething => base.IsDoingSomething || isChanging;

    private bool CanChange => line is not null && !isForceStopEvolution && !IsDoingSomething && IsEnableDestroyCommand;

    /// <summary>Prevents the evolution of animals that are only summoned for a while.</summary>
    public void EnableForceStopEvoluton() => isForceStopEvolution = true;

    /// <summary>Starts the evolution to the next stage. If that isn't possible now, some more experience will start it.</summary>
    public void Evolution(bool playAnimate)
    {
        if (CanChange && !isFullyGrown)
        {
            Begin(1, playAnimate, Shot.EvolutionBegin);
        }
        else
        {
            remainingExp = Math.Max(remainingExp, 1);
        }
    }

    /// <summary>Starts the change back to the previous stage.</summary>
    public void RollbackEvolution(bool playAnimate)
    {
        if (CanChange && stage > 0)
        {
            Begin(-1, playAnimate, Shot.RollbackEvolutionBegin);
        }
    }

    /// <summary>Whether the item is the stone that lets this animal evolve now.</summary>
    public bool VerifyEvolutionStone(Item item) =>
        line is not null && !isFullyGrown && !isForceStopEvolution && line.EvolutionStoneData == item.data.ToItemData();

    /// <summary>Whether the item is the stone that takes this animal back by one stage.</summary>
    public bool VerifyRollbackStone(Item item) =>
        line is not null && stage > 0 && !isForceStopEvolution && AnimalConfig.Evolution.RollBackStoneData == item.data.ToItemData();

    internal override void OnCured(CharacterStatus status)
    {
        if (status == CharacterStatus.Sick)
        {
            EarnExp(1);
        }
    }

    private void SetUpGrowth()
    {
        var animal = data.ToAnimalData();
        line = AnimalConfig.Evolution.Lines.ElementAtOrDefault(AnimalConfig.Evolution.GetLineIndex(animal));
        if (line is null)
        {
            return;
        }
        stage = AnimalConfig.Evolution.GetStageIndex(animal);
        remainingExp = line.Stages[stage].RequireExp;
        Senses.Add(new(points.body ?? Axis, BodyReach, IsMatchingStone, UseStone) { Reaction = _ => "isAmazed", HasPriority = true });
    }

    /// <param name="delay">Seconds until the care that earns it is over.</param>
    private void EarnExp(int exp, float delay = 0)
    {
        if (exp > 0)
        {
            Stage.Tweens.Delay(delay + ExpDelay, DelayedCall, () =>
            {
                if (remainingExp > 0 && (remainingExp = Math.Max(0, remainingExp - exp)) == 0)
                {
                    Evolution(true);
                }
            });
        }
    }

    private bool IsMatchingStone(DraggableObject thing) =>
        thing is Item item && !Ailments.IsHelpless && (VerifyEvolutionStone(item) || VerifyRollbackStone(item));

    private void UseStone(DraggableObject thing)
    {
        var stone = (Item)thing;
        bool grows = VerifyEvolutionStone(stone);
        if (!stone.IsAvailable || IsDoingSomething || !IsEnableDestroyCommand)
        {
            PutDown(stone);
            return;
        }
        stone.Remove();
        if (grows)
        {
            Evolution(true);
        }
        else
        {
            RollbackEvolution(true);
        }
    }

    private void Begin(int step, bool playAnimate, Shot startShot)
    {
        this.step = step;
        if (playAnimate)
        {
            ShowChange(startShot, grows: step > 0);
        }
        ShowChanging(true);
        changeTimer.Start(step > 0 ? TimeToGrow : TimeToShrink, Change);
    }

    /// <summary>Plays an effect of the change: at the feet when the animal grows, at the body when they shrink.</summary>
    private void ShowChange(Shot shot, bool grows) => Show(shot, Object, grows ? new(0, -GetBottomExtents(false)) : default);

    private void ShowChanging(bool isChanging)
    {
        this.isChanging = isChanging;
        SetBool("isChanging", isChanging);
        Mind.RefreshMind();
    }

    private void Change()
    {
        if (!Object.IsActive || !IsInArea)
        {
            changeTimer.Start(TimeToGrow, Change); // in the dock or in a hidden area, the change waits
            return;
        }
        ShowChanging(false);
        bool grows = step > 0;
        int next = stage + step;
        step = 0;
        if (next == line!.Stages.Count)
        {
            isFullyGrown = true;
            AddEnhanceEffect(line.FinalStageEnhanceEffectKey, line.FinalStageEnhanceEffect?.Find<ParticleEffect>());
            Mind.Pause(2);
        }
        else if (AnimalConfig.Prefab.GetPrefab(line.Stages[next].AnimalData)?.Find<Animal>() is { } template)
        {
            Become(template, grows);
        }
    }

    /// <summary>Replaces this animal with the one of its new stage, in the same place and holder.</summary>
    private void Become(Animal template, bool grows)
    {
        var previous = World.IsAuthentication(this) ? Target?.UnlockRecord : null;
        var next = ReplaceWith(template, playAnimate: false);
        if (next.Holder is HeldPoint hand && !next.AllowHold)
        {
            hand.Drop(playAnimate: true); // too heavy to be held now
        }
        if (previous is not null)
        {
            World.Authentication(next);
            next.Inherit(previous);
            next.GetAreaParent()?.AddChild(next);
        }
        next.ShowChange(grows ? Shot.EvolutionComplete : Shot.RollbackEvolutionComplete, grows);
        next.SetScale(grows ? StartScale : 1 / StartScale, playAnimate: false);
        next.RefreshScale(playAnimate: true);
        next.EmotionDisplay(grows ? Emotion.VeryHappy : Emotion.Shock, playAnimate: false);
        if (next.Target?.UnlockRecord is { IsTemporaryUnlocked: false })
        {
            Discoveries.Announce(next, AnnouncementDelay);
        }
    }

    /// <summary>Lets the player own this animal if they owned the previous stage.</summary>
    private void Inherit(UnlockData previous)
    {
        if (World.IsAuthentication(this) && Target?.UnlockRecord is { } own)
        {
            own.IsUnlocked |= previous.IsUnlocked;
            own.IsTemporaryUnlocked |= !previous.IsUnlocked && previous.IsTemporaryUnlocked;
            GameData.SaveSoon();
        }
    }
}
