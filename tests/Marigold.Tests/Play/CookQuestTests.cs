/*
 * Plays the cooking quest in the kitchen, from the start or from a given progress, by dragging
 * ingredients and tapping the stoves. At progress 2 the pancake is done and the fried egg is next,
 * so tests of the second half open there. Each test scrolls to the stoves and waits before it
 * touches anything there, as the quest needs time to get ready. Things are found by their path in
 * the room, so table/Egg and rightTop/Egg are two different eggs.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The quest in which the hand shows how to cook a pancake and a fried egg.</summary>
public class CookQuestTests
{
    /// <summary>
    /// Looks the quest up at each use, so the tests see the quest list that GameData holds at that
    /// moment.
    /// </summary>
    private static GameData.QuestData Quest => GameData.Quests[(int)QuestId.CookTutorial];

    [Fact]
    public void The_quest_ends_after_a_pancake_and_a_fried_egg()
    {
        var player = QuestPlay.Open("Kitchen", QuestId.CookTutorial);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.ScrollToSection(0.95f);
        player.Wait(5);
        var (mouth, fireplace) = (player.Get<KeepSpot>("magicStove/keepSpot"), player.Get<KeepSpot>("stove/keepSpot"));
        Bring("banana", mouth); // not wanted by the quest
        Assert.Empty(mouth.ChildObjects);
        Bring("rightTop/Egg", mouth);
        Assert.False(player.Object("cookQuest/pointer").IsActive); // a pause before the next ingredient
        Bring("rightTop/CowMilk", mouth);
        player.Finger.Tap("magicStove/face");
        player.Until(() => Quest.Progress == 2);
        // The long wait shows that the pancake stays in the mouth and that nothing cooks it again
        // or adds to it.
        player.Wait(20);
        Assert.Equal("Pancake", Assert.Single(mouth.ChildObjects).Object.Name);

        Bring("table/pan", fireplace);
        player.Finger.Tap("stove/fire"); // off, and then on again
        player.Wait(1);
        player.Finger.Tap("stove/fire");
        Bring("table/Egg", player.Get<KeepSpot>("stove/pan"));
        player.Until(() => Quest.IsCompleted, atMost: 20);
        player.Wait(1);
        Assert.Equal("FriedEgg", Assert.Single(player.Get<KeepSpot>("stove/pan").ChildObjects).Object.Name);
        // Openings and the magic stove must be usable again once the quest has ended.
        Assert.DoesNotContain(World.CurrentArea!.Object.FindAll<Opening>(), opening => opening.IsLocked);
        Assert.False(player.Get<MagicStove>("magicStove").IsLocked);
        Assert.True(GameManager.GetPlayScreen()!.discoveriesDialog!.IsDisplaying);

        // Lets go where the spot itself says that this item should be dropped, then waits a second
        // so that the item has settled or been refused.
        void Bring(string thing, HoldingSpot spot)
        {
            player.Finger.Drag(thing, spot.DropPositionFor(player.Get<Item>(thing)), 1);
            player.Wait(1);
        }
    }

    [Fact]
    public void An_ingredient_that_was_used_up_returns_to_the_shelf()
    {
        var player = QuestPlay.Open("Kitchen", QuestId.CookTutorial);
        player.Wait(0.5);
        var egg = player.Get<Item>("rightTop/Egg");
        // Removes the egg as if it had been eaten. After 5.5 seconds it has to be attached to its
        // shelf again.
        egg.Remove();
        player.Wait(5.5);
        Assert.Equal(DraggableMode.Child, egg.DraggableMode);
        egg.Remove(); // half a second before the shelf would bring it back, too
        player.Wait(0.9);
        // A return still pending from the first removal must not bring the egg back early. Only
        // the second removal counts, and its own wait has to run in full.
        Assert.False(egg.Object.IsActive);
        player.Wait(8);
        Assert.Equal(DraggableMode.Child, egg.DraggableMode);
    }

    [Fact]
    public void A_pan_with_an_egg_in_it_can_still_be_picked_up()
    {
        var player = QuestPlay.Open("Kitchen", QuestId.CookTutorial, progress: 2);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.ScrollToSection(0.95f);
        player.Wait(8);
        var pan = player.Get<KeepSpot>("table/pan");
        player.Finger.Drag("table/Egg", pan.DropPositionFor(player.Get<Item>("table/Egg")), 1);
        player.Wait(1);
        // Holds the pan by the position of the item that owns the keep spot, with the egg already
        // lying in it.
        player.Finger.Hold(pan.Object.GetInParents<Item_Pan>()!.Position);
        Assert.True(pan.Object.GetInParents<Item_Pan>()!.IsTouching);
        Assert.Equal("idle", player.Get<Quest_CookTutorial>("cookQuest").pointer.CurrentState); // it waits until the pan is let go
    }

    /// <summary>
    /// Covers one item from each half of the quest: an ingredient for the magic stove and the pan
    /// for the fireplace.
    /// </summary>
    [Theory]
    [InlineData(0, "rightTop/Egg", "magicStove/keepSpot")]
    [InlineData(2, "table/pan", "stove/keepSpot")]
    public void A_person_in_front_of_a_stove_does_not_take_what_belongs_there(int progress, string thing, string goal)
    {
        var player = QuestPlay.Open("Kitchen", QuestId.CookTutorial, progress);
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.ScrollToSection(0.95f);
        player.Wait(8);
        var (item, spot) = (player.Get<Item>(thing), player.Get<KeepSpot>(goal));
        // The person stands only 20 beside the spot, so both could take the item. The spot has to
        // win.
        player.Put<Human>("Amara", spot.Position.X + 20, -240);
        player.Wait(1);
        player.Finger.Drag(item.Position, spot.DropPositionFor(item), 1);
        player.Wait(1);
        Assert.Equal(spot, item.Holder);
    }

    [Fact]
    public void A_watermelon_in_front_of_the_stove_does_not_cover_its_fire()
    {
        var player = QuestPlay.Open("Kitchen", QuestId.CookTutorial, progress: 2);
        var stove = player.Get<PropLight>("stove");
        player.Wait(0.5);
        GameManager.GetPlayScreen()!.ScrollToSection(0.95f);
        player.Wait(8);
        player.Put<Item>("Watermelon", stove.Position.X, -200);
        player.Wait(1);
        // The fire is lit at this point of the quest, so finding it off proves that the tap
        // reached it and not the watermelon.
        player.Finger.Tap(stove.realLight!.Position);
        Assert.False(stove.IsOn);
    }

    /// <summary>
    /// In the first case the pan just lies in the dock. In the second it is carried to another room
    /// and left there before the player returns to the kitchen.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pan_left_in_the_dock_or_another_room_returns_for_the_quest(bool isTakenAway)
    {
        var player = QuestPlay.Open("Kitchen", QuestId.CookTutorial, progress: 2);
        player.Frames(3);
        var (pan, dock) = (player.Get<Item>("table/pan"), GameManager.GetPlayScreen()!.dockPanel!);
        // The pan is released from the table before it goes into the dock, so that it does not
        // belong to two places.
        pan.ReleaseParent();
        dock.AddAtIndex(pan, 0, cacheMode: false, playAnimate: false);
        if (isTakenAway)
        {
            GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
            player.Wait(3);
            dock.Remove(pan, playAnimate: false);
            GameManager.SwitchArea(AreaId.Kitchen, 0.2f, showAds: false);
            player.Wait(3);
        }
        GameManager.GetPlayScreen()!.ScrollToSection(0.95f);
        player.Wait(8);
        // The pan must be part of the current room again and within 640 of the camera to either
        // side, so that the player can see it.
        Assert.True(pan.Object.IsBelow(World.CurrentArea!.Object));
        Assert.InRange(pan.Position.X - player.Stage.Camera!.Position.X, -640, 640);
    }
}
