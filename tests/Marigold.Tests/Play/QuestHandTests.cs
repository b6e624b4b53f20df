using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>
/// Completes each quest by following the hand, inexactly, with a horse, a hat and a fairy in front of each goal. After each step come
/// random touches and a restart.
/// </summary>
public class QuestHandTests
{
    /// <summary>Attempts after which a step counts as impossible.</summary>
    private const int MaxAttempts = 120;

    /// <summary>Seconds of random play after each step.</summary>
    private const double RandomPlayTime = 20;

    /// <summary>How far from the goal items are let go.</summary>
    private static readonly Vector3 AimError = new(-40, 40, 0);

    private Player player = null!;
    private int obstructedStep = -1;
    private float horseY;

    [Theory]
    [InlineData("FrontPalace", 0.18f, QuestId.BasicTutorial_01, -345)]
    [InlineData("FrontPalace", 0.3f, QuestId.BasicTutorial_02, -300)]
    [InlineData("FrontPalace", 0.65f, QuestId.BasicTutorial_03, -300)]
    [InlineData("RoyalHall", 0.5f, QuestId.BasicTutorial_04, -300)]
    [InlineData("RoyalHall", 0.5f, QuestId.BasicTutorial_05, -300)]
    [InlineData("Kitchen", 0.7f, QuestId.CookTutorial, -300)]
    [InlineData("RoyalHall", 0.7f, QuestId.KitchenDoorTutorial, -260)]
    [InlineData("RoyalHall", 0.7f, QuestId.DuchessBedroomDoorTutorial, -260)]
    [InlineData("Kitchen", 0.9f, QuestId.GardenDoorTutorial, -260)]
    [InlineData("DuchessBedroom", 0.5f, QuestId.MagicWardrobeTutorial, -260)]
    [InlineData("DuchessBedroom", 0.9f, QuestId.BathroomDoorTutorial, -260)]
    [InlineData("PuzzleHall", 0.5f, QuestId.MagicCabinetTutorial, -300)]
    [InlineData("TopDeck", 0.8f, QuestId.MagicAltarTutorial, -300)]
    public void Following_the_hand_completes_each_quest(string area, float section, QuestId quest, float horseY)
    {
        this.horseY = horseY;
        var saved = new Preferences();
        player = QuestPlay.Open(area, quest, saved: saved);
        GameManager.GetPlayScreen()!.ScrollToSection(section);
        int step = 0;
        for (int attempts = 0; !GameData.Quests[(int)quest].IsCompleted; attempts++)
        {
            Assert.True(attempts < MaxAttempts, $"step {step} can't be completed");
            Follow();
            if (GameData.Quests[(int)quest] is { IsCompleted: false } record && record.Progress > step)
            {
                (step, attempts) = (record.Progress, 0);
                new RandomFingers(player, step).Play(RandomPlayTime);
                player.Stage.Quit();
                player = new(GameStage.Open(progress: StartProgress.Quests), saved);
                player.Start(area);
                GameManager.GetPlayScreen()!.ScrollToSection(section);
            }
        }
    }

    private void Follow()
    {
        if (World.CurrentArea!.Object.FindAll<QuestManager>().Find(static quest => quest.pointer.Object.IsActive) is not { } quest)
        {
            player.Wait(0.5);
            return;
        }
        var hand = quest.pointer;
        if (hand.CurrentState!.StartsWith("tap"))
        {
            Obstruct(quest, hand.Position);
            player.Finger.Tap(hand.Position);
            player.Wait(1);
        }
        else if (hand.CurrentState == "scroll")
        {
            var at = player.Stage.Camera!.ToView(hand.Position.AsVector2());
            player.Finger.Drag(at, at - new Vector2(150, 0));
        }
        else if (FindGoal(quest) is { } goal)
        {
            Obstruct(quest, goal);
            player.Finger.Hold(quest.pointerRing!.Position);
            player.Finger.MoveTo(goal + AimError, 1);
            player.Wait(1);
            for (int stroke = 0; stroke < 8 && hand.CurrentState!.StartsWith("wipe"); stroke++)
            {
                player.Finger.MoveTo(goal + new Vector3(stroke % 2 * 200 - 100, 40, 0), 0.3);
            }
            player.Finger.Lift();
        }
    }

    /// <summary>Drops a horse and a hat in front of the goal and lets the player's fairy float there, once in each step.</summary>
    private void Obstruct(QuestManager quest, Vector3 goal)
    {
        int step = GameData.Quests[(int)quest.quest].Progress;
        if (step != obstructedStep && GameManager.GetPlayScreen()!.UiMode == UiMode.Normal)
        {
            obstructedStep = step;
            player.Put<Animal>("WhiteHorse_Junior", goal.X, horseY);
            player.Put<Item>("RobinHat", goal.X, -300);
            var fairy = player.Get<Spirit>("LampFairy_01");
            GameManager.GetPlayScreen()!.dockPanel!.Remove(fairy, playAnimate: false);
            fairy.Position = goal with { Z = fairy.Position.Z };
            player.Wait(1);
        }
    }

    /// <summary>Watches the hand until it rests at its goal, away from the item, and returns that place.</summary>
    private Vector3? FindGoal(QuestManager quest)
    {
        var hand = quest.pointer;
        for (int i = 0; i < 50 && hand.Object.IsActive; i++)
        {
            var last = hand.Position;
            player.Wait(0.1);
            if (hand.Position == last && Vector2.Distance(last.AsVector2(), quest.pointerRing!.Position.AsVector2()) > 30)
            {
                return last;
            }
        }
        return null;
    }
}
