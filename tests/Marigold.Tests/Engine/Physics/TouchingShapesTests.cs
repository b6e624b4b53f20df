/*
 * Checks the exact limits of overlap for boxes, circles and a concave polygon under mirroring,
 * turning and scaling. Each case runs one step in a TriggerYard and looks in its log for contacts
 * of the boot. The box and the circle share one place but don't meet, as neither is a trigger.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class TouchingShapesTests
{
    private readonly TriggerYard yard = new();

    /// <summary>Tests a 20 x 20 box and its inscribed circle against an L shape of 100 x 100 whose arms are 20 wide.</summary>
    [Theory]
    [InlineData(110, 10, 0, 1, 1, true, true)] // edge to edge
    [InlineData(110.01f, 10, 0, 1, 1, false, false)]
    [InlineData(110, -10, 0, 1, 1, true, false)] // corner to corner
    [InlineData(60, 60, 0, 1, 1, false, false)] // in the corner of the L
    [InlineData(30, 60, 0, 1, 1, true, true)]
    [InlineData(30.01f, 60, 0, 1, 1, false, false)]
    [InlineData(10, 10, 0, 1, 1, true, true)] // inside
    [InlineData(-110, 10, 0, -1, 1, true, true)] // mirrored
    [InlineData(-60, 60, 0, -1, 1, false, false)]
    [InlineData(60, 60, 0, -1, 1, false, false)]
    [InlineData(-10, 109.9f, 90, 1, 1, true, true)] // turned
    [InlineData(-60, 60, 90, 1, 1, false, false)]
    [InlineData(-60, -60, 90, -1, 1, false, false)] // mirrored and turned
    [InlineData(-10, -109.9f, 90, -1, 1, true, true)]
    [InlineData(210, 5, 0, 2, 0.5f, true, true)] // stretched
    [InlineData(210, 25, 0, 2, 0.5f, false, false)]
    [InlineData(50, 10, 0, 1, 0, true, true)] // flattened
    [InlineData(50, 11, 0, 1, 0, false, false)]
    [InlineData(5, 5, 0, 0, 0, true, true)] // shrunk to a point
    [InlineData(50, 0, 0, 0, 0, false, false)]
    public void Shapes_overlap_when_their_edges_touch(float x, float y, float turn, float scaleX, float scaleY, bool boxMeets, bool circleMeets)
    {
        var boot = yard.Put<PolygonCollider>("Boot", body: false, shape: boot => boot.Points =
            [new(0, 0), new(100, 0), new(100, 20), new(20, 20), new(20, 100), new(0, 100)]);
        boot.Object.LocalTurn = turn;
        boot.Object.LocalScale = new(scaleX, scaleY);
        var box = yard.Put<BoxCollider>("Box", new(x, y, 0), trigger: false, shape: box => box.Size = new(20));
        var circle = yard.Put<CircleCollider>("Circle", new(x, y, 0), trigger: false, shape: circle => circle.Radius = 10);

        string log = yard.Step();
        Assert.Equal(boxMeets, log.Contains("Boot+Box"));
        Assert.Equal(circleMeets, log.Contains("Boot+Circle"));
    }

    [Fact]
    public void A_circle_scales_with_the_larger_axis()
    {
        var bubble = yard.Put<CircleCollider>("Bubble", shape: bubble => bubble.Radius = 10);
        bubble.Object.LocalScale = new(-1, 2);
        // The sign is ignored: the larger magnitude is 2, so the radius of 10 becomes 20.
        Assert.Equal(new Box(new(-20), new(20)), bubble.Bounds);
    }

    [Fact]
    public void A_self_intersecting_outline_is_rejected()
    {
        var knot = yard.Put<PolygonCollider>("Knot");
        // The spike down to 50, -50 crosses the bottom edge twice. The assignment itself must
        // throw, without waiting for a step.
        Assert.Throws<ArgumentException>(() => knot.Points = [new(0, 0), new(100, 0), new(100, 100), new(50, -50), new(0, 100)]);
    }
}
