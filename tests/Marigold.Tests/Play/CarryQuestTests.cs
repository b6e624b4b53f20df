/*
 * Plays two tutorial quests that end when an item is dropped on a machine's holding spot: the doll
 * on the theatre hook and the firework marble on the altar. Each test opens an area with
 * QuestPlay.Open, lets time pass with Wait and mostly acts through the simulated finger.
 * Completion is read from GameData.Quests, indexed by the number of the quest. The other tests put
 * something in the way, such as another area, the open dock or a character.
 */
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Quests in which the hand shows which item starts a magic machine.</summary>
public class CarryQuestTests
{
    [Theory]
    [InlineData("PuzzleHall", QuestId.MagicCabinetTutorial, 1130, "doll", "theatre/hook/hangSpot")]
    [InlineData("TopDeck", QuestId.MagicAltarTutorial, 2400, "marbles/firework", "altar/keepSpot")]
    public void Using_the_magic_machine_ends_the_quest(string area, QuestId quest, float x, string thing, string spot)
    {
        var player = QuestPlay.Open(area, quest);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(x);
        player.Wait(3);
        // Still open here, after the area has run for 3.5 seconds, so the drag below is what
        // completes the quest.
        Assert.False(GameData.Quests[(int)quest].IsCompleted);
        player.Finger.Drag(thing, player.Get<HoldingSpot>(spot).DropPositionFor(player.Get<Item>(thing)), 1);
        player.Wait(2);
        Assert.True(GameData.Quests[(int)quest].IsCompleted);
    }

    [Fact]
    public void The_hand_hides_while_its_item_is_in_another_area()
    {
        var player = QuestPlay.Open("RoyalHall", QuestId.MagicAltarTutorial);
        player.Wait(0.5);
        var marble = player.Get<Item>("marbles/firework");
        // Without animation the marble is in Felix's hand at once, before the area switches on the
        // next line.
        player.Get<Human>("felix").RightHand!.Take(marble, playAnimate: false);
        GameManager.SwitchArea(AreaId.TopDeck, 0.8f, showAds: false);
        player.Wait(3);
        Assert.False(player.Object("altarQuest/pointer").IsActive);
    }

    [Fact]
    public void An_item_that_the_open_dock_would_cover_moves_aside()
    {
        var player = QuestPlay.Open("PuzzleHall", QuestId.MagicCabinetTutorial);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(1400);
        var (doll, spot) = (player.Get<Item>("doll"), player.Get<HoldingSpot>("theatre/hook/hangSpot"));
        // A pair is measured from the camera, so with the camera at 1400 the doll lands near X
        // 1130.
        player.Finger.Drag("doll", (-270, -320), 1);
        player.Finger.Tap("openMenuButton");
        player.Wait(3);
        // The position is read again after the wait, since the doll may have moved when the dock
        // opened; a position saved earlier could make the finger miss it.
        player.Finger.Drag(doll.Position, spot.DropPositionFor(doll), 1);
        player.Until(() => GameData.Quests[(int)QuestId.MagicCabinetTutorial].IsCompleted);
    }

    /// <summary>People would take the item, animals and spirits would cover the place for it, or the item itself.</summary>
    [Theory]
    [InlineData("PuzzleHall", QuestId.MagicCabinetTutorial, "doll", "theatre/hook/hangSpot", "Amara", 0, -310)]
    [InlineData("PuzzleHall", QuestId.MagicCabinetTutorial, "doll", "theatre/hook/hangSpot", "Cupid", 0, -120)]
    [InlineData("TopDeck", QuestId.MagicAltarTutorial, "marbles/firework", "altar/keepSpot", "Amara", 0, -200)]
    [InlineData("TopDeck", QuestId.MagicAltarTutorial, "marbles/firework", "altar/keepSpot", "WhiteHorse_Junior", 200, -250)]
    public void Characters_make_room_for_the_item(string area, QuestId quest, string thing, string goal, string template, float x, float y)
    {
        var player = QuestPlay.Open(area, quest);
        var (item, spot) = (player.Get<Item>(thing), player.Get<HoldingSpot>(goal));
        // The character's x counts from the spot and its y is a height in the room: the junior
        // horse stands 200 to the right of the altar at -250.
        GameManager.GetPlayScreen()!.MoveCameraTo(spot.Position.X);
        player.Put<Character>(template, spot.Position.X + x, y);
        player.Wait(2);
        player.Finger.Drag(item.Position, spot.DropPositionFor(item), 1);
        player.Until(() => GameData.Quests[(int)quest].IsCompleted);
    }
}
