/*
 * Drives a scrolling row with simulated finger input on a real stage and checks its value, its
 * position and the taps it lets through. The constructor gives each test a row of length 1000
 * behind an opening of 400, so the row can travel 600, with a box on it that counts taps. Gestures
 * take effect as the player runs frames, so the asserts come after a drag, a wait or a run of
 * frames.
 */
using Marigold.Driver;
using Marigold.Engine;

namespace Marigold.Tests;

public class ScrollAreaTests
{
    private readonly Player player = new(new Stage());
    private readonly ScrollArea area;
    private int taps;

    public ScrollAreaTests()
    {
        var window = player.Stage.Create("window");
        window.Position = new(-200, 0, 0);
        area = window.Add<ScrollArea>();
        area.content = player.Stage.Create("row", window);
        area.ContentLength = 1000;
        area.VisibleLength = 400;
        var box = player.Stage.Create("box", area.content);
        // With the window at -200, this puts the box at x -50 on the stage.
        box.LocalPosition = new(150, 0, 0);
        box.Add<BoxCollider>();
        box.Add<TouchItem>().Clicked.Add(() => taps++);
        player.Frames(1);
    }

    [Fact]
    public void The_row_follows_the_finger_and_a_drag_is_not_a_tap()
    {
        player.Finger.Tap("box");
        player.Finger.Press("box");
        player.Finger.MoveTo((-170, 0), 0.5);
        player.Finger.MoveTo((-170, 0), 0.2);
        player.Finger.Lift();
        Assert.Equal(1, taps);
        // The finger went from -50 to -170, and 120 of the 600 that the row can travel is 0.2.
        Assert.Equal(0.2f, area.Value, 0.001f);
        Assert.Equal(-120, area.content.LocalPosition.X, 0.1f);
    }

    [Fact]
    public void A_flick_in_one_frame_is_not_a_tap()
    {
        player.Finger.Press("box");
        // Both events are queued before a single frame runs, so the move and the lift are handled
        // together.
        player.Stage.Fingers.Queue.Add(new(PointerPhase.Move, 1, new(-90, 0)));
        player.Stage.Fingers.Queue.Add(new(PointerPhase.Up, 1, new(-90, 0)));
        player.Frames(1);
        Assert.Equal(0, taps);
        Assert.True(area.Value > 0);
    }

    [Fact]
    public void Rows_stop_at_their_ends_and_short_ones_stay()
    {
        player.Finger.Press((100, 0));
        // This pulls the row by 700, more than its 600 of travel, so the value must stop at
        // exactly 1.
        player.Finger.MoveTo((-600, 0), 0.1);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal(1, area.Value);
        area.ContentLength = 300;
        Assert.Equal(0, area.content.LocalPosition.X);
        player.Finger.Drag((100, 0), (0, 0));
        Assert.Equal(0, area.content.LocalPosition.X);
    }

    [Fact]
    public void An_object_in_front_of_the_row_blocks_scrolling()
    {
        var dialog = player.Stage.Create("dialog");
        dialog.Add<BoxCollider>().Size = new(400, 200);
        dialog.Add<TouchItem>();
        dialog.Position = new(0, 0, 10);
        player.Finger.Drag((150, 0), (30, 0));
        player.Wait(1);
        float atRest = area.Value;
        Assert.True(atRest > 0);
        // A smaller z is nearer: at 10 the dialog lay behind the row, at -10 it takes the press.
        dialog.Position = new(0, 0, -10);
        player.Finger.Drag((150, 0), (30, 0));
        Assert.Equal(atRest, area.Value);
    }

    [Fact]
    public void SetSilently_raises_no_event()
    {
        var heard = new List<float>();
        area.Scrolled.Add(heard.Add);
        area.SetSilently(0.5f);
        // The value is cut to 1 before the event is raised, so 1 is heard and neither 0.5 nor 7.
        area.Value = 7;
        Assert.Equal([1f], heard);
    }
}
