using System.Numerics;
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
    public void A_distant_item_is_moved_closer_and_one_in_the_dock_is_shown()
    {
        var player = QuestPlay.Open("PuzzleHall", QuestId.MagicCabinetTutorial);
        var screen = GameManager.GetPlayScreen()!;
        var doll = player.Get<Item>("doll");
        doll.Position = new(100, doll.Position.Y + 60, doll.Position.Z);
        screen.MoveCameraTo(1230);
        player.Wait(2);
        Assert.InRange(doll.Position.X, 590, 1870);
        Assert.Equal(-280, doll.GetBasePosition().Y, 1f); // in front of all characters

        screen.dockPanel!.AddAtIndex(doll, 0, cacheMode: false, playAnimate: false);
        player.Wait(1);
        player.Finger.Tap(player.Object("theatreQuest/pointer").Position);
        player.Wait(1);
        Assert.Equal(UiMode.Menu, screen.UiMode);
    }

    [Fact]
    public void An_item_comes_back_from_a_visitor_who_holds_it_in_the_dock()
    {
        var player = QuestPlay.Open("RoyalHall", QuestId.MagicAltarTutorial);
        player.Wait(0.5);
        var marble = player.Get<Item>("marbles/firework");
        player.Get<Human>("felix").RightHand!.Take(marble, playAnimate: false);
        GameManager.SwitchArea(AreaId.TopDeck, 0.8f, showAds: false);
        player.Wait(3);
        Assert.False(player.Object("altarQuest/pointer").IsActive);
    }
}
