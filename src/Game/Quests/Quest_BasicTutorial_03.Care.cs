using Marigold.Engine;

namespace Marigold.Game;

// How to care for somebody: the fawn is ill, hungry, tousled, and then tired.
public sealed partial class Quest_BasicTutorial_03
{
    private Item? summonedFood;

    private IEnumerator<Wait> Heal()
    {
        AllowMenu();
        while (Next == Step.Heal)
        {
            if (!tutorAnimal.IsDoingSomething && !tutorAnimal.Ailments.IsSickStatus)
            {
                tutorAnimal.Ailments.Set(CharacterStatus.Sick);
            }
            ShowTool(Needle, tutorAnimal.TutorPoints.body!.Position, every: 2.5f);
            KeepWayFree();
            yield return Wait.Step;
        }
        yield return Do(TidyUp());
    }

    private IEnumerator<Wait> Feed()
    {
        Remind(Want.Food);
        yield return Wait.Seconds(1);
        summonedFood ??= SpawnFood();
        while (Next == Step.Feed)
        {
            Remind(Want.Food);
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

    private IEnumerator<Wait> BrushHer()
    {
        AllowMenu();
        while (Next == Step.Brush)
        {
            Remind(Want.Brush);
            ShowTool(Brush, tutorAnimal.TutorPoints.body!.Position, every: 5, thenDo: "wipe");
            KeepWayFree();
            yield return Wait.Step;
        }
        yield return Do(TidyUp());
    }

    private IEnumerator<Wait> GiveNight()
    {
        Remind(Want.Night);
        yield return Wait.Seconds(1);
        sunMoon.Unlock();
        for (float night = 0; Next == Step.Night; night = World.IsNight ? night + FrameClock.StepTime : 0)
        {
            Remind(Want.Night);
            if (night > 2 * World.TurnOfDay)
            {
                tutorAnimal.Mind.FulfilTimeCycle(); // it came while she had forgotten her wish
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
        sunMoon.Lock();
        yield return Wait.Seconds(LookBack);
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        PlayEffect(moonMagicEffect, loop: false);
        PlayShotSound(moonMagicShotSound);
        yield return Wait.Seconds(4);
        PlayEffect(warpMagicEffect, loop: false);
        PlayShotSound(warpMagicShotSound);
        yield return Wait.Seconds(1);
        Finish(Step.Farewell);
        tutorAnimal.Object.SetActive(false);
        tutorAnimalBlockArea.Object.SetActive(false);
        yield return Wait.Seconds(LookBack);
    }

    /// <summary>A tap on her bubble, fever or sleep lets her forget what she wants. While the lesson waits, she wants it again.</summary>
    private void Remind(Want want)
    {
        var mind = tutorAnimal.Mind;
        if (tutorAnimal.State == ObjectState.Sleep)
        {
            tutorAnimal.WakeUp();
        }
        if (!tutorAnimal.Ailments.IsWell && !tutorAnimal.IsDoingSomething)
        {
            tutorAnimal.Ailments.ClearAll();
        }
        if (mind.CurrentWant != want && mind.IsOpen && !tutorAnimal.IsDoingSomething)
        {
            mind.SetWant(want, force: true);
        }
    }

    private void KeepWayFree()
    {
        if (Hand.IsBeginning)
        {
            tutorAnimalBlockArea.RefreshDetector();
        }
    }

    private Item SpawnFood()
    {
        var food = Spawn(tutorSummonFoodData, tutorSummonFoodPoint.Position);
        ShowUp(food, tutorSummonFoodPoint);
        food.OnRecycle.Add(_ =>
        {
            if (Next == Step.Feed)
            {
                ShowUp(food, tutorSummonFoodPoint); // it was eaten, or lost: there is another one
            }
        });
        return food;
    }
}
