/*
 * Checks that DrawList joins neighbouring quads into one run only while page, clip, blend and side
 * of EndWorld stay the same.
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
        // The second pass needs the same result, so Clear must also undo the blend, the clip and
        // the end of the world.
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
}
