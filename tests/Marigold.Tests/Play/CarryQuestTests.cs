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
        player.Get<Human>("felix").RightHand!.Take(marble, playAnimate: false);
        GameManager.SwitchArea(AreaId.TopDeck, 0.8f, showAds: false);
        player.Wait(3);
        Assert.False(player.Object("altarQuest/pointer").IsActive);
    }

    [Fact]
    public void A_person_in_front_of_the_theatre_does_not_take_the_doll()
    {
        var player = QuestPlay.Open("PuzzleHall", QuestId.MagicCabinetTutorial);
        var hook = player.Object("theatre/hook/hangSpot").Position;
        GameManager.GetPlayScreen()!.MoveCameraTo(hook.X);
        player.Put<Human>("Amara", hook.X, -310);
        player.Wait(2);
        player.Finger.Drag("doll", hook, 1);
        player.Until(() => GameData.Quests[(int)QuestId.MagicCabinetTutorial].IsCompleted);
    }
}
