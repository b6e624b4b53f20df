/*
 * Plays short tutorial quests from start to finish: QuestPlay.Open starts an area with one quest,
 * the camera moves to the goal, and the finger taps where the quest's pointer is. Success is read
 * from GameData.Quests, which is indexed by the number of the QuestId. Further tests put a
 * character or a pumpkin in the way, or draw and wipe a picture before the hand appears.
 */
using System.Numerics;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Short quests, in which the hand shows where to tap.</summary>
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
    public void Tapping_where_the_hand_points_completes_the_quest(string area, QuestId quest, string name, string goal)
    {
        var player = QuestPlay.Open(area, quest);
        player.Wait(0.5);
        // The goal may lie outside the view at the start, so the camera goes there before the
        // pointer is tapped.
        GameManager.GetPlayScreen()!.MoveCameraTo(player.Object(goal).Position.X);
        var pointer = player.Object($"{name}/pointer");
        player.Wait(0.5);
        // Quests may need more than one tap. The loop ends as soon as the quest is complete, and
        // four taps without success fail the check below.
        for (int tap = 0; tap < 4 && !GameData.Quests[(int)quest].IsCompleted; tap++)
        {
            Assert.True(pointer.IsActive);
            // Read anew for every tap, as the hand may have moved on to the next place.
            player.Finger.Tap(pointer.Position);
            player.Wait(1.2);
        }
        Assert.True(GameData.Quests[(int)quest].IsCompleted);
        // A completed quest must also take its own object, with the hand, off the stage.
        Assert.Null(player.Stage.Find(name));
    }

    [Theory]
    [InlineData(QuestId.DrinkMenuLabelTutorial, "drinksQuest", "Cupid", 200)]
    [InlineData(QuestId.GardenDoorTutorial, "gardenDoorQuest", "Felix", -70)]
    public void A_character_in_front_of_the_goal_makes_room_for_the_hand(QuestId quest, string name, string template, float y)
    {
        var player = QuestPlay.Open("Kitchen", quest);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(2200);
        // Remembered before the character arrives. The later tap goes to this old place, where the
        // character has been dropped, and must still reach the goal.
        var hand = player.Object($"{name}/pointer").Position;
        var character = player.Put<Character>(template, 2000, -220);
        player.Finger.Drag("chefHat", character.GetTopPosition()); // it makes an adult as high as a door
        player.Wait(1);
        player.Finger.Drag(character.Position, new Vector3(hand.X, y, 0));
        player.Wait(1);
        player.Finger.Tap(hand);
        player.Until(() => GameData.Quests[(int)quest].IsCompleted);
    }

    [Fact]
    public void The_scroll_hint_works_even_with_a_pumpkin_in_the_way()
    {
        var player = QuestPlay.Open("RoyalHall", QuestId.BasicTutorial_05);
        player.Until(() => player.Object("scrollQuest/pointer").IsActive, atMost: 10);
        float before = player.Stage.Camera!.Position.X;
        // The pumpkin stands at the camera's X and at the height of the stroke, so the finger
        // passes over it. The stroke must scroll the room and not carry the pumpkin off.
        player.Put<Item>("Pumpkin", before, -250);
        player.Finger.Drag((90, -250), (-90, -250));
        // A stroke of 180 to the left moves the view to the right; anything below 100 would mean
        // that the pumpkin held it back.
        Assert.InRange(player.Stage.Camera.Position.X - before, 100, 1000);
    }

    /// <summary>The hand shows how to wipe the board only some time after the picture is complete.</summary>
    [Fact]
    public void Wiping_a_picture_completes_the_quest()
    {
        var player = QuestPlay.Open("PuzzleHall", QuestId.MagicDrawingBoardTutorial);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(player.Object("drawingBoard").Position.X);
        var pointer = player.Object("drawingQuest/pointer");
        player.Finger.Hold("brush");
        for (int stroke = 0; stroke < 16; stroke++)
        {
            // Even strokes end at -180 and odd ones at 180, so sixteen of them sweep the brush
            // back and forth across the board.
            player.Finger.MoveTo((stroke % 2 * 360 - 180, 0), 0.2);
        }
        // The brush is taken off the board before it is let go, so that it doesn't lie on the
        // picture.
        player.Finger.MoveTo((400, -260));
        player.Finger.Lift();
        Assert.False(pointer.IsActive);
        player.Until(() => pointer.IsActive, atMost: 8);
        player.Finger.Tap(pointer.Position);
        player.Until(() => GameData.Quests[(int)QuestId.MagicDrawingBoardTutorial].IsCompleted);
    }
}
