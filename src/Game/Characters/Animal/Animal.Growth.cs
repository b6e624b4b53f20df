using Marigold.Engine;

namespace Marigold.Game;

// Growing up. Who has lived through enough becomes the next animal of its line, or at once by a stone; another stone makes it small
// again. Whoever has nothing left to become shines.
public partial class Animal
{
    private const float TimeToGrow = 2;
    private const float TimeToShrink = 0.5f;
    private const float TimeToLearn = 1;

    /// <summary>So near to the body a stone works.</summary>
    private const float LeastReach = 80;

    /// <summary>What comes out of the light first has the size of who was in it.</summary>
    private const float SizeBefore = 0.6f;

    private readonly Countdown change;
    private EvolutionConfig.LineConfig? line;
    private int stage;

    /// <summary>What it still has to live through before it grows.</summary>
    private int remainingExp;

    /// <summary>Where it is about to go in its line: one up, one down, or nowhere.</summary>
    private int step;
    private bool isFullyGrown;
    private bool isForceStopEvolution;

    private bool isChanging;

    public override bool IsDoingSomething => base.IsDoingSomething || isChanging;

    private bool CanChange => line is not null && !isForceStopEvolution && !IsDoingSomething && IsEnableDestroyCommand;

    /// <summary>Who was called for a while stays as he is.</summary>
    public void EnableForceStopEvoluton() => isForceStopEvolution = true;

    /// <summary>Grows up. Who can't now does so as soon as it has lived through a little more.</summary>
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

    /// <summary>Becomes what it was before.</summary>
    public void RollbackEvolution(bool playAnimate)
    {
        if (CanChange && stage > 0)
        {
            Begin(-1, playAnimate, Shot.RollbackEvolutionBegin);
        }
    }

    /// <summary>Whether it would grow by this thing.</summary>
    public bool VerifyEvolutionStone(Item item) =>
        line is not null && !isFullyGrown && !isForceStopEvolution && line.EvolutionStoneData == item.data.ToItemData();

    /// <summary>Whether it would become small again by it.</summary>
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
        float reach = MathF.Max(LeastReach, MathF.Max(OwnSize.X, OwnSize.Y) / 2);
        Senses.Add(new(points.body ?? Axis, reach, IsItsStone, UseStone) { Sign = _ => "isAmazed", IsMadeForIt = true });
    }

    private void EarnExp(int exp)
    {
        if (exp > 0)
        {
            Stage.Tweens.Delay(TimeToLearn, DelayedCall, () =>
            {
                if (remainingExp > 0 && (remainingExp = Math.Max(0, remainingExp - exp)) == 0)
                {
                    Evolution(true);
                }
            });
        }
    }

    private bool IsItsStone(DraggableObject thing) =>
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

    private void Begin(int step, bool playAnimate, Shot begins)
    {
        this.step = step;
        if (playAnimate)
        {
            Show(begins);
        }
        GoOnChanging();
    }

    /// <summary>It changes while it is seen: who is put away or left behind meanwhile does so when he is back.</summary>
    private void GoOnChanging()
    {
        bool isThere = Object.IsActive && State is not (ObjectState.Preview or ObjectState.Collect);
        if (step == 0 || isThere == isChanging)
        {
            return;
        }
        if (isThere)
        {
            change.Start(step > 0 ? TimeToGrow : TimeToShrink, Change);
        }
        else
        {
            change.Stop();
        }
        ShowChanging(isThere);
    }

    private void ShowChanging(bool isChanging)
    {
        this.isChanging = isChanging;
        SetBool("isChanging", isChanging);
        Mind.RefreshMind();
    }

    private void Change()
    {
        if (GetDragObjectParent().State == ObjectState.Collect)
        {
            change.Start(TimeToGrow, Change); // somebody has taken it along into the dock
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

    /// <summary>The next one takes over its place in the world, and with whoever holds it.</summary>
    private void Become(Animal template, bool grows)
    {
        var known = World.IsAuthentication(this) ? Target?.Unlock : null;
        var next = GiveWayTo(template, playAnimate: false);
        if (next.Holder is HeldPoint hand && !next.AllowHold)
        {
            hand.Drop(playAnimate: true); // it has become too heavy
        }
        if (known is not null)
        {
            World.Authentication(next);
            next.Inherit(known);
            next.GetAreaParent()?.AddChild(next);
        }
        next.Show(grows ? Shot.EvolutionComplete : Shot.RollbackEvolutionComplete);
        next.SetScale(grows ? SizeBefore : 1 / SizeBefore, playAnimate: false);
        next.RefreshScale(playAnimate: true);
        next.EmotionDisplay(grows ? Emotion.VeryHappy : Emotion.Shock, playAnimate: false);
        if (next.Target?.Unlock is { IsTemporaryUnlocked: false })
        {
            Discoveries.Announce(next, MeetingTime);
        }
    }

    /// <summary>Whoever owns the small one owns the grown one.</summary>
    private void Inherit(UnlockData known)
    {
        if (World.IsAuthentication(this) && Target?.Unlock is { } own)
        {
            own.IsUnlocked |= known.IsUnlocked;
            own.IsTemporaryUnlocked |= !known.IsUnlocked && known.IsTemporaryUnlocked;
            GameData.SaveSoon();
        }
    }
}
