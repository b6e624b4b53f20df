/*
 * Checks point, circle and line queries: which colliders they return, in what order, and how soon
 * they notice changes. The tests place shapes through a TriggerYard and pass the shared lists
 * found and hits to the queries. Since several queries in a test reuse a list, each has to replace
 * the old content.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class QueryTests
{
    private static readonly ColliderFilter Everything = new(-1);

    private readonly TriggerYard yard = new();
    private readonly List<Collider> found = [];
    private readonly List<LineHit> hits = [];

    [Theory]
    [InlineData(150, 250, "Floor")]
    [InlineData(200, 200, "Floor")]
    [InlineData(100, 200, "Wall Floor")]
    [InlineData(200.01f, 250, "")]
    public void Depth_ranges_include_their_ends(float min, float max, string expected)
    {
        // The floor is added first but expected last, so results are ordered by rising depth, not
        // by age. The box on layer 31 lies outside the mask, which has only bit 0.
        yard.Put<BoxCollider>("Floor", new(0, 0, 200));
        yard.Put<BoxCollider>("Wall", new(0, 0, 100));
        var elsewhere = yard.Put<BoxCollider>("Elsewhere", new(0, 0, 200));
        elsewhere.Object.Layer = 31;

        var filter = new ColliderFilter(1 << 0, min, max);
        yard.Physics.FindAt(Vector2.Zero, filter, found);
        Assert.Equal(expected, Names(found));
        // The circle reaches from 80 back to 50, exactly the right edge of the boxes, and touching
        // counts.
        yard.Physics.FindInCircle(new(80, 0), 30, filter, found);
        Assert.Equal(expected, Names(found));
        yard.Physics.CastLine(new(0, 360), new(0, -360), filter, hits);
        // Both boxes are entered at the same point of the line, so their order isn't compared.
        Assert.Equal(expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), hits.Select(hit => hit.Collider.Object.Name).Order());
    }

    [Fact]
    public void A_line_hits_each_shape_once_where_it_enters()
    {
        yard.Put<BoxCollider>("Far", new(700, 0, 0));
        yard.Put<PolygonCollider>("Comb", new(300, 0, 0), shape: comb => comb.Points =
            [new(-100, -50), new(100, -50), new(100, 50), new(50, 50), new(50, -20), new(-50, -20), new(-50, 50), new(-100, 50)]);
        yard.Put<CircleCollider>("Start", new(0, 0, 0));
        yard.Put<BoxCollider>("Beside", new(300, 200, 0));

        // The line starts inside the circle, which gives a hit at the start with distance 0. It
        // passes through both arms of the comb, at 200 and again at 350, but only the first entry
        // counts: 200 - 10 = 190, or 0.19 of the length of 1000.
        yard.Physics.CastLine(new(10, 0), new(1010, 0), Everything, hits);
        Assert.Equal(
            [("Start", new Vector2(10, 0), 0f, 0f), ("Comb", new(200, 0), 190, 0.19f), ("Far", new(650, 0), 640, 0.64f)],
            hits.Select(hit => (hit.Collider.Object.Name, hit.Point, hit.Distance, hit.Fraction)));

        yard.Physics.CastLine(new(1010, 0), new(10, 0), Everything, hits);
        Assert.Equal([new(750, 0), new(400, 0), new(50, 0)], hits.Select(hit => hit.Point));
    }

    [Fact]
    public void A_line_hits_the_exact_top_of_the_floor()
    {
        var floor = yard.Put<BoxCollider>("Floor", shape: floor => floor.Size = new(3000, 100));
        for (int i = 0; i < 100; i++)
        {
            float top = -310 + i * 1.7f;
            floor.Object.LocalPosition = new(0, top - 50, 200);
            yard.Physics.CastLine(new(i, 360), new(i, -360), Everything, hits);
            // The comparison is exact on purpose. It uses the bounds rather than top, because
            // subtracting 50 and adding it again may round.
            Assert.Equal(floor.Bounds.Max.Y, hits[0].Point.Y);
        }
    }

    [Fact]
    public void Queries_find_moved_objects_at_their_new_place()
    {
        var cart = yard.Box("Cart", 0);
        var apple = yard.Box("Apple", 0, under: cart.Object);
        yard.Step();

        cart.Object.LocalPosition = new(1000, 0, 0);
        // No step runs between these changes and the queries. The apple moves along with its
        // parent, and its offset lifts it clear of the cart.
        apple.Offset = new(0, 200);
        yard.Physics.FindAt(new(1000, 200), Everything, found);
        Assert.Equal("Apple", Names(found));
        yard.Physics.FindAt(Vector2.Zero, Everything, found);
        Assert.Empty(found);

        apple.Object.Destroy();
        yard.Physics.FindAt(new(1000, 200), Everything, found);
        Assert.Empty(found);
    }

    [Fact]
    public void A_disabled_collider_still_has_its_bounds()
    {
        var cart = yard.Box("Cart", 1000);
        var apple = yard.Box("Apple", 0, under: cart.Object);
        apple.Offset = new(0, 200);
        apple.Enabled = false;
        yard.Physics.FindAt(new(1000, 200), Everything, found);
        Assert.Empty(found);

        // Moving the parent must still update the bounds of the disabled apple, although queries
        // skip it.
        cart.Object.LocalPosition = Vector3.Zero;
        Assert.True(apple.Contains(new(0, 200)));
        Assert.Equal(new Box(new(-50, 150), new(50, 250)), apple.Bounds);
    }

    private static string Names(List<Collider> colliders) => string.Join(' ', colliders.Select(collider => collider.Object.Name));
}
