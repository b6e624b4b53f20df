using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What a character wants, and the thought bubble that shows it. There is a pause between two wants. A character whose want isn't fulfilled
/// in time may fall ill.
/// </summary>
public sealed partial class Mind(Resident resident)
{
    /// <summary>Seconds before an animal that can't excrete now tries again.</summary>
    private const float RetryDelay = 2;

    private readonly Countdown nextWantTimer = new(resident, "_next-want");
    private readonly Countdown patienceTimer = new(resident, "_want-patience");
    private readonly Countdown cycleTimer = new(resident, "_cycle-want");

    private int strokesLeft;

    public Want CurrentWant { get; private set; }

    /// <summary>The dish that the character wants, if they want food.</summary>
    public FoodData? RequireFood { get; private set; }

    /// <summary>Whether the character can want things and have them fulfilled: they have to be awake and well.</summary>
    internal bool CanHaveWants => resident.IsAwake && resident.Ailments.IsWell;

    /// <summary>Makes the character want something. Without force, a want that is already fulfilled is ignored.</summary>
    public void SetWant(Want want, bool force = false)
    {
        nextWantTimer.Stop();
        patienceTimer.Stop();
        RequireFood = want == Want.Food ? PickRequireFood() : null;
        CurrentWant = CanWant(want) && (force || !IsFulfilled(want)) ? want : Want.None;
        strokesLeft = (resident.Wants.RewardFor(CurrentWant) as StrokeWant)?.Strokes ?? 0;
        resident.Care.StopCooldown(CurrentWant);
        ResumeTimer();
        RefreshMind();
    }

    /// <summary>Ends the current want, makes the character happy and rewards the player.</summary>
    internal void Fulfil(Reward? reward)
    {
        var fulfilled = CurrentWant;
        resident.EmotionDisplay(Emotion.Happy, true);
        if (reward is not null)
        {
            resident.GiveReward(reward);
        }
        SetWant(Want.None);
        resident.OnCared(fulfilled, CareResult.Fulfilled);
    }

    /// <summary>Counts a stroke of brushing or washing. Returns whether it was the last one that the current want needed.</summary>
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
                Fulfil(resident.Wants.RewardFor(kind));
                return true;
            }
        }
        Pause(2);
        resident.OnCared(kind, CurrentWant == kind ? CareResult.Partly : CareResult.None);
        return false;
    }

    /// <summary>
    /// Makes the character notice day or night once it has changed. A character that has just appeared notices it a step later, when it is
    /// clear whether they are only on display.
    /// </summary>
    internal void HandleTimeCycle(bool playAnimate) =>
        cycleTimer.Start(playAnimate ? World.DayNightTransitionTime : FrameClock.StepTime, resident.OnTimeCycle);

    /// <summary>Fulfils the want for day or night, if that has come.</summary>
    internal void FulfilTimeCycle()
    {
        var timeOfDay = World.IsNight ? Want.Night : Want.Day;
        if (CanHaveWants && CurrentWant == timeOfDay)
        {
            Fulfil(resident.Wants.RewardFor(timeOfDay));
        }
        else if (CanHaveWants)
        {
            resident.OnCared(timeOfDay, CareResult.None);
        }
    }

    /// <summary>Runs the timers only while the character is awake. Those that are running already aren't restarted.</summary>
    internal void RefreshTimers()
    {
        if (resident.IsAwake)
        {
            ResumeTimer();
        }
        else
        {
            nextWantTimer.Stop();
            patienceTimer.Stop();
        }
    }

    internal void StopTimers()
    {
        pause.Stop();
        nextWantTimer.Stop();
        patienceTimer.Stop();
        cycleTimer.Stop();
    }

    private void ResumeTimer()
    {
        if (!CanHaveWants || !resident.HasOwnWants)
        {
            return;
        }
        if (CurrentWant == Want.None)
        {
            EnsureRunning(nextWantTimer, resident.Wants.wantCooldown, WantSomething);
        }
        else if (CurrentWant == Want.Excrete)
        {
            EnsureRunning(patienceTimer, ((ExcreteWant)resident.Wants.RewardFor(Want.Excrete)!).duration, ExcreteWhenPossible);
        }
        else
        {
            EnsureRunning(patienceTimer, resident.Wants.wantDuration, GiveUp);
        }
    }

    private void EnsureRunning(Countdown timer, RandomRange seconds, Action then)
    {
        if (!timer.IsRunning)
        {
            timer.Start(resident.Stage.Random.Range(seconds.Min, seconds.Max), then);
        }
    }

    private void WantSomething()
    {
        if (resident.Object.IsActive)
        {
            SetWant(PickRandomWant());
        }
    }

    private void GiveUp()
    {
        if (resident.Object.IsActive)
        {
            SetWant(Want.None);
            if (resident.Stage.Random.Happens(resident.Info.sickChance))
            {
                resident.Ailments.Set(CharacterStatus.Sick);
            }
        }
    }

    private void ExcreteWhenPossible()
    {
        if (!resident.Object.IsActive)
        {
            return;
        }
        if (!resident.IsAwake || resident.IsDoingSomething || resident.IsTouching)
        {
            patienceTimer.Start(RetryDelay, ExcreteWhenPossible);
        }
        else
        {
            resident.Care.Excrete(force: false);
        }
    }

    private Want PickRandomWant()
    {
        var wants = resident.Wants;
        float range = wants.wantSomethingChanceRange > 0 ? wants.wantSomethingChanceRange : wants.chances.Sum();
        float drawn = resident.Stage.Random.Range(0, range);
        float sum = 0;
        return (Want)Math.Max(0, wants.chances.FindIndex(chance => drawn <= (sum += chance)));
    }

    /// <summary>One of the character's favourite dishes, or null if they have none.</summary>
    private FoodData? PickRequireFood() => resident.Info.FavFoodsData is { Count: > 0 } foods ? resident.Stage.Random.Pick(foods) : null;

    /// <summary>Whether the character can want this. People and animals have different wants, and food needs a favourite dish.</summary>
    private bool CanWant(Want want) => want == Want.Food ? RequireFood is not null : resident.Wants.RewardFor(want) is not null;

    private bool IsFulfilled(Want want) => want switch
    {
        Want.Excrete or Want.Toilet => resident.Care.IsUsingToilet,
        Want.Day => !World.IsNight,
        Want.Night => World.IsNight,
        _ => false,
    };
}
