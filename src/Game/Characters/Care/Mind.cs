using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What somebody wants now, and the bubble that shows it. Between two wants there is a pause; who waits too long for one may fall ill.
/// </summary>
public sealed partial class Mind(Resident who)
{
    /// <summary>An animal that can't relieve itself now tries again after so many seconds.</summary>
    private const float Retry = 2;

    private readonly Countdown next = new(who, "_next-want");
    private readonly Countdown patience = new(who, "_want-patience");
    private readonly Countdown cycle = new(who, "_cycle-want");

    private int strokesLeft;

    public Want CurrentWant { get; private set; }

    /// <summary>What a wish for food asks for.</summary>
    public FoodData? RequireFood { get; private set; }

    /// <summary>Wants, and feels what comes true: awake, in the room, and well.</summary>
    internal bool IsOpen => who.IsAwake && who.Ailments.IsWell;

    /// <summary>Begins to want something, unless it is so already; with force, even then.</summary>
    public void SetWant(Want want, bool force = false)
    {
        next.Stop();
        patience.Stop();
        RequireFood = want == Want.Food ? PickRequireFood() : null;
        CurrentWant = CanWant(want) && (force || !IsFulfilled(want)) ? want : Want.None;
        strokesLeft = (who.Wants.RewardFor(CurrentWant) as StrokeWant)?.Strokes ?? 0;
        who.Care.StopCooldown(CurrentWant);
        ResumeTimer();
        RefreshMind();
    }

    /// <summary>A wish has come true: shows it, and thanks the player.</summary>
    internal void Fulfil(Reward? reward)
    {
        var wish = CurrentWant;
        who.EmotionDisplay(Emotion.Happy, true);
        if (reward is not null)
        {
            who.Thank(reward);
        }
        SetWant(Want.None);
        who.OnCared(wish, Wish.Fulfilled);
    }

    /// <summary>Somebody was brushed or washed once; tells whether that was the last stroke of a wish.</summary>
    internal bool CountStroke(Want kind)
    {
        if (CurrentWant == kind)
        {
            if (strokesLeft < 1)
            {
                return false;
            }
            if (--strokesLeft == 0)
            {
                Fulfil(who.Wants.RewardFor(kind));
                return true;
            }
        }
        Pause(2);
        who.OnCared(kind, CurrentWant == kind ? Wish.Partly : Wish.None);
        return false;
    }

    /// <summary>It has become day or night, or is so since somebody came: a step later, when it is clear whether she is only on show.</summary>
    internal void HandleTimeCycle(bool playAnimate) => cycle.Start(playAnimate ? World.TurnOfDay : FrameClock.StepTime, who.FeelTimeCycle);

    /// <summary>Whoever has waited for this hour is happy.</summary>
    internal void FulfilTimeCycle()
    {
        var hour = World.IsNight ? Want.Night : Want.Day;
        if (IsOpen && CurrentWant == hour)
        {
            Fulfil(who.Wants.RewardFor(hour));
        }
        else if (IsOpen)
        {
            who.OnCared(hour, Wish.None);
        }
    }

    /// <summary>Time counts only for those who can want something; what runs already runs on.</summary>
    internal void RefreshTimers()
    {
        if (who.IsAwake)
        {
            ResumeTimer();
        }
        else
        {
            next.Stop();
            patience.Stop();
        }
    }

    internal void StopTimers()
    {
        pause.Stop();
        next.Stop();
        patience.Stop();
        cycle.Stop();
    }

    private void ResumeTimer()
    {
        if (!IsOpen || !who.HasOwnWill)
        {
            return;
        }
        if (CurrentWant == Want.None)
        {
            Begin(next, who.Wants.wantCooldown, WantSomething);
        }
        else if (CurrentWant == Want.Excrete)
        {
            Begin(patience, ((ExcreteWant)who.Wants.RewardFor(Want.Excrete)!).duration, ExcreteAtLast);
        }
        else
        {
            Begin(patience, who.Wants.wantDuration, GiveUp);
        }
    }

    private void Begin(Countdown timer, Between seconds, Action then)
    {
        if (!timer.IsRunning)
        {
            timer.Start(who.Stage.Random.Range(seconds.Least, seconds.Most), then);
        }
    }

    private void WantSomething()
    {
        if (who.Object.IsActive)
        {
            SetWant(PickRandomWant());
        }
    }

    private void GiveUp()
    {
        if (who.Object.IsActive)
        {
            SetWant(Want.None);
            if (!isForceHidden && who.Stage.Random.Happens(who.Info.sickChance)) // nobody could know what he wanted
            {
                who.Ailments.Set(CharacterStatus.Sick);
            }
        }
    }

    private void ExcreteAtLast()
    {
        if (!who.Object.IsActive)
        {
            return;
        }
        if (!who.IsAwake || who.IsDoingSomething || who.IsTouching)
        {
            patience.Start(Retry, ExcreteAtLast);
        }
        else
        {
            who.Care.Excrete(force: false);
        }
    }

    private Want PickRandomWant()
    {
        var wants = who.Wants;
        float range = wants.wantSomethingChanceRange > 0 ? wants.wantSomethingChanceRange : wants.chances.Sum();
        float drawn = who.Stage.Random.Range(0, range);
        float sum = 0;
        return (Want)Math.Max(0, wants.chances.FindIndex(chance => drawn <= (sum += chance)));
    }

    /// <summary>One of the favourites; none for somebody without any.</summary>
    private FoodData? PickRequireFood() => who.Info.FavFoodsData is { Count: > 0 } foods ? who.Stage.Random.Pick(foods) : null;

    /// <summary>People don't know all wants, and who likes no food asks for none.</summary>
    private bool CanWant(Want want) => want == Want.Food ? RequireFood is not null : who.Wants.RewardFor(want) is not null;

    private bool IsFulfilled(Want want) => want switch
    {
        Want.Excrete or Want.Toilet => who.Care.IsUsingToilet,
        Want.Day => !World.IsNight,
        Want.Night => World.IsNight,
        _ => false,
    };
}
