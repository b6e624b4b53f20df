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

    [Fact]
    public void What_it_wants_is_fetched_from_the_other_end_of_the_room_and_shown_in_the_dock()
    {
        var player = QuestPlay.Open("PuzzleHall", QuestId.MagicCabinetTutorial);
        var screen = GameManager.GetPlayScreen()!;
        var doll = player.Get<Item>("doll");
        doll.Position = doll.Position with { X = 100 };
        screen.MoveCameraTo(1230);
        player.Wait(2);
        Assert.InRange(doll.Position.X, 590, 1870);

        screen.dockPanel!.AddAtIndex(doll, 0, cacheMode: false, playAnimate: false);
        player.Wait(1);
        player.Finger.Tap(player.Object("theatreQuest/pointer").Position);
        player.Wait(1);
        Assert.Equal(UiMode.Menu, screen.UiMode);
    }
}
