/*
 * Checks how DrawList groups quads into runs, and how a Stage fills such a list with world,
 * interface and lights. The first test adds quads by hand; the second lets stage.Drawing do it and
 * reads the result.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class DrawListTests
{
    [Fact]
    public void Quads_share_a_run_until_page_clip_blend_or_light_differ()
    {
        var list = new DrawList();
        var (paper, canvas) = (new PaintedPage(new(10, 10)), new PaintedPage(new(10, 10)));
        // The second frame shows that Clear also resets the blend: if Blend.Add remained, both
        // canvas quads of the world would join into one run.
        for (int frame = 0; frame < 2; frame++)
        {
            list.Clear();
            list.AddQuad(paper);
            list.AddQuad(paper);
            list.AddQuad(canvas);
            list.Blend = Blend.Add;
            list.AddQuad(canvas);
            list.EndWorld();
            list.AddQuad(canvas);
            list.Clip = Box.Around(default, new(5, 5));
            list.AddQuad(canvas);
            Assert.Equal([2, 1, 1, 1, 1], list.Runs.ToArray().Select(run => run.Quads));
            Assert.Equal([0, 2, 3, 4, 5], list.Runs.ToArray().Select(run => run.FirstQuad));
            Assert.Equal(3, list.WorldRuns);
        }
    }

    [Fact]
    public void The_night_falls_on_the_world_but_not_on_the_interface()
    {
        var stage = new Stage();
        var page = new PaintedPage(new(10, 10));
        // Two of these depths belong to the world and one to the interface. The page is shared, so
        // only the end of the world splits the run.
        foreach (float depth in (float[])[-600, 100, -400])
        {
            var painting = stage.Create("painting");
            painting.Position = new(0, 0, depth);
            painting.Add<Painting>().page = page;
        }
        var day = stage.Create("day").Add<Light>();
        var lamp = stage.Create("lamp").Add<Light>();
        lamp.radius = 100;
        var list = new DrawList();

        stage.Drawing.Draw(list);
        Assert.Equal(Color.White, list.Daylight);

        day.intensity = 0.5f;
        stage.Drawing.Draw(list);
        Assert.True(list.Daylight is { R: < 0.6f, B: > 0.7f });
        Assert.Equal([2, 1], list.Runs.ToArray().Select(run => run.Quads));
        Assert.Equal(1, list.WorldRuns);
        // One lamp makes four entries, which go when it is hidden.
        Assert.Equal(4, list.Lights.Count);

        lamp.Object.SetActive(false);
        stage.Drawing.Draw(list);
        Assert.Equal(0, list.Lights.Count);
    }
}
