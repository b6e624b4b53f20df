/*
 * Plays the throne room quest in which a person and then an animal are taken out of the dock, and
 * checks what happens when the player strays from that order. OpenDock starts the quest and opens
 * the menu. Progress 1 means that the person is out, and the animal then completes the quest. The
 * tests leave the area halfway, use a seat or empty the dock beforehand, and look at the
 * DraggableMode of the characters or at the pointing hand.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The quest in which the hand shows how to take characters out of the dock.</summary>
public class DockQuestTests
{
    private static GameData.QuestData Quest => GameData.Quests[(int)QuestId.BasicTutorial_04];

    [Fact]
    public void Taking_out_two_friends_ends_the_quest()
    {
        var player = OpenDock();
        player.Finger.Tap("animalDockUiItem");
        player.Wait(1);
        player.Finger.Drag("dockPanel/OrangeTabbyCat", (250, 60), 1); // locked until the person is out
        Assert.True(GameManager.GetPlayScreen()!.dockPanel!.IsInParent(player.Object("OrangeTabbyCat")));
        player.Finger.Tap("humanDockUiItem");
        player.Wait(1);
        player.Finger.Drag("dockPanel/Marigold", (-250, 60), 1);
        player.Until(() => Quest.Progress == 1);
        player.Wait(3);
        // Leaves and returns between the two friends. The progress must survive, and the person
        // must still be Fixed until the quest ends.
        GameManager.SwitchArea(AreaId.FrontPalace, 0.5f, showAds: false);
        player.Wait(2);
        GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
        player.Wait(4);
        Assert.Equal(DraggableMode.Fixed, player.Get<Human>("Marigold").DraggableMode);
        player.Finger.Tap("openMenuButton");
        player.Wait(0.6);
        // Follows the hand: what it points at must be what leads to the animals, as the next drag
        // needs them in view.
        player.Finger.Tap(player.Object("dockQuest/pointer").Position);
        player.Wait(2);
        player.Finger.Drag("dockPanel/OrangeTabbyCat", (250, 60), 1);
        player.Until(() => Quest.IsCompleted, atMost: 10);
        player.Wait(1);
        Assert.Equal((DraggableMode.Normal, DraggableMode.Normal), (player.Get<Human>("Marigold").DraggableMode, player.Get<Animal>("OrangeTabbyCat").DraggableMode));
    }

    [Fact]
    public void The_animal_can_be_taken_out_in_another_area()
    {
        var player = OpenDock();
        player.Finger.Tap("animalDockUiItem");
        player.Wait(1);
        // The animal tab was chosen before leaving, so the dock opens with it again. Here the
        // animal comes out although the person is still in the dock.
        GameManager.SwitchArea(AreaId.FrontPalace, 0.5f, showAds: false);
        player.Wait(2);
        player.Finger.Tap("openMenuButton");
        player.Wait(2);
        player.Finger.Drag("dockPanel/OrangeTabbyCat", (250, 60), 1);
        Assert.True(World.CurrentArea!.IsInParent(player.Object("OrangeTabbyCat")));
    }

    [Fact]
    public void A_character_can_be_picked_up_again_at_once()
    {
        var player = OpenDock();
        player.Finger.Drag("dockPanel/Marigold", (-250, 60), 1);
        // Only 0.3 seconds after the drop, to show that she isn't held back for longer.
        player.Wait(0.3);
        player.Finger.Drag("Marigold", (-450, 60), 1);
        // The drag's goal is given in the view, so the camera's position is subtracted; 10 units
        // of tolerance remain around -450.
        Assert.InRange(player.Object("Marigold").Position.X - player.Stage.Camera!.Position.X, -460, -440);
    }

    [Fact]
    public void A_character_on_the_throne_stays_seated_after_the_quest()
    {
        var player = OpenDock();
        player.Finger.Drag("dockPanel/Marigold", "throne/seat", 1);
        player.Until(() => Quest.Progress == 1);
        player.Wait(3);
        var queen = player.Get<Human>("Marigold");
        var seat = queen.Position;
        // Being seated counts as taken out, as progress 1 was reached above.
        Assert.IsType<SitSpot>(queen.Holder);
        player.Finger.Tap("animalDockUiItem");
        player.Wait(2);
        player.Finger.Drag("dockPanel/OrangeTabbyCat", (250, 60), 1);
        player.Until(() => Quest.IsCompleted, atMost: 10);
        player.Wait(2);
        // The end of the quest makes loose characters Normal, but a seated one must keep the mode
        // Child and her exact place.
        Assert.Equal((seat, DraggableMode.Child), (queen.Position, queen.DraggableMode));
    }

    [Fact]
    public void The_quest_waits_until_there_are_characters_in_the_dock()
    {
        // With the quest before it unfinished, this one can't begin while the test is still
        // emptying the dock.
        var player = QuestPlay.Open("RoyalHall", QuestId.BasicTutorial_04, before: () => GameData.Quests[(int)QuestId.BasicTutorial_03].IsCompleted = false);
        player.Wait(1);
        var dock = GameManager.GetPlayScreen()!.dockPanel!;
        var boxes = dock.ChildHumanBoxes.Concat<DockPanel_Box>(dock.ChildAnimalBoxes).Where(static box => box.BoxMode == BoxMode.Normal);
        // Copied to an array before the loop, because the query reads the boxes lazily and the
        // loop removes characters from them. Locked characters, whose boxes aren't Normal, stay
        // behind.
        var friends = boxes.Select(static box => box.Collected!).ToArray();
        foreach (var friend in friends)
        {
            dock.Remove(friend, playAnimate: false);
            friend.ReturnToArea();
        }
        player.Wait(1);
        GameData.Quests[(int)QuestId.BasicTutorial_03].IsCompleted = true;
        // The quest may start from here on, but with no character to point at the hand must stay
        // hidden.
        GameManager.TriggerEvent(GameEvent.UpdateQuest);
        player.Wait(3);
        Assert.False(player.Object("dockQuest/pointer").IsActive);
        Array.ForEach(friends, friend => dock.AddAtIndex(friend, 0, cacheMode: false, playAnimate: false));
        // After the friends are back in the dock, the area is left and entered again, and then the
        // hand must appear.
        GameManager.SwitchArea(AreaId.FrontPalace, 0.5f, showAds: false);
        player.Wait(2);
        GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
        player.Until(() => player.Object("dockQuest/pointer").IsActive);
    }

    private static Player OpenDock()
    {
        var player = QuestPlay.Open("RoyalHall", QuestId.BasicTutorial_04);
        player.Wait(3);
        player.Finger.Tap("openMenuButton");
        player.Wait(2);
        return player;
    }
}
