/*
 * Plays the front palace quest with scripted finger gestures and compares the quest's Progress
 * with the number expected after each stage. A test first assigns `player` through QuestPlay.Open,
 * at the start of the quest or at a given step, and the helpers work only after that. Step waits
 * for a progress number, and UseTool fetches a tool from the dock by way of OpenTools, carries it
 * to its goal and then calls Step. The longest test walks through the steps in order, so a gesture
 * that fails shows up at the next Step. The others open the quest at one step and check what is
 * locked, restored or at rest there.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The quest in which the hand shows how to care for the fawn in front of the palace.</summary>
public class CourtQuestTests
{
    /// <summary>
    /// Looked up on each access, so it reads the quest data that is current after the game has been
    /// opened.
    /// </summary>
    private static GameData.QuestData Court => GameData.Quests[(int)QuestId.BasicTutorial_03];

    private Player player = null!;

    [Fact]
    public void Caring_for_the_fawn_earns_an_egg_a_key_and_the_open_gate()
    {
        player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_03);
        player.Wait(1);
        GameManager.GetPlayScreen()!.ScrollToSection(0.62f);
        Step(1);
        player.Wait(5);
        UseTool("InjectionNeedle", 2);
        player.Wait(8);
        player.Finger.Tap("tutorAnimal/mindDialog"); // dismisses the wish, which the quest then repeats
        player.Finger.Drag("Carrot", (300, 200), 1);
        player.Wait(2);
        player.Finger.Drag("Carrot", "tutorAnimal/mouth", 1);
        Step(3);
        player.Wait(2);
        // Twelve strokes of two moves at 0.3 seconds each make 7.2 seconds of brushing before
        // progress 4 is awaited.
        UseTool("PetBrush_01", 4, strokes: 12);
        player.Wait(8);
        player.Finger.Tap("sunMoon/sun");
        Step(5);
        player.Wait(4);
        Step(6);
        player.Wait(6);
        for (int tap = 0; tap < 12; tap++)
        {
            player.Finger.Tap("ButterFlyFairyEgg");
            player.Wait(1.1);
        }
        Step(7);
        player.Wait(11);
        var tilly = player.Get<Animal>("ButterflyFairy_01");
        Assert.Equal(tilly.Position, tilly.Axis.Position); // drawn where she stands
        // The goal here is the secret spot, not the fawn, which is UseTool's default goal.
        UseTool("MagicMagnifyingGlass_Blue", 8, "tutorKeySecretSpot");
        player.Wait(8);
        player.Finger.Drag("tutorItem", (-520, -340), 1); // where the dock's tabs will cover it
        player.Finger.Tap("openMenuButton");
        player.Wait(2);
        player.Finger.Drag("tutorItem", (100, -250), 1);
        Step(9);
        player.Finger.Drag("tutorItem", (300, 0)); // locked in the dock
        Assert.True(GameManager.GetPlayScreen()!.dockPanel!.IsInParent(player.Object("tutorItem")));
        player.Wait(1.5);
        player.Finger.Drag("ButterflyFairy_01", (100, -250), 1);
        Step(10);
        player.Wait(10);
        // Read once, so that the horse stands under the very point that is tapped later, even if
        // the pointer moves meanwhile.
        var hand = player.Object("courtQuest/pointer").Position;
        player.Put<Animal>("WhiteHorse_Junior", hand.X, -280); // the hand points above its head
        player.Wait(1);
        player.Finger.Tap(hand);
        Step(12);
        player.Wait(1);
        Assert.True(Court.IsCompleted);
        Assert.True(GameManager.GetPlayScreen()!.dailyRewardDialog!.IsDisplaying);
    }

    /// <summary>Reopened at night: at step 4 the fawn waits for nightfall, so it is day again; at step 10 the egg is back.</summary>
    [Theory]
    [InlineData(4, 4, false)]
    [InlineData(10, 6, true)]
    public void A_reopened_quest_resumes_at_a_playable_step(int left, int goesOn, bool isNight)
    {
        // Both cases open at night. From step 4 the quest keeps its progress but turns to day;
        // from step 10 it falls back to 6 and stays in the night.
        player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_03, left, () => GameData.World.Cycle = DayNightCycle.Night);
        GameManager.GetPlayScreen()!.ScrollToSection(0.77f);
        player.Wait(12);
        Assert.Equal((goesOn, isNight), (Court.Progress, World.IsNight));
        Assert.True(player.Object("courtQuest/pointer").IsActive);
    }

    [Fact]
    public void The_bridge_lamps_and_the_cave_key_are_locked_during_the_quest()
    {
        player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_03, progress: 1);
        GameManager.GetPlayScreen()!.ScrollToSection(0.62f);
        player.Wait(8);
        player.Finger.Tap("rightLamp");
        player.Finger.Drag("cave/key", (0, -300));
        // The lamp has to be lit for this to prove anything, as a tap that got through would turn
        // it off.
        Assert.Equal((true, true), (player.Get<PropLight>("rightLamp").IsOn, player.Get<Item>("cave/key").IsHasParent));
    }

    [Fact]
    public void The_fawn_stays_awake_in_the_quest()
    {
        player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_03, progress: 3);
        GameManager.GetPlayScreen()!.ScrollToSection(0.62f);
        player.Wait(8);
        var fawn = player.Get<Animal_Tutor>("tutorAnimal");
        // Puts the fawn to sleep directly. At progress 3 it is due to be brushed, so it must be
        // idle and still want the brush a second later.
        fawn.LightSleep();
        player.Wait(1);
        Assert.Equal((AnimalState.Idle, Want.Brush), (fawn.CurrentState, fawn.Mind.CurrentWant));
    }

    /// <summary>Both of them move aside what covers them.</summary>
    [Theory]
    [InlineData("Pip")]
    [InlineData("BearDoll_01")]
    public void What_is_left_between_the_fawn_and_the_place_of_the_egg_comes_to_rest(string template)
    {
        player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_03, progress: 1);
        GameManager.GetPlayScreen()!.ScrollToSection(0.62f);
        player.Wait(8);
        var thing = player.Put<DraggableObject>(template, 2400, -280);
        player.Wait(3);
        var rest = thing.Position;
        player.Wait(0.7);
        // Two exact positions 0.7 seconds apart must agree, so a thing that is still pushed to and
        // fro fails.
        Assert.Equal(rest, thing.Position);
    }

    /// <summary>
    /// Waits for exactly this number: if the quest has already moved past it, the wait can't
    /// succeed. That is why step 11, which passes between two gestures, isn't awaited.
    /// </summary>
    private void Step(int done) => player.Until(() => Court.Progress == done, atMost: 20);

    private void UseTool(string name, int done, string goal = "tutorAnimal", int strokes = 0)
    {
        OpenTools();
        player.Finger.Hold($"dockPanel/{name}");
        // The tool is first pulled out to the middle of the view, because the goal can be reached
        // only when the dock no longer covers it.
        player.Finger.MoveTo((0, 0));
        player.Wait(1); // until the dock has closed
        player.Finger.MoveTo(goal, 1);
        for (int i = 0; i < strokes; i++)
        {
            player.Finger.MoveTo((-200, 100), 0.3);
            player.Finger.MoveTo(goal, 0.3);
        }
        // Awaited with the finger still down; after a lift, IsTouching would say nothing about who
        // let go of the tool.
        Step(done);
        player.Frames(2);
        Assert.False(player.Get<Item>(name).IsTouching); // the quest takes it from the finger
        player.Finger.Lift();
    }

    private void OpenTools()
    {
        player.Finger.Tap("openMenuButton");
        player.Wait(1.5);
        player.Finger.Tap("itemDockUiItem");
        player.Wait(1);
    }
}
