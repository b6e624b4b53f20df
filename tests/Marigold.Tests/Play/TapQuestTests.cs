using Marigold.Driver;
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
}
