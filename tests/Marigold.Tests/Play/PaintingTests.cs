/*
 * Checks the two things that can be painted on. On the drawing board a brush rubs a hidden picture
 * free and a tap wipes it; on the paint frame a finger or a brush leaves lines, which are kept as
 * strokes on pages. The tests place the furniture, move fingers over it and then read the
 * picture's alpha or the strokes. Lines painted on the frame are spread over pages, so tests look
 * through Pages, which is searched afresh on each use.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The drawing board and the paint frame.</summary>
public class PaintingTests
{
    private readonly Player player = EmptyRoom.Open();

    private List<PaintedPage> Pages => player.Object("PaintFrame/canvas").FindAll<Painting>().ConvertAll(painting => painting.page!);

    private int Strokes => Pages.Sum(page => page.Strokes.Length);

    /// <summary>Rubbing any part of the paper reveals the picture, but not at once.</summary>
    [Theory]
    [InlineData(130, 0, -90, 0)] // across the whole paper
    [InlineData(100, 0, 40, 0)] // only on the part that is still white
    [InlineData(45, -14, -45, -14)] // only in the middle
    [InlineData(0, 31, 0, -59)]
    [InlineData(22, 8, -22, -36)] // a little, in the middle
    [InlineData(22, 20, -22, 20)]
    [InlineData(0, 62, 0, 18)]
    [InlineData(-90, 0, -30, 0)]
    [InlineData(70, 50, 70, -50)] // up and down
    [InlineData(-105, 40, -45, 40)] // a little, in a corner
    public void A_brush_reveals_a_picture_and_a_tap_wipes_it_off(float x, float y, float otherX, float otherY)
    {
        player.Furnish("DrawingBoard", 960, -182);
        player.Put<Item>("PaintBrush_01", 810, -300);
        var board = player.Get<MagicDrawingBoard>("DrawingBoard");

        player.Finger.Press("PaintBrush_01");
        player.Wait(0.4);
        int passes = 0;
        // Moves back and forth between the two points, 0.2 s a pass, until the picture is
        // complete. The limit of 40 ends the loop if it never is, and the range check below then
        // fails.
        for (; !board.IsDrawingComplete && passes < 40; passes++)
        {
            player.Finger.MoveTo(passes % 2 == 0 ? (x, y) : (otherX, otherY), 0.2);
        }
        Assert.InRange(passes, 4, 30); // each time the brush enters or leaves counts
        // The picture is fully opaque and the white mask over it fully transparent.
        Assert.Equal((1, 0), (board.drawingImage.color.A, board.drawingMaskImage.color.A));
        // Takes the brush off the board before it is dropped, so the taps that follow meet the
        // board.
        player.Finger.MoveTo((300, -300));
        player.Finger.Lift();

        player.Finger.Tap("DrawingBoard");
        player.Finger.Tap("DrawingBoard"); // a blank board isn't wiped
        Assert.False(board.IsDrawingComplete);
        Assert.Equal(0, board.drawingImage.color.A);
        Assert.Single(player.PlayedSounds, "wipe");
    }

    [Fact]
    public void A_resting_brush_does_not_reveal_the_picture()
    {
        player.Furnish("DrawingBoard", 960, -182);
        player.Put<Item>("PaintBrush_01", 810, -300);
        player.Finger.Press("PaintBrush_01");
        player.Wait(0.4);
        // 48 steps of half a unit with 0.3 s between them: the brush touches the paper for over 14
        // s but hardly moves. Time alone must not count as rubbing.
        for (float y = 0; y < 24; y += 0.5f)
        {
            player.Finger.MoveTo((0, y));
            player.Wait(0.3);
        }
        Assert.Equal(0, player.Get<MagicDrawingBoard>("DrawingBoard").drawingImage.color.A);
    }

    [Fact]
    public void Painting_stays_on_the_canvas_and_ends_when_the_finger_lifts()
    {
        player.Furnish("PaintFrame", 960, -182);
        player.Finger.Press((0, 0));
        player.Finger.MoveTo((500, 0), 0.3);
        player.Finger.Lift();
        player.Wait(0.1);
        int painted = Strokes;
        Assert.InRange(painted, 5, 100);
        // The finger went on to 500, but the strokes end within 230 of the middle.
        Assert.All(Pages.Single().Strokes.ToArray(), stroke => Assert.InRange(stroke.To.X, -230, 230));
        Assert.Equal(player.Get<DrawCanvas>("PaintFrame").lineColor, Pages.Single().Strokes[0].Color);

        player.Finger.Press((500, -300)); // starts on the floor, which scrolls the room
        player.Finger.MoveTo((0, 0), 0.3);
        player.Finger.Lift();
        player.Wait(1);
        // A touch that began outside the canvas paints nothing, even when it is dragged across it.
        Assert.Equal(painted, Strokes);
        // The drag has scrolled the room, so the camera goes back before the star is tapped.
        GameManager.GetPlayScreen()!.MoveCameraTo(960);

        player.Finger.Tap("PaintFrame/star");
        player.Wait(0.1);
        Assert.Equal(0, Strokes);
    }

    [Fact]
    public void A_brush_starts_a_new_line_on_each_return_and_paints_only_on_the_canvas()
    {
        player.Furnish("PaintFrame", 960, -182);
        player.Put<Item>("PaintBrush_01", 620, -320);
        player.PlayedSounds.Clear();
        player.Finger.Press("PaintBrush_01");
        player.Wait(0.4);
        // The brush comes from the left and enters the canvas on the way to 0, leaves at the left,
        // enters again and leaves at the right. Two entries make two lines, and so two "draw"
        // sounds.
        foreach (float x in new[] { 0f, -400, 0, 400 })
        {
            player.Finger.MoveTo((x, -70), 1);
        }
        player.Finger.Lift();
        player.Wait(4); // drops of paint run down
        Assert.Equal(2, player.PlayedSounds.Count(sound => sound == "draw"));
        var strokes = Pages.Single().Strokes.ToArray();
        // The thin strokes are the drops. They stop at the lower edge, as the height check shows.
        Assert.Contains(strokes, stroke => stroke.Width < 8);
        Assert.All(strokes, stroke => Assert.InRange(stroke.To.Y, -127, 127));
    }

    [Fact]
    public void A_finger_goes_on_painting_after_another_has_wiped_the_canvas()
    {
        player.Furnish("PaintFrame", 960, -182);
        player.Finger.Press((-100, 0));
        player.SecondFinger.Tap("PaintFrame/star");
        player.Wait(0.1);
        // One stroke may remain, because the first finger is still down and can paint again right
        // after the wipe.
        Assert.InRange(Strokes, 0, 1);
        player.Finger.MoveTo((-150, 50));
        player.Wait(0.1);
        Assert.Contains(Pages.Single().Strokes.ToArray(), stroke => stroke.To.X < -120);
    }

    [Fact]
    public void Beyond_100_lines_the_oldest_goes_and_only_one_page_is_redrawn()
    {
        player.Furnish("PaintFrame", 960, -182);
        for (int i = 0; i < GameConfig.Drawing.MaxDrawingLine; i++)
        {
            // Dots lie 4 apart, so the check for strokes within 1 of the oldest can't mistake a
            // neighbour for it.
            player.Finger.Press((-200 + i * 4, 0));
            player.Finger.Lift();
        }
        player.Frames(2);
        var pages = Pages;
        var oldest = pages[0].Strokes[0].From;
        // Wipes are counted on the pages that exist now. The extra line opens a new page, and of
        // the old ones just the page with the oldest line may be redrawn.
        int wipes = pages.Sum(page => page.Wipes);
        player.Finger.Press((-200, 50));
        player.Finger.Lift();
        player.Frames(2);
        Assert.Equal(pages.Count + 1, Pages.Count);
        Assert.Equal(1, pages.Sum(page => page.Wipes) - wipes);
        Assert.DoesNotContain(Pages.SelectMany(page => page.Strokes.ToArray()), stroke => Vector2.Distance(stroke.From, oldest) < 1);
    }
}
