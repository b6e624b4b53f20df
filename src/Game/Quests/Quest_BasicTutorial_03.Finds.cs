/*
 * Covers the steps from Hatch to OpenGate, each run by CreateQuestRoutine when Next reaches it.
 * HatchEgg sets hatchedAnimal, which StoreAnimal and Reward rely on, and FindKey leaves tutorItem
 * visible but fixed. Store then makes either of them movable, waits until the dock holds it, and
 * keeps it there. Hatching and finding are finished by event handlers; storing and opening the
 * gate are noticed by polling.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The steps after the care: hatching an egg, finding a key with the magnifying glass, storing both finds, and opening the gate.
public sealed partial class Quest_BasicTutorial_03
{
    /// <summary>
    /// Kept between runs, so that a repeated HatchEgg continues with an egg that is still active.
    /// </summary>
    private Item_Egg? summonedEgg;
    /// <summary>
    /// Null until the egg hatches. SetScene goes back to Hatch if it is missing later, so the steps
    /// after that can count on it.
    /// </summary>
    private Animal? hatchedAnimal;

    private IEnumerator<Wait> HatchEgg()
    {
        if (!summonedEgg.Exists() || !summonedEgg.Object.IsActive)
        {
            var made = Spawn(tutorSummonEggData, tutorSummonEggPoint.Position);
            // Without an egg, the step can't be finished. Next stays at Hatch, none of the later
            // lessons match it, and the routine ends without a celebration.
            if (made is not Item_Egg egg)
            {
                made.Remove();
                Log.Error($"Quest {quest} > Progree [6] > Tutor summon egg is not type egg !!");
                yield break;
            }
            summonedEgg = egg;
            MakeAppear(egg, tutorSummonEggPoint);
            egg.FixedMode();
            // Added together with a new egg, so an egg that is reused doesn't get a second
            // handler. The animal is stored before Finish, because the code after the loop uses it
            // as soon as the step has changed.
            egg.OnHatchComplete.Add((_, animal) =>
            {
                hatchedAnimal = animal;
                Finish(Step.Hatch);
            });
            yield return Wait.Seconds(Pause);
        }
        // Counts down to the next nudge: the first comes after about 1 second, the others 5
        // seconds apart. A nudge is two shakes with half a second between them.
        for (float untilNudge = 1; Next == Step.Hatch; untilNudge -= FrameClock.StepTime)
        {
            if (summonedEgg.DraggableMode == DraggableMode.Lock)
            {
                Hand.Hide(); // the player should see what hatches
            }
            else
            {
                Hand.Tap(summonedEgg.Position, QuestPointer.FromRight, "taptap");
                if (untilNudge <= 0)
                {
                    untilNudge = 5;
                    summonedEgg.TriggerAnimate();
                    yield return Wait.Seconds(0.5f);
                    summonedEgg.TriggerAnimate();
                }
            }
            yield return Wait.Step;
        }
        Hand.Hide();
        // Stays fixed until Store makes it movable, so it can't be carried off during the dialogs
        // or the search for the key.
        hatchedAnimal!.FixedMode();
        hatchedAnimal.Mind.EnableForceHideMind();
        yield return Wait.Seconds(Pause);
        yield return Do(LeadThroughDialogs(intoBook: false));
    }

    private IEnumerator<Wait> FindKey()
    {
        UnlockMenu();
        tutorKeySecretSpot.Object.SetActive(true);
        var place = tutorKeySecretSpot.Position;
        tutorMagnifyingGlassHint.Position = place with { Z = tutorMagnifyingGlassHint.Position.Z };
        // No discovery will come from a spot that is already used up, so the step is finished here
        // and the loop is skipped.
        if (!tutorKeySecretSpot.IsSpawned)
        {
            tutorItem.Object.SetActive(true); // it was found before
            Finish(Step.FindKey);
        }
        while (Next == Step.FindKey)
        {
            bool isOnWay = ShowTool(Glass, place, interval: 5);
            tutorMagnifyingGlassHint.SetActive(isOnWay);
            yield return Wait.Step;
        }
        tutorMagnifyingGlassHint.SetActive(false);
        // Keeps the key where it is until StoreKey starts.
        tutorItem.FixedMode();
        yield return Do(TidyUp());
    }

    private IEnumerator<Wait> StoreKey() => Store(tutorItem, Step.StoreKey);

    private IEnumerator<Wait> StoreAnimal()
    {
        yield return Do(Store(hatchedAnimal!, Step.StoreAnimal));
        // Closed here because nothing more has to be stored. Store by itself only locks the menu.
        yield return Do(CloseMenu());
        yield return Wait.Seconds(Pause);
    }

    private IEnumerator<Wait> Store(DraggableObject thing, Step step)
    {
        UnlockMenu();
        MakeMovable(thing);
        // Asks the dock itself, so it doesn't matter how the thing got in. If it is there already,
        // the loop is skipped.
        while (!Dock.IsInParent(thing.Object))
        {
            ShowStoring(thing);
            yield return Wait.Step;
        }
        Finish(step);
        Hand.Hide();
        LockMenu();
        float pause = Dock.TabButtonFor(thing) is null ? 1 : 1.5f; // it flies to a tab that isn't open
        for (float time = 0; time < pause; time += FrameClock.StepTime)
        {
            // Dragging becomes possible again at some moment after the thing has landed, so this
            // checks on each pass and locks it at once. Otherwise the player could pull it out
            // again before the next step.
            if (thing.DraggableMode == DraggableMode.Collect)
            {
                thing.LockMode();
            }
            yield return Wait.Step;
        }
    }

    private IEnumerator<Wait> OpenGate()
    {
        yield return Do(TurnTo(DayNightCycle.Day));
        yield return Do(GlideTo(courtGate.Position.X, pace: 0.005f, maxSeconds: 5));
        // SetScene has locked the gate, so it has to be unlocked before the hand asks for a tap.
        courtGate.Unlock();
        while (!courtGate.IsOn)
        {
            Hand.Tap(courtGate.Position + new Vector3(125, 230, 0), QuestPointer.FromRight);
            yield return Wait.Step;
        }
        Hand.Hide();
        Finish(Step.OpenGate);
        yield return Wait.Seconds(1);
    }
}
