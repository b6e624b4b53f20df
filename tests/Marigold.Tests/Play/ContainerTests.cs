/*
 * Puts containers into an empty room and works them with a finger, as a player would: items are
 * dragged in and out, and lids are tapped. The checks read a container's Content, an item's Holder
 * or the children of the area, because an item that was refused or taken out belongs to the area
 * and has no holder. Opening, falling and refilling take time, so a wait usually stands between an
 * action and its check. Small offsets from a container's position decide whether the finger meets
 * the container itself or the things in it.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Chests, boxes, baskets and stands, which carry their contents along.</summary>
public class ContainerTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void A_chest_opens_only_with_its_key_and_returns_it()
    {
        var chest = player.Put<Item_Chest>("OldChest", 1200, -250);
        var wrong = player.Put<Item>("AppleKey", 1450, -250);
        var key = player.Put<Item>("OldChestKey", 1000, -250);
        player.Finger.Tap("OldChest");
        player.Wait(2);
        player.Finger.Tap("OldChest");
        player.Wait(1);
        Assert.True(chest.thought!.Object.IsActive);
        // The thought of the locked chest has to show the very picture of its own key, which is
        // why the references are compared.
        Assert.Same(key.sprite!.picture, chest.thought.wanted.picture);
        player.Finger.Drag("AppleKey", "OldChest");
        player.Wait(1.5);
        Assert.False(chest.IsOpened);
        Assert.Contains("door-locked", player.PlayedSounds);
        Assert.Contains("refuse", player.PlayedSounds);
        Assert.Null(wrong.Holder);

        // The sound and the end of the thought are checked before any wait, as they come when the
        // key is accepted. The lid opens later, within the next 1.5 seconds.
        player.Finger.Drag("OldChestKey", "OldChest");
        Assert.Contains("unlock", player.PlayedSounds);
        Assert.False(chest.thought.Object.IsActive);
        player.Wait(1.5);
        Assert.True(chest.IsOpened);
        // Dropping the key into the open chest must not store it: it stays without a holder, and
        // the contents are the three treasures alone.
        player.Finger.Drag("OldChestKey", chest.Position + new Vector3(0, 30, 0));
        player.Wait(0.7);
        Assert.Null(key.Holder);
        Assert.Equal(["scroll", "coin", "ruby"], Inside(chest));

        // SetOpened shuts the lid but does not lock it, and the key has to open the chest in that
        // state as well.
        chest.SetOpened(false, playAnimate: true);
        player.Finger.Drag("OldChestKey", new Vector3(900, -300, 0));
        player.Finger.Drag("OldChestKey", "OldChest");
        player.Wait(1.5);
        Assert.True(chest.IsOpened); // it was closed, but not locked
    }

    /// <summary>The key is let go over the side of the chest. Over the middle, any item would land in front.</summary>
    [Fact]
    public void A_key_held_until_the_chest_opens_lands_in_front_of_it()
    {
        var chest = player.Put<Item_Chest>("OldChest", 1200, -250);
        var key = player.Put<Item>("OldChestKey", 1000, -250);
        player.Finger.Hold("OldChestKey");
        player.Finger.MoveTo(chest.Position + new Vector3(60, 50, 0));
        // The key stays in the finger until the lid is open, so the release happens over an open
        // chest, which could otherwise swallow the key.
        player.Until(() => chest.IsOpened);
        player.Finger.Lift();
        player.Wait(1);
        // A lower Y is nearer to the viewer, so the key lies in front of the chest.
        Assert.True(key.GetBasePosition().Y < chest.GetBasePosition().Y);
    }

    [Fact]
    public void A_chest_put_on_a_table_while_its_key_turns_stays_closed()
    {
        player.Furnish("Table", 1500, -250);
        var chest = player.Put<Item_Chest>("OldChest", 1100, -250);
        player.Put<Item>("OldChestKey", 900, -250);
        player.Finger.Drag("OldChestKey", "OldChest", 0.2);
        // The chest is carried off before the turning key has opened it. The key still counts, so
        // the chest ends up kept by the table, unlocked and closed.
        player.Finger.Drag(chest.Position + new Vector3(-30, -20, 0), new Vector3(1500, -90, 0), 0.2);
        player.Wait(1);
        Assert.Equal((ItemState.Keep, false, false), (chest.CurrentState, chest.IsLocked, chest.IsOpened));
    }

    /// <summary>The key moves up and down across the edge of the floor.</summary>
    [Fact]
    public void A_wrong_key_is_refused_only_once_while_it_is_held_at_the_lock()
    {
        var chest = player.Put<Item_Chest>("OldChest", 1200, -250);
        player.Put<Item>("AppleKey", 1450, -250);
        player.Finger.Hold("AppleKey");
        for (int wave = 0; wave < 4; wave++)
        {
            // The height goes 0, 50, 0, 50 above the lock, so the key leaves its first place and
            // comes back without being let go.
            player.Finger.MoveTo(chest.keyDetector.Object.Position + new Vector3(0, wave % 2 * 50, 0), 0.3);
        }
        Assert.Single(player.PlayedSounds, "refuse");
    }

    [Fact]
    public void A_chest_closes_when_carried_and_keeps_its_contents()
    {
        var chest = player.Put<Item_Chest>("Chest_01", 1200, -250);
        player.Put<Item>("Apple", 1450, -250);
        player.Finger.Drag("Apple", "Chest_01");
        player.Wait(0.7);
        Assert.Equal("Apple", World.CurrentArea!.DraggableObjectParent.Find("Apple")?.Name); // the chest is closed
        player.Finger.Drag("Apple", new Vector3(1000, -250, 0));
        player.Finger.Tap("Chest_01");
        player.Wait(1);
        player.Finger.Drag("Apple", chest.Position + new Vector3(0, 30, 0));
        player.Wait(0.7);
        // The toys that were in the chest from the start come first and the apple last, since
        // Content keeps the order of arrival.
        Assert.Equal(["bear", "yoyo", "ball", "Apple"], Inside(chest));

        player.Finger.Drag(chest.Position + new Vector3(0, -30, 0), new Vector3(1400, -250, 0));
        player.Wait(1);
        Assert.False(chest.IsOpened);
        // Closing the lid hides the contents by making them inactive. They are still in the chest,
        // and the next tap brings them back within reach.
        Assert.False(player.Object("Apple").IsActive);
        player.Finger.Tap(chest.Position + new Vector3(0, -30, 0));
        player.Finger.Drag("Apple", new Vector3(1100, -250, 0));
        player.Wait(0.7);
        Assert.Equal(["bear", "yoyo", "ball"], Inside(chest));
    }

    [Fact]
    public void A_chest_ignores_an_item_that_is_dropped_far_away()
    {
        player.Put<Item_Chest>("OldChest", 1200, -210);
        var adult = player.Put<Human>("Adult", 1070, -300);
        var apple = player.Put<Item>("Apple", 700, -250);
        // The apple starts in a hand close to the chest and is tapped there, so the chest has had
        // it nearby before. The later drop at x = 950 is 250 away from the chest and must not be
        // drawn to it.
        adult.RightHand!.Take(apple, playAnimate: false);
        player.Wait(0.2);
        player.Finger.Tap("Apple"); // in the hand, in front of the chest
        player.Wait(0.7);
        player.Finger.Drag("Adult", new Vector3(700, -150, 0));
        player.Wait(1);
        player.Finger.Drag("Apple", new Vector3(950, -100, 0));
        player.Wait(1);
        // The apple has to come down on the floor below the place where it was dropped, give or
        // take 5.
        Assert.Equal(Floor.FindTopHeight(player.Stage, 950)!.Value, apple.GetBasePosition().Y, 5f);
    }

    [Theory]
    [InlineData("Bowl_01", "Strawberry")]
    [InlineData("Pot_01", "Cheese")]
    public void Two_equal_items_in_a_container_are_both_visible(string container, string thing)
    {
        var holder = player.Put<Item>(container, 900, -290);
        Item[] both = [player.Put<Item>(thing, 500, -290), player.Put<Item>(thing, 700, -290)];
        foreach (var item in both)
        {
            player.Finger.Drag(item.Position, holder.Position + new Vector3(0, 20, 0));
            player.Wait(1);
            Assert.NotNull(item.Holder);
        }
        // The centres must be more than a quarter of the item's width apart. For an item 80 wide,
        // a distance of 15 fails and 25 passes.
        Assert.True(MathF.Abs(both[0].Position.X - both[1].Position.X) > both[0].GetSize().X / 4, "one hides the other");
    }

    [Theory]
    [InlineData("LargeWickerBasket_01", "AdultShoe/Shoes_001")]
    [InlineData("Basin", "ChildSock/Sock_001")]
    [InlineData("Toilet", "ChildSock/Sock_001")]
    public void Flat_items_inside_can_be_seen(string container, string name)
    {
        var spot = player.Furnish(container, 960, -250).GetInChildren<KeepSpot>()!;
        var thing = player.Put<Item>(name, 700, -250);
        player.Finger.Drag(thing.Position, spot.detector.Object.Position);
        player.Wait(0.7);
        Assert.Equal([thing], spot.ChildObjects);
        // Takes 20 points in an upright line, from 10 below the item's position to 9 above it, and
        // turns them into places in the picture.
        Vector2[] places = [.. Enumerable.Range(-10, 20).Select(y => player.Stage.Camera!.ToView(thing.Position.AsVector2() + new Vector2(10, y)))];
        var before = SoftwareRenderer.ColorsAt(player.Picture, places);
        // The colours are compared with and without the item. If the container covered it at all
        // these points, hiding it would change nothing and the check would fail.
        thing.Object.SetActive(false);
        player.Frames(1);
        Assert.NotEqual(before, SoftwareRenderer.ColorsAt(player.Picture, places));
    }

    [Fact]
    public void A_basket_refills_wherever_it_is()
    {
        var basket = player.Put<Item_Spawner>("WickerBasket_01", 1200, -250);
        player.Wait(0.2);
        for (int time = 0; time < 2; time++)
        {
            // Single throws if the basket is empty or holds two apples, so the second round also
            // proves that the basket was refilled once after the first apple was taken.
            var apple = basket.Content.Single();
            player.Finger.Drag(apple.Position, new Vector3(1400 + 60 * time, -250, 0));
            player.Wait(1.7);
            Assert.Null(apple.Holder);
            // Moving the basket between the rounds makes the second apple come from a new place.
            player.Finger.Drag(basket.Position + new Vector3(0, -30, 0), new Vector3(1100, -250, 0));
        }
        Assert.Single(basket.Content);
    }

    [Fact]
    public void A_present_opens_once_and_then_is_an_ordinary_box()
    {
        var box = player.Put<Item_Box>("Box_01", 1200, -250);
        player.Put<Item>("Apple", 1000, -250);
        player.Finger.Drag("Apple", "Box_01");
        // A present that is still closed does not take the apple, which is then moved out of the
        // way.
        Assert.Empty(box.Content);
        player.Finger.Drag("Apple", new Vector3(1500, -250, 0));
        // Counts the box and the apple and adds one for the toy, so 2 becomes 3. Neither the three
        // quick taps nor the late one may add more.
        int things = World.CurrentArea!.DraggableObjectParent.Children.Count + 1;
        for (int tap = 0; tap < 3; tap++)
        {
            player.Finger.Tap(box.Position + new Vector3(-20, -30, 0));
            player.Wait(0.2);
        }
        player.Wait(1.5);
        Assert.Equal(things, World.CurrentArea!.DraggableObjectParent.Children.Count);
        player.Finger.Tap(box.Position + new Vector3(-20, -30, 0));
        player.Wait(1.5);
        Assert.Equal(things, World.CurrentArea!.DraggableObjectParent.Children.Count);
        player.Finger.Drag("Apple", box.Position + new Vector3(0, 20, 0));
        player.Wait(0.7);
        // Now that the box is open it accepts the apple. The apple is alone in it, as the toy went
        // into the room.
        Assert.Equal(["Apple"], Inside(box));
    }

    [Fact]
    public void A_present_gives_only_one_toy_in_the_dock()
    {
        var box = player.Put<Item_Box>("Box_01", 1200, -250);
        var screen = GameManager.GetPlayScreen()!;
        screen.SwitchUiMode(UiMode.Menu, playAnimate: false);
        screen.dockPanel!.SwitchTab(DockPanel.DockTab.Item);
        screen.dockPanel.AddAtIndex(box, 3, cacheMode: false, playAnimate: false);
        for (int tap = 0; tap < 2; tap++)
        {
            player.Wait(1.5);
            player.Finger.Tap("Box_01");
        }
        player.Wait(1.5);
        // The box itself sits in the dock and not among the area's children, so the single child
        // is the toy.
        Assert.Single(World.CurrentArea!.DraggableObjectParent.Children);
    }

    [Fact]
    public void Each_hole_of_the_stand_takes_one_tube()
    {
        var stand = player.Put<Item_ScienceTubeStand>("ScienceTubeStand", 1200, -250);
        player.Put<Item>("StarMagicTube", 1400, -250);
        player.Put<Item>("Apple", 1500, -250);
        // The offset of 34 points at the right hole. The apple is tried first, while the hole is
        // free, so only its kind can be the reason for the refusal.
        player.Finger.Drag("Apple", stand.Position + new Vector3(34, 20, 0));
        player.Finger.Drag("StarMagicTube", stand.Position + new Vector3(34, 20, 0));
        player.Wait(0.7);
        // The left and centre holes are filled from the start, and the dropped tube takes the last
        // one.
        Assert.All([stand.leftHangSpot, stand.centerHangSpot, stand.rightHangSpot], hole => Assert.Single(hole.ChildObjects));
        Assert.Equal("StarMagicTube", stand.rightHangSpot.ChildObjects[0].Object.Name);
    }

    /// <summary>
    /// Names come in the order of Content, so the expected lists check the order as well.
    /// </summary>
    private static IEnumerable<string> Inside(DraggableObject container) => container.Content.Select(thing => thing.Object.Name);
}
