/*
 * Checks which item a finger reaches and how items follow fingers, on a bare stage that holds only
 * a camera and the items a test adds. Button builds an item that can be touched and dragged and
 * logs its presses, releases and clicks in the shared events list. A test then moves the fingers
 * of the player and compares that list, or the positions of the items. Items overlap on purpose:
 * the one with the smaller depth is in front. Several expected values follow from the default size
 * of 100, so an item at x = 0 reaches from -50 to 50.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;

namespace Marigold.Tests;

public class TouchTests
{
    private readonly Stage stage = new();
    private readonly Player player;
    private readonly List<string> events = [];

    public TouchTests()
    {
        player = new(stage);
        stage.Create("camera").Add<Camera>();
    }

    /// <summary>
    /// The size is the full width and height, centred on x. Tests that need something that can't be
    /// dragged destroy or disable the DragItem afterwards, and small items get a new collider size.
    /// </summary>
    private TouchItem Button(string name, float x, float depth, SceneObject? parent = null)
    {
        var button = stage.Create(name, parent);
        button.Position = new(x, 0, depth);
        button.Add<BoxCollider>().Size = new(100, 100);
        button.Add<DragItem>();
        var item = button.Add<TouchItem>();
        item.Pressed.Add(() => events.Add($"{name} pressed"));
        item.Released.Add(() => events.Add($"{name} released"));
        item.Clicked.Add(() => events.Add($"{name} clicked"));
        return item;
    }

    [Fact]
    public void The_frontmost_item_blocks_the_others_even_when_disabled()
    {
        // Front covers -30 to 70, so the tap at 0 lies on both items. Once front is disabled the
        // same tap logs nothing, as front still covers back. The tap at -45 is 15 beside front but
        // inside back.
        Button("back", 0, 10);
        var front = Button("front", 20, 5);
        player.Finger.Tap((0, 0));
        front.Enabled = false;
        player.Finger.Tap((0, 0));
        player.Finger.Tap((-45, 0));
        Assert.Equal("front pressed, front released, front clicked, back pressed, back released, back clicked", string.Join(", ", events));
    }

    [Fact]
    public void Only_draggable_items_are_touched_through_a_table()
    {
        Button("table", 0, 5).letsThrough = true;
        var wall = Button("wall", 0, 10);
        wall.Object.Get<DragItem>()!.Destroy();
        player.Finger.Tap((0, 0));
        // The ball lies between the table (5) and the wall (10). It can be dragged, so the tap
        // goes through the table to it, while the wall alone left the tap to the table.
        Button("ball", 0, 7);
        player.Finger.Tap((0, 0));
        Assert.Equal(["table clicked", "ball clicked"], events.Where(line => line.EndsWith("clicked")));
    }

    [Fact]
    public void A_drag_beside_a_small_item_moves_it_but_a_tap_hits_what_is_behind()
    {
        Button("wall", 0, 10).Object.Get<DragItem>()!.Destroy();
        Button("marble", 0, 5).Object.Get<BoxCollider>()!.Size = new(40, 40);
        Button("bead", 80, 6).Object.Get<BoxCollider>()!.Size = new(40, 40);
        // The marble ends at -20 and the bead at 100. The taps at -40 and -49 miss the marble and
        // hit the wall; the one at 110 has nothing behind it and so still counts for the bead, 10
        // away.
        player.Finger.Tap((-40, 0));
        player.Finger.Tap((-49, 0));
        player.Finger.Tap((110, 0));
        Assert.Equal(["wall clicked", "wall clicked", "bead clicked"], events.Where(line => line.EndsWith("clicked")));
        player.Finger.Drag((-40, 0), (200, 0));
        player.Finger.Drag((-49, 0), (200, 0));
        // The finger starts 40 left of the marble and keeps that distance: 200 + 40 = 240.
        Assert.Equal(240, player.Object("marble").Position.X);
    }

    [Fact]
    public void A_small_button_reacts_to_taps_beside_it_unless_another_is_there()
    {
        var wall = Button("wall", 0, 10);
        wall.Object.Get<DragItem>()!.Destroy();
        wall.Object.Get<BoxCollider>()!.Size = new(400, 400);
        foreach (var (name, x) in new[] { ("left", 0), ("right", 60) })
        {
            var button = Button(name, x, 5);
            button.Object.Get<DragItem>()!.Destroy();
            button.Object.Get<BoxCollider>()!.Size = new(50, 50);
        }
        // Left ends at -25 and 25, right begins at 35. The tap at -40 is 15 beside left and counts
        // for it, even with the wall behind. At 37 left is just 12 away, but the tap is inside
        // right. At -60 the distance of 35 is too large, so the wall gets it.
        player.Finger.Tap((-40, 0));
        player.Finger.Tap((37, 0));
        player.Finger.Tap((-60, 0));
        Assert.Equal(["left clicked", "right clicked", "wall clicked"], events.Where(line => line.EndsWith("clicked")));
    }

    [Fact]
    public void A_sorting_group_has_one_depth_for_touch()
    {
        var far = stage.Create("far");
        far.Position = new(0, 0, 50);
        far.Add<SortingGroup>();
        // By its own depth of -100 the hat would be in front of near (20), but the group counts
        // with its depth of 50. The Focus layer then brings the whole group to the front.
        Button("hat", 0, -100, far);
        Button("near", 0, 20);
        player.Finger.Tap((0, 0));
        far.Get<SortingGroup>()!.layer = SortingLayer.Focus;
        player.Finger.Tap((0, 0));
        Assert.Equal(["near clicked", "hat clicked"], events.Where(line => line.EndsWith("clicked")));
    }

    [Fact]
    public void A_drag_keeps_its_offset_when_the_parent_or_camera_moves()
    {
        var thing = Button("thing", 0, 0).Object;
        var cart = stage.Create("cart");
        player.Finger.Hold((30, 20));
        thing.SetParent(cart);
        cart.Position = new(500, 0, 0);
        player.Object("camera").Position = new(200, 0, 0);
        player.Frames(1);
        // The finger stays at (30, 20) on the screen, which is (230, 20) in the room after the
        // camera has moved. Less the offset of (30, 20) that leaves 200, wherever the cart is.
        Assert.Equal(new Vector3(200, 0, 0), thing.Position);
        player.Finger.MoveTo((130, 20));
        Assert.Equal(new Vector3(300, 0, 0), thing.Position);
        player.Finger.Lift();
        // After the finger has lifted, the thing moves along with its new parent again: 300 + 50.
        cart.Position += new Vector3(50, 0, 0);
        player.Frames(1);
        Assert.Equal(new Vector3(350, 0, 0), thing.Position);
    }

    [Fact]
    public void All_taps_in_one_frame_count_but_a_cancelled_one_does_not()
    {
        Button("bell", 0, 0);
        foreach (var phase in new[] { PointerPhase.Down, PointerPhase.Up, PointerPhase.Down, PointerPhase.Up, PointerPhase.Down, PointerPhase.Cancel })
        {
            // All six events wait in the queue before the first frame runs. Each of the three
            // presses ends in a release, but the cancelled one brings no click.
            stage.Fingers.Queue.Add(new(phase, 1, Vector2.Zero));
        }
        player.Frames(3);
        Assert.Equal(2, events.Count(line => line == "bell clicked"));
        Assert.Equal(3, events.Count(line => line == "bell released"));
    }

    /// <summary>The button ends at 50.</summary>
    [Theory]
    [InlineData(58, true)]
    [InlineData(80, false)]
    public void Lifting_the_finger_elsewhere_is_only_a_click_after_a_slip(float x, bool isClick)
    {
        var bell = Button("bell", 0, 0);
        // A button that can be dragged would follow the finger, which then could not leave it.
        // Lifting at 58 is 8 past the edge and still a click, at 80 it is 30 past.
        bell.Object.Get<DragItem>()!.Enabled = false;
        player.Finger.Drag((40, 0), (x, 0));
        Assert.Equal(isClick, events.Contains("bell clicked"));
    }

    [Fact]
    public void An_item_is_held_until_the_last_finger_lifts()
    {
        var doll = Button("doll", 0, 0).Object;
        player.Finger.Press((-20, 0));
        player.SecondFinger.Press((20, 0));
        player.Finger.MoveTo((80, 0), 0.2);
        Assert.Equal(100, doll.Position.X, 1f);
        player.SecondFinger.MoveTo((120, 0), 0.2);
        // The second finger is 20 right of the doll's middle again, so it carries the doll on
        // without a jump: 320 - 20 = 300. Lifting the first finger logs nothing.
        player.Finger.Lift();
        player.SecondFinger.MoveTo((320, 0), 0.2);
        Assert.Equal(300, doll.Position.X, 1f);
        Assert.Equal(["doll pressed"], events);
        player.SecondFinger.Lift();
        Assert.Equal(["doll pressed", "doll released", "doll clicked"], events);
    }

    [Fact]
    public void The_first_of_two_fingers_to_move_carries_the_item()
    {
        var doll = Button("doll", 0, 0).Object;
        player.Finger.Press((-20, 0));
        player.SecondFinger.Press((20, 0));
        player.Wait(1);
        player.SecondFinger.MoveTo((220, 0), 0.5);
        Assert.Equal(200, doll.Position.X, 15f);
        // The finger that moved first has the doll, so the other one can't pull it back, even
        // though it pressed earlier.
        player.Finger.MoveTo((-220, 0), 0.5);
        Assert.Equal(200, doll.Position.X, 15f);
        Assert.Equal(["doll pressed"], events);
    }

    [Fact]
    public void A_resting_finger_does_not_block_other_fingers()
    {
        var doll = Button("doll", 0, 0).Object;
        Button("bell", 300, 0).Object.Get<DragItem>()!.Destroy();
        player.Finger.Press("doll");
        player.SecondFinger.Press("bell");
        player.FingerNumber(3).Tap("bell");
        Assert.DoesNotContain("bell clicked", events); // the second finger has only just pressed
        // After a second without moving, the second finger no longer keeps the bell to itself,
        // although it is still down. In the same way the third finger can then drag the doll from
        // under the first.
        player.Wait(1);
        player.FingerNumber(3).Tap("bell");
        Assert.Contains("bell clicked", events);
        player.FingerNumber(3).Drag("doll", (0, 200));
        Assert.Equal(200, doll.Position.Y, 1f);
    }
}
