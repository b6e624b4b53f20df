/*
 * Checks that the tutorial hand alone is enough to finish a quest. The test repeats Follow, which
 * looks for a visible hand and copies its tap, scroll, drag or wipe, until the quest is completed.
 * Whenever progress rises, random-looking play by RudeChild follows, the stage is closed, and a
 * new one is opened on the same preferences. The player field therefore changes during a test and
 * must be read afresh after each restart.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>A child who does nothing but what the hand shows, roughly. After each step three fingers fumble, and the game is closed.</summary>
public class FollowTests
{
    /// <summary>After so many looks at the hand each step has to be done.</summary>
    private const int Patience = 120;

    /// <summary>So many seconds the fingers fumble.</summary>
    private const double Rudeness = 20;

    /// <summary>So far beside the place she lets go.</summary>
    private static readonly Vector3 Miss = new(-40, 40, 0);

    /// <summary>
    /// Set by the test, not here, because it is replaced at each restart.
    /// </summary>
    private Player player = null!;

    [Theory]
    [InlineData("FrontPalace", 0.18f, QuestId.BasicTutorial_01)]
    [InlineData("FrontPalace", 0.3f, QuestId.BasicTutorial_02)]
    [InlineData("FrontPalace", 0.65f, QuestId.BasicTutorial_03)]
    [InlineData("RoyalHall", 0.5f, QuestId.BasicTutorial_04)]
    [InlineData("RoyalHall", 0.5f, QuestId.BasicTutorial_05)]
    [InlineData("Kitchen", 0.7f, QuestId.CookTutorial)]
    [InlineData("PuzzleHall", 0.5f, QuestId.MagicCabinetTutorial)]
    [InlineData("TopDeck", 0.8f, QuestId.MagicAltarTutorial)]
    public void The_hand_leads_to_the_end_of_each_quest(string area, float section, QuestId quest)
    {
        // Shared by all stages of one run; without it a reopened game would not know the steps
        // done so far.
        var saved = new Preferences();
        player = QuestPlay.Open(area, quest, saved: saved);
        GameManager.GetPlayScreen()!.ScrollToSection(section);
        // The highest progress reached. If a restart throws the quest back, repeating old steps
        // doesn't count as getting further.
        int left = 0;
        for (int looks = 0; !GameData.Quests[(int)quest].IsCompleted; looks++)
        {
            Assert.True(looks < Patience, $"nobody gets beyond step {left}");
            Follow();
            if (GameData.Quests[(int)quest] is { IsCompleted: false } record && record.Progress > left)
            {
                (left, looks) = (record.Progress, 0);
                new RudeChild(player, left).Play(Rudeness);
                player.Stage.Quit();
                player = new(GameStage.Open(beginning: Beginning.Quests), saved);
                player.Start(area);
                GameManager.GetPlayScreen()!.ScrollToSection(section);
            }
        }
    }

    private void Follow()
    {
        List<QuestManager> quests = [];
        World.CurrentArea!.Object.GetAllInChildren(quests);
        // With no hand to see, half a second passes and the look still counts against Patience.
        if (quests.Find(static quest => quest.pointer.Object.IsActive) is not { } quest)
        {
            player.Wait(0.5);
            return;
        }
        var hand = quest.pointer;
        if (hand.CurrentState!.StartsWith("tap"))
        {
            player.Finger.Tap(hand.Position);
            player.Wait(1);
        }
        else if (hand.CurrentState == "scroll")
        {
            var at = player.Stage.Camera!.ToView(hand.Position.AsVector2());
            // One stroke of 150 to the left, in view coordinates; if more is needed, the hand
            // shows it again at the next look.
            player.Finger.Drag(at, at - new Vector2(150, 0));
        }
        else if (LookWhereItGoes(quest) is { } goal)
        {
            // Grabs at the ring, since the hand itself has by now arrived at the goal.
            player.Finger.Hold(quest.pointerRing!.Position);
            player.Finger.MoveTo(goal + Miss, 1);
            player.Wait(1);
            for (int stroke = 0; stroke < 8 && hand.CurrentState!.StartsWith("wipe"); stroke++)
            {
                // Swings from side to side: stroke 0 goes to -100, stroke 1 to +100, stroke 2 to
                // -100 again.
                player.Finger.MoveTo(goal + new Vector3(stroke % 2 * 200 - 100, 40, 0), 0.3);
            }
            player.Finger.Lift();
        }
    }

    /// <summary>It rests at the end of its way, away from the thing that it shows.</summary>
    private Vector3? LookWhereItGoes(QuestManager quest)
    {
        var hand = quest.pointer;
        // Looks every 0.1 seconds, 50 times at most, so about five seconds. A hand that pauses
        // within 30 of the ring is still at the thing, not at the goal. Null makes Follow do
        // nothing this time.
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
