/*
 * Teaches one kind of care per method; CreateQuestRoutine calls the method whose step equals Next.
 * The first four loop until the handlers from SetupQuest finish their step, while SayGoodbye plays
 * its effects and finishes its step itself. Feeding, brushing and night count only while the fawn
 * wants them, so these loops call RestoreWant on each pass. Lessons that need a tool unlock the
 * menu and end with TidyUp, which closes it and puts the tools back.
 */
using Marigold.Engine;

namespace Marigold.Game;

// The steps that teach how to care for a character: the fawn is sick, hungry and tousled, and then wants it to be night.
public sealed partial class Quest_BasicTutorial_03
{
    /// <summary>
    /// Kept between runs, so that a repeated Feed uses the same food instead of spawning another.
    /// </summary>
    private Item? summonedFood;

    private IEnumerator<Wait> Heal()
    {
        UnlockMenu();
        while (Next == Step.Heal)
        {
            // Healing can't complete on a healthy fawn, so she is made sick again if she got well
            // in another way. While she is doing something, this waits for a later pass.
            if (!tutorAnimal.IsDoingSomething && !tutorAnimal.Ailments.IsSickStatus)
            {
                tutorAnimal.Ailments.Set(CharacterStatus.Sick);
            }
            ShowTool(Needle, tutorAnimal.TutorPoints.body!.Position, interval: 2.5f);
            KeepAnimalReachable();
            yield return Wait.Step;
        }
        yield return Do(TidyUp());
    }

    private IEnumerator<Wait> Feed()
    {
        RestoreWant(Want.Food);
        yield return Wait.Seconds(1);
        summonedFood ??= SpawnFood();
        yield return Wait.Seconds(Pause);
        while (Next == Step.Feed)
        {
            RestoreWant(Want.Food);
            // There is nothing to carry while the food is gone, being eaten or on its way back.
            if (!summonedFood.Object.IsActive || summonedFood.IsDoingSomething)
            {
                Hand.Hide();
            }
            else
            {
                KeepInReach(summonedFood);
                Hand.Carry(summonedFood, tutorAnimal.TutorPoints.mouth!.Position, QuestPointer.FromLeft);
            }
            yield return Wait.Step;
        }
        Hand.Hide();
    }

    private IEnumerator<Wait> BrushFawn()
    {
        UnlockMenu();
        while (Next == Step.Brush)
        {
            RestoreWant(Want.Brush);
            ShowTool(Brush, tutorAnimal.TutorPoints.body!.Position, interval: 5, endAnimation: "wipe");
            KeepAnimalReachable();
            yield return Wait.Step;
        }
        yield return Do(TidyUp());
    }

    private IEnumerator<Wait> MakeNight()
    {
        RestoreWant(Want.Night);
        yield return Wait.Seconds(1);
        sunMoon.Unlock();
        // Counts the seconds of unbroken night and falls back to 0 as soon as it is day, for
        // instance when the player taps the sun or moon again.
        for (float night = 0; Next == Step.Night; night = World.IsNight ? night + FrameClock.StepTime : 0)
        {
            RestoreWant(Want.Night);
            // The usual way out is OnNightWhileWanted. Two transition times leave it room to come
            // first: with a transition of 2 seconds, this steps in after more than 4 seconds of
            // night.
            if (night > 2 * World.DayNightTransitionTime)
            {
                tutorAnimal.Mind.FulfilTimeCycle(); // it became night while she didn't want it
            }
            if (World.IsNight)
            {
                Hand.Hide();
            }
            else
            {
                Hand.Tap(sunMoon.SunUiItem.Position, QuestPointer.FromLeft);
            }
            yield return Wait.Step;
        }
        Hand.Hide();
        // Locked again so that the night stays for the farewell and the steps after it.
        sunMoon.Lock();
        yield return Wait.Seconds(Pause);
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        PlayEffect(moonMagicEffect, loop: false);
        PlayShotSound(moonMagicShotSound);
        yield return Wait.Seconds(4);
        PlayEffect(warpMagicEffect, loop: false);
        PlayShotSound(warpMagicShotSound);
        yield return Wait.Seconds(1);
        // Finished only after the effects, so an interrupted farewell is played again with the
        // fawn in place. Once it is finished, SetScene keeps her hidden.
        Finish(Step.Farewell);
        tutorAnimal.Object.SetActive(false);
        tutorAnimalBlockArea.Object.SetActive(false);
        yield return Wait.Seconds(Pause);
    }

    /// <summary>Restores the fawn's want, which she forgets when her thought bubble is tapped, or when she is sick or asleep.</summary>
    private void RestoreWant(Want want)
    {
        // Waking and curing come before the want, as she forgets it when asleep or sick. While she
        // is doing something, neither ailments nor want are touched, so one call may achieve
        // nothing; the loops call this again on the next pass.
        var mind = tutorAnimal.Mind;
        if (tutorAnimal.State == ObjectState.Sleep)
        {
            tutorAnimal.WakeUp();
        }
        if (!tutorAnimal.Ailments.IsWell && !tutorAnimal.IsDoingSomething)
        {
            tutorAnimal.Ailments.ClearAll();
        }
        // Compares first, so that a want she already has isn't set anew on each pass.
        if (mind.CurrentWant != want && mind.CanHaveWants && !tutorAnimal.IsDoingSomething)
        {
            mind.SetWant(want, force: true);
        }
    }

    private void KeepAnimalReachable()
    {
        // Refreshes the area in front of her once per gesture of the hand, not on each pass.
        if (Hand.IsBeginning)
        {
            tutorAnimalBlockArea.RefreshDetector();
        }
    }

    private Item SpawnFood()
    {
        var food = Spawn(tutorSummonFoodData, tutorSummonFoodPoint.Position);
        MakeAppear(food, tutorSummonFoodPoint);
        // The handler stays on the food for good. Once the step has moved on from Feed, recycled
        // food isn't brought back.
        food.OnRecycle.Add(_ =>
        {
            if (Next == Step.Feed)
            {
                MakeAppear(food, tutorSummonFoodPoint); // replaces food that was eaten or lost
            }
        });
        return food;
    }
}
