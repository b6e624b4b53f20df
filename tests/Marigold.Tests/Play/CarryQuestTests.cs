using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The hand shows which thing wakes a magic machine.</summary>
public class CarryQuestTests
{
    [Theory]
    [InlineData("PuzzleHall", QuestId.MagicCabinetTutorial, 1130, "doll", "theatre/hook/hangSpot")]
    [InlineData("TopDeck", QuestId.MagicAltarTutorial, 2400, "marbles/firework", "altar/keepSpot")]
    public void Whoever_carries_it_there_has_understood(string area, QuestId quest, float x, string thing, string spot)
    {
        var player = QuestPlay.Open(area, quest);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.MoveCameraTo(x);
        player.Wait(3);
        Assert.False(GameData.Quests[(int)quest].IsCompleted);
        player.Finger.Drag(thing, player.Get<HoldingSpot>(spot).PlaceToLetGo(player.Get<Item>(thing)), 1);
        player.Wait(2);
        Assert.True(GameData.Quests[(int)quest].IsCompleted);
    }
}
