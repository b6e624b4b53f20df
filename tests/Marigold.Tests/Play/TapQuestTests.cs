using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The short quests: the hand taps something until the child does.</summary>
public class TapQuestTests
{
    [Theory]
    [InlineData("RoyalHall", QuestId.KitchenDoorTutorial, "kitchenDoorQuest", "kitchenDoor")]
    [InlineData("RoyalHall", QuestId.DuchessBedroomDoorTutorial, "bedroomDoorQuest", "bedroomDoor")]
    [InlineData("DuchessBedroom", QuestId.BathroomDoorTutorial, "bathroomDoorQuest", "bathroomDoor")]
    [InlineData("Kitchen", QuestId.GardenDoorTutorial, "gardenDoorQuest", "door")]
    [InlineData("Kitchen", QuestId.FoodMenuLabelTutorial, "dishesQuest", "dishes")]
    [InlineData("Kitchen", QuestId.DrinkMenuLabelTutorial, "drinksQuest", "drinks")]
    [InlineData("DuchessBedroom", QuestId.MagicWardrobeTutorial, "wardrobeQuest", "wardrobe")]
    public void A_tap_where_the_hand_taps_is_all_it_takes(string area, QuestId quest, string name, string goal)
    {
        var player = QuestPlay.Open(area, quest);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(player.Object(goal).Position.X);
        var pointer = player.Object($"{name}/pointer");
        player.Wait(0.5);
        for (int tap = 0; tap < 4 && !GameData.Quests[(int)quest].IsCompleted; tap++)
        {
            Assert.True(pointer.IsActive);
            player.Finger.Tap(pointer.Position);
            player.Wait(1.2);
        }
        Assert.True(GameData.Quests[(int)quest].IsCompleted);
        Assert.Null(player.Stage.Find(name));
    }

    [Fact]
    public void It_never_taps_the_menu_button_that_lies_over_its_goal()
    {
        var player = QuestPlay.Open("Kitchen", QuestId.FoodMenuLabelTutorial);
        player.Wait(0.5);
        var pointer = player.Object("dishesQuest/pointer");
        GameManager.GetPlayScreen()!.MoveCameraTo(player.Object("dishes").Position.X - 590);
        player.Wait(0.2);
        Assert.False(pointer.IsActive);
        GameManager.GetPlayScreen()!.MoveCameraTo(player.Object("dishes").Position.X - 400);
        player.Wait(0.2);
        Assert.True(pointer.IsActive);
    }

    [Theory]
    [InlineData("Kitchen", QuestId.DrinkMenuLabelTutorial, "drinksQuest", "drinks")]
    [InlineData("RoyalHall", QuestId.BasicTutorial_05, "scrollQuest", null)]
    public void It_waits_until_what_lies_over_its_goal_is_closed(string area, QuestId quest, string name, string? goal)
    {
        var player = QuestPlay.Open(area, quest);
        player.Wait(7);
        var pointer = player.Object($"{name}/pointer");
        var present = GameManager.GetPlayScreen()!.dailyRewardDialog!;
        if (goal is not null)
        {
            GameManager.GetPlayScreen()!.MoveCameraTo(player.Object(goal).Position.X);
        }
        present.Show(playAnimate: false);
        player.Wait(0.2);
        Assert.False(pointer.IsActive);
        present.Hide(playAnimate: false);
        player.Wait(0.2);
        Assert.True(pointer.IsActive);
    }

    [Fact]
    public void Nobody_stays_before_a_door_that_is_to_be_tapped()
    {
        var player = QuestPlay.Open("RoyalHall", QuestId.DuchessBedroomDoorTutorial);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(1750);
        var pointer = player.Object("bedroomDoorQuest/pointer");
        player.Finger.Drag("felix", pointer.Position, 1);
        player.Wait(2);
        player.Finger.Tap(pointer.Position);
        player.Until(() => GameData.Quests[(int)QuestId.DuchessBedroomDoorTutorial].IsCompleted);
    }

    /// <summary>A picture is rubbed out of the board first, and may be looked at.</summary>
    [Fact]
    public void A_finished_drawing_can_be_wiped_away()
    {
        var player = QuestPlay.Open("PuzzleHall", QuestId.MagicDrawingBoardTutorial);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(player.Object("drawingBoard").Position.X);
        var pointer = player.Object("drawingQuest/pointer");
        player.Finger.Hold("brush");
        for (int stroke = 0; stroke < 16; stroke++)
        {
            player.Finger.MoveTo((stroke % 2 * 360 - 180, 0), 0.2);
        }
        player.Finger.MoveTo((400, -260));
        player.Finger.Lift();
        Assert.False(pointer.IsActive);
        player.Until(() => pointer.IsActive, atMost: 8);
        player.Finger.Tap(pointer.Position);
        player.Until(() => GameData.Quests[(int)QuestId.MagicDrawingBoardTutorial].IsCompleted);
    }
}
