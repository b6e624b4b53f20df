/*
 * Picks one person and one animal from the dock and has the player drag each into the area, first
 * the person, then the animal. CreateQuestRoutine puts back whatever hasn't been taken out yet, so
 * a resumed quest starts from a clear state, and ShowTakingOut runs each of the two steps. Both
 * characters are kept in fields, because Restore and CleanupQuest have to release them later. If
 * either can't be found, the routine ends without finishing a step.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to take a person and an animal out of the dock.</summary>
public sealed class Quest_BasicTutorial_04 : GuidedQuest
{
    private const int TakeOutHuman = 0;
    private const int TakeOutAnimal = 1;
    private const int Celebration = 2;

    /// <summary>Where the hand puts the animal, relative to the centre of the screen. The person goes to the opposite side.</summary>
    private static readonly Vector2 PlaceInArea = new(250, -100);

    [Required] public RewardSpot tutorRewardSpot = null!;

    /// <summary>The preferred person and animal; if one isn't available, the first one in the dock is taken.</summary>
    [Id("HumanCharacter")] public int tutorHumanCharacterId = -1;
    [Id("AnimalCharacter")] public int tutorAnimalCharacterId = -1;

    /// <summary>
    /// Chosen once and then kept. A second search would look only in the dock and miss a character
    /// that is already in the area.
    /// </summary>
    private Human? dockTutorHuman;
    private Animal? dockTutorAnimal;

    protected override int StepCount => 3;

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        dockTutorHuman ??= Find(Dock.ChildHumanBoxes, new(CatalogueKind.Human, tutorHumanCharacterId)) as Human;
        dockTutorAnimal ??= Find(Dock.ChildAnimalBoxes, new(CatalogueKind.Animal, tutorAnimalCharacterId)) as Animal;
        // Both are needed before anything is changed. If both are missing, the message names the
        // human.
        if (dockTutorHuman is not { } human || dockTutorAnimal is not { } animal)
        {
            string missing = dockTutorHuman is null ? "human" : "animal";
            Log.Info($"Quest {quest} > Init > Tutor {missing} not found in dock !!");
            yield break;
        }
        human.Mind.EnableForceHideMind();
        animal.Mind.EnableForceHideMind();
        ShowSection(targetAreaSection);
        yield return Do(CloseMenu());
        // Only what is still to be taken out goes back to the front of the dock. At step 1, the
        // person stays in the area and the animal is put back.
        if (Progress <= TakeOutHuman)
        {
            PutIntoDock(human, 0);
        }
        if (Progress <= TakeOutAnimal)
        {
            PutIntoDock(animal, 0);
        }
        Dock.SetAllDockScrollSection(0);
        yield return Wait.Seconds(1);
        if (Progress > TakeOutHuman && !Dock.IsInParent(human.Object))
        {
            human.FixedMode(); // the player has left the area and come back
        }
        if (Progress == TakeOutHuman)
        {
            // Mirrors the place for the person: -250 instead of 250, at the same height of -100.
            yield return Do(ShowTakingOut(human, TakeOutHuman, PlaceInArea with { X = -PlaceInArea.X }));
        }
        if (Progress == TakeOutAnimal)
        {
            // Makes the animal draggable again, as it may have been locked during the person's
            // step.
            animal.CollectMode();
            yield return Do(ShowTakingOut(animal, TakeOutAnimal, PlaceInArea));
            yield return Do(CloseMenu());
            yield return Wait.Seconds(1);
        }
        if (Progress == Celebration)
        {
            yield return Do(Celebrate(Celebration, 0.5f));
        }
    }

    protected override void Reward() => LeaveGift(tutorRewardSpot);

    protected override void Restore()
    {
        foreach (var character in new Resident?[] { dockTutorHuman, dockTutorAnimal })
        {
            // Either can be null if the search failed.
            if (character.Exists())
            {
                MakeMovable(character);
                character.Mind.DisableForceHideMind();
            }
        }
    }

    /// <summary>Unlocks the animal in the dock, which the player also uses in other areas.</summary>
    protected override void CleanupQuest()
    {
        // ShowTakingOut may have locked the animal while the person's turn lasted. If the quest
        // stops then, this keeps it from staying locked in the dock.
        if (dockTutorAnimal.Exists() && dockTutorAnimal.State == ObjectState.Collect)
        {
            dockTutorAnimal.CollectMode();
        }
    }

    private static DraggableObject? Find(IEnumerable<DockPanel_Box> boxes, CatalogueTarget wanted)
    {
        // Leaves out boxes that aren't in normal mode, and empty ones, which OfType drops.
        var free = boxes.Where(static box => box.BoxMode == BoxMode.Normal).Select(static box => box.Collected).OfType<DraggableObject>().ToList();
        // The result is null only if no box is left. The callers' casts also give null for an
        // object of another type.
        return free.Find(character => character.Target == wanted) ?? free.FirstOrDefault();
    }

    private IEnumerator<Wait> ShowTakingOut(DraggableObject character, int step, Vector2 place)
    {
        UnlockMenu();
        while (Dock.IsInParent(character.Object))
        {
            // The animal is locked when the player opens its tab during the person's step, as it
            // could be taken out there.
            if (step == TakeOutHuman && Dock.CurrentTab == DockPanel.DockTab.Animal)
            {
                dockTutorAnimal!.LockMode(); // the person comes first
            }
            // The hand shows the way only once the dock is open at the character.
            if (OpenDockAt(character))
            {
                // Read on each pass, so the place follows the camera. With the camera at 1000, the
                // person goes to 750 and the animal to 1250.
                float middle = Stage.Camera!.Position.X;
                Hand.Carry(character, new(middle + place.X, place.Y, 0), QuestPointer.FromLeft);
            }
            yield return Wait.Step;
        }
        Finish(step);
        Hand.Hide();
        LockMenu();
        // Needs half a second without a touch; each touch starts the count again from 0.
        for (float rested = 0; rested < 0.5f; rested = character.IsTouching ? 0 : rested + FrameClock.StepTime)
        {
            yield return Wait.Step; // the player may pick it up again
        }
        // The player may have put it back into the dock during that time. The step is already
        // finished, so it is taken out here without asking again.
        if (Dock.IsInParent(character.Object))
        {
            Dock.Remove(character, playAnimate: true); // it was dropped too early
            character.ReturnToArea();
            yield return Wait.Seconds(0.5f);
        }
        // Fixed so that it stays in the area for the rest of the quest; Restore makes it movable
        // again.
        character.FixedMode();
        yield return Wait.Seconds(1);
    }
}
