using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;

namespace Marigold.Tests;

public class TouchTests
{
    private readonly Stage stage = new();
    private readonly Player player;
    private readonly List<string> told = [];

    public TouchTests()
    {
        player = new(stage);
        stage.Create("camera").Add<Camera>();
    }

    private TouchItem Button(string name, float x, float depth, SceneObject? parent = null)
    {
        var button = stage.Create(name, parent);
        button.Position = new(x, 0, depth);
        button.Add<BoxCollider>().Size = new(100, 100);
        button.Add<DragItem>();
        var item = button.Add<TouchItem>();
        item.Pressed.Add(() => told.Add($"{name} pressed"));
        item.Released.Add(() => told.Add($"{name} released"));
        item.Clicked.Add(() => told.Add($"{name} clicked"));
        return item;
    }

    [Fact]
    public void The_front_most_gets_the_press_and_covers_the_rest_even_when_off()
    {
        Button("back", 0, 10);
        var front = Button("front", 20, 5);
        player.Finger.Tap((0, 0));
        front.Enabled = false;
        player.Finger.Tap((0, 0));
        player.Finger.Tap((-45, 0));
        Assert.Equal("front pressed, front released, front clicked, back pressed, back released, back clicked", string.Join(", ", told));
    }

    [Fact]
    public void What_can_be_dragged_is_felt_through_a_table_and_nothing_else_is()
    {
        Button("table", 0, 5).letsThrough = true;
        var wall = Button("wall", 0, 10);
        wall.Object.Get<DragItem>()!.Destroy();
        player.Finger.Tap((0, 0));
        Button("ball", 0, 7);
        player.Finger.Tap((0, 0));
        Assert.Equal(["table clicked", "ball clicked"], told.Where(line => line.EndsWith("clicked")));
    }

    [Fact]
    public void A_small_thing_is_dragged_from_beside_it_and_what_lies_there_is_still_tapped()
    {
        Button("wall", 0, 10).Object.Get<DragItem>()!.Destroy();
        Button("marble", 0, 5).Object.Get<BoxCollider>()!.Size = new(40, 40);
        Button("bead", 80, 6).Object.Get<BoxCollider>()!.Size = new(40, 40);
        player.Finger.Tap((-40, 0));
        player.Finger.Tap((-49, 0));
        player.Finger.Tap((110, 0));
        Assert.Equal(["wall clicked", "wall clicked", "bead clicked"], told.Where(line => line.EndsWith("clicked")));
        player.Finger.Drag((-40, 0), (200, 0));
        player.Finger.Drag((-49, 0), (200, 0));
        Assert.Equal(240, player.Object("marble").Position.X);
    }

    [Fact]
    public void A_small_button_is_pressed_from_beside_it_but_not_through_something_small()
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
        player.Finger.Tap((-40, 0));
        player.Finger.Tap((37, 0));
        player.Finger.Tap((-60, 0));
        Assert.Equal(["left clicked", "right clicked", "wall clicked"], told.Where(line => line.EndsWith("clicked")));
    }

    [Fact]
    public void A_group_is_in_front_or_behind_as_a_whole()
    {
        var far = stage.Create("far");
        far.Position = new(0, 0, 50);
        far.Add<SortingGroup>();
        Button("hat", 0, -100, far);
        Button("near", 0, 20);
        player.Finger.Tap((0, 0));
        far.Get<SortingGroup>()!.layer = SortingLayer.Focus;
        player.Finger.Tap((0, 0));
        Assert.Equal(["near clicked", "hat clicked"], told.Where(line => line.EndsWith("clicked")));
    }

    [Fact]
    public void A_drag_keeps_its_offset_whatever_moves_the_parent_or_the_camera()
    {
        var thing = Button("thing", 0, 0).Object;
        var cart = stage.Create("cart");
        player.Finger.Hold((30, 20));
        thing.SetParent(cart);
        cart.Position = new(500, 0, 0);
        player.Object("camera").Position = new(200, 0, 0);
        player.Frames(1);
        Assert.Equal(new Vector3(200, 0, 0), thing.Position);
        player.Finger.MoveTo((130, 20));
        Assert.Equal(new Vector3(300, 0, 0), thing.Position);
        player.Finger.Lift();
        cart.Position += new Vector3(50, 0, 0);
        player.Frames(1);
        Assert.Equal(new Vector3(350, 0, 0), thing.Position);
    }

    [Fact]
    public void Taps_within_one_frame_all_count_and_a_cancelled_one_is_no_click()
    {
        Button("bell", 0, 0);
        foreach (var phase in new[] { PointerPhase.Down, PointerPhase.Up, PointerPhase.Down, PointerPhase.Up, PointerPhase.Down, PointerPhase.Cancel })
        {
            stage.Fingers.Queue.Add(new(phase, 1, Vector2.Zero));
        }
        player.Frames(3);
        Assert.Equal(2, told.Count(line => line == "bell clicked"));
        Assert.Equal(3, told.Count(line => line == "bell released"));
    }

    [Fact]
    public void Lifting_elsewhere_is_no_click()
    {
        var bell = Button("bell", 0, 0);
        bell.Object.Get<DragItem>()!.Enabled = false;
        player.Finger.Drag("bell", (300, 0));
        Assert.Equal(["bell pressed", "bell released"], told);
    }

    [Fact]
    public void A_thing_stays_in_the_air_until_the_last_finger_has_let_go()
    {
        var doll = Button("doll", 0, 0).Object;
        player.Finger.Press((-20, 0));
        player.SecondFinger.Press((20, 0));
        player.Finger.MoveTo((80, 0), 0.2);
        Assert.Equal(100, doll.Position.X, 1f);
        player.SecondFinger.MoveTo((120, 0), 0.2);
        player.Finger.Lift();
        player.SecondFinger.MoveTo((320, 0), 0.2);
        Assert.Equal(300, doll.Position.X, 1f);
        Assert.Equal(["doll pressed"], told);
        player.SecondFinger.Lift();
        Assert.Equal(["doll pressed", "doll released", "doll clicked"], told);
    }

    [Fact]
    public void Of_two_fingers_on_a_thing_the_one_that_moves_carries_it()
    {
        var doll = Button("doll", 0, 0).Object;
        player.Finger.Press((-20, 0));
        player.SecondFinger.Press((20, 0));
        player.Wait(1);
        player.SecondFinger.MoveTo((220, 0), 0.5);
        Assert.Equal(200, doll.Position.X, 15f);
        player.Finger.MoveTo((-220, 0), 0.5);
        Assert.Equal(200, doll.Position.X, 15f);
        Assert.Equal(["doll pressed"], told);
    }

    [Fact]
    public void A_resting_hand_keeps_nothing_from_other_fingers()
    {
        var doll = Button("doll", 0, 0).Object;
        Button("bell", 300, 0).Object.Get<DragItem>()!.Destroy();
        player.Finger.Press("doll");
        player.SecondFinger.Press("bell");
        player.FingerNumber(3).Tap("bell");
        Assert.DoesNotContain("bell clicked", told); // two at the same moment are one
        player.Wait(1);
        player.FingerNumber(3).Tap("bell");
        Assert.Contains("bell clicked", told);
        player.FingerNumber(3).Drag("doll", (0, 200));
        Assert.Equal(200, doll.Position.Y, 1f);
    }
}
