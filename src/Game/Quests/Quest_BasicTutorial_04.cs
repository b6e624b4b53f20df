using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Somebody waits in the dock, and an animal does, too: the hand shows how they come out to play.</summary>
public sealed class Quest_BasicTutorial_04 : GuidedQuest
{
    private const int HumanComes = 0;
    private const int AnimalComes = 1;
    private const int Joy = 2;

    /// <summary>So far beside the middle of the picture they are put down, and so high their middle is then.</summary>
    private static readonly Vector2 PlaceInRoom = new(250, -100);

    [Required] public RewardSpot tutorRewardSpot = null!;

    /// <summary>Who is to come out, if he is there; else whoever is first.</summary>
    [Id("HumanCharacter")] public int tutorHumanCharacterId = -1;
    [Id("AnimalCharacter")] public int tutorAnimalCharacterId = -1;

    private Human? dockTutorHuman;
    private Animal? dockTutorAnimal;

    protected override int StepCount => 3;

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        dockTutorHuman ??= Find(Dock.ChildHumanBoxes, CatalogueKind.Human, tutorHumanCharacterId) as Human;
        dockTutorAnimal ??= FindAnimal();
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
        if (Progress <= HumanComes)
        {
            PutIntoDock(human, 0);
        }
        if (Progress <= AnimalComes)
        {
            PutIntoDock(animal, 0);
        }
        Dock.SetAllDockScrollSection(0);
        yield return Wait.Seconds(1);
        if (Progress == HumanComes)
        {
            yield return Do(CallOut(human, HumanComes, PlaceInRoom with { X = -PlaceInRoom.X }));
        }
        if (Progress == AnimalComes)
        {
            animal.CollectMode();
            yield return Do(CallOut(animal, AnimalComes, PlaceInRoom));
            yield return Do(CloseMenu());
            yield return Wait.Seconds(1);
        }
        if (Progress == Joy)
        {
            yield return Do(Celebrate(Joy, 0.5f));
        }
    }

    protected override void Reward() => Leave(tutorRewardSpot);

    protected override void Restore()
    {
        foreach (var friend in new Resident?[] { dockTutorHuman, dockTutorAnimal })
        {
            if (friend.Exists())
            {
                friend.SwitchMode(Dock.IsInParent(friend.Object) ? DraggableMode.Collect : DraggableMode.Normal);
                friend.Mind.DisableForceHideMind();
            }
        }
    }

    /// <summary>Somebody of the dock. If a child has taken out everybody, one of them goes back.</summary>
    private DraggableObject? Find(IEnumerable<DockPanel_Box> boxes, CatalogueKind kind, int index)
    {
        var wanted = new CatalogueTarget(kind, index);
        List<DraggableObject> free = [.. boxes.Where(static box => box.BoxMode == BoxMode.Normal).Select(static box => box.Collected).OfType<DraggableObject>()];
        if (free.Count == 0)
        {
            free.AddRange(QuestArea.ChildObjects.Where(who => who.Target?.Kind == kind));
        }
        return free.Find(who => who.Target == wanted) ?? free.FirstOrDefault();
    }

    /// <summary>While it has to wait for its turn, it answers a tap all the same.</summary>
    private Animal? FindAnimal()
    {
        var animal = Find(Dock.ChildAnimalBoxes, CatalogueKind.Animal, tutorAnimalCharacterId) as Animal;
        if (animal is not null)
        {
            WhileEnabled(animal.UiItem.Refused, animal.TriggerAnimate);
        }
        return animal;
    }

    private IEnumerator<Wait> CallOut(DraggableObject friend, int step, Vector2 place)
    {
        AllowMenu();
        while (Dock.IsInParent(friend.Object))
        {
            if (step == HumanComes && Dock.CurrentTab == DockPanel.DockTab.Animal)
            {
                dockTutorAnimal!.LockMode(); // one after the other
            }
            if (OpenDockAt(friend))
            {
                float middle = Stage.Camera!.Position.X;
                Hand.Carry(friend, new(middle + place.X, place.Y, 0), step == HumanComes ? QuestPointer.FromLeft : QuestPointer.FromRight);
            }
            yield return Wait.Step;
        }
        Finish(step);
        Hand.Hide();
        KeepMenu();
        yield return Wait.Until(() => !friend.IsTouching);
        yield return Wait.Seconds(0.5f);
        if (Dock.IsInParent(friend.Object))
        {
            Dock.Remove(friend, playAnimate: true); // let go too early
            friend.ReturnToArea();
            yield return Wait.Seconds(0.5f);
        }
        friend.FixedMode();
        yield return Wait.Seconds(1);
    }
}
