/*
 * Builds 48 random colliders in a TriggerYard and checks contacts and queries against
 * OutlineOracle after each round of changes. Outline turns a collider into world corners plus a
 * radius, which is the form the oracle understands. Both tests alternate between checking the
 * whole crowd and calling ChangeSome, so stale data from an earlier round shows up as a mismatch.
 * Where the oracle's answer flips under a tiny move, either result is accepted. The shapes must
 * stay within what Outline can describe, which PlaceRandomly and RandomPolygon ensure.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

/// <summary>Compares the physics with a slow reference, for many random shapes that move, turn, scale and switch on and off.</summary>
public class CrowdTests
{
    private static readonly ColliderFilter Everything = new(-1);

    /// <summary>
    /// The fixed seed makes a failure repeatable. The draws form one sequence, so an added or
    /// removed draw changes the shapes and moves that follow it.
    /// </summary>
    private readonly Random random = new(7);
    private readonly TriggerYard yard = new();
    private readonly List<Collider> crowd = [];

    public CrowdTests()
    {
        for (int i = 0; i < 48; i++)
        {
            // The remainders 2 and 3 both give polygons: 24 of them, beside 12 circles and 12
            // boxes. Put makes each one a trigger with a body of its own, so any two may meet.
            crowd.Add((i % 4) switch
            {
                0 => yard.Put<CircleCollider>($"{i}", shape: circle => circle.Radius = Between(20, 80)),
                1 => yard.Put<BoxCollider>($"{i}", shape: box => box.Size = new(Between(20, 200), Between(20, 200))),
                _ => yard.Put<PolygonCollider>($"{i}", shape: polygon => polygon.Points = RandomPolygon()),
            });
            crowd[i].Offset = new(Between(-50, 50), Between(-50, 50));
            PlaceRandomly(crowd[i]);
        }
    }

    [Fact]
    public void Contacts_match_the_oracle()
    {
        var contacts = new HashSet<string>();
        for (int step = 0; step < 60; step++)
        {
            foreach (string contact in yard.Step().Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                // The set holds what the physics has reported, not what the oracle expects. "3+7"
                // adds an entry and "3-7" removes that same entry, so a second enter, or an exit
                // without an enter, yields false.
                bool isNew = contact.Contains('+') ? contacts.Add(contact) : contacts.Remove(contact.Replace('-', '+'));
                Assert.True(isNew, $"{contact} is reported twice in step {step}");
            }
            foreach (var a in crowd)
            {
                foreach (var b in crowd.Where(b => b != a))
                {
                    bool isKnown = contacts.Contains($"{a.Object.Name}+{b.Object.Name}");
                    bool meets = a.Enabled && b.Enabled && Outline(a).Meets(Outline(b));
                    Assert.True(isKnown == meets || Outline(a).JustTouches(Outline(b)), $"{a.Object.Name} and {b.Object.Name} in step {step}: {isKnown}");
                }
            }
            ChangeSome();
        }
        // Guards against a run that proves little because almost nothing, or nearly everything,
        // touches. Both directions count, so 50 entries are 25 pairs.
        Assert.InRange(contacts.Count, 50, 500);
    }

    [Fact]
    public void Queries_match_the_oracle()
    {
        var found = new List<Collider>();
        var hits = new List<LineHit>();
        for (int i = 0; i < 600; i++)
        {
            var point = RandomPoint();
            float radius = i % 3 == 0 ? 0 : Between(0, 100);
            // No physics step runs in this test, so queries must see the latest changes by
            // themselves. Each third radius is 0, which asks for a single point, and each fifth
            // line is horizontal.
            yard.Physics.FindInCircle(point, radius, Everything, found);
            Compare(found, new([point], radius));

            var end = i % 5 == 0 ? point with { X = Between(-500, 500) } : RandomPoint();
            yard.Physics.CastLine(point, end, Everything, hits);
            Compare([.. hits.Select(hit => hit.Collider)], new([point, end]));
            Assert.Equal(hits.OrderBy(hit => hit.Fraction), hits);
            foreach (var hit in hits)
            {
                CheckEntry(hit, point, end);
            }
            ChangeSome();
        }
    }

    private void Compare(List<Collider> found, OutlineOracle asked)
    {
        foreach (var collider in crowd)
        {
            var outline = Outline(collider);
            bool expected = collider.Enabled && outline.Meets(asked);
            Assert.True(found.Contains(collider) == expected || outline.JustTouches(asked), $"{collider.Object.Name} at {asked.Corners[0]}: not {expected}");
        }
        Assert.Equal(found.Distinct(), found);
    }

    /// <summary>Checks that the line enters the collider at the hit point, not earlier.</summary>
    private static void CheckEntry(LineHit hit, Vector2 from, Vector2 to)
    {
        var outline = Outline(hit.Collider);
        var way = Vector2.Normalize(to - from);
        Assert.Equal(hit.Distance, Vector2.Distance(from, hit.Point), 0.01f);
        Assert.True(new OutlineOracle([hit.Point], 0.05f).Meets(outline));
        // A line that stops one unit before the hit must not reach the collider yet. For hits
        // nearer than one unit, that end would lie behind the start, so they skip the check.
        Assert.True(hit.Distance < 1 || !new OutlineOracle([from, hit.Point - way]).Meets(outline) || outline.JustTouches(new([from, hit.Point - way])));
    }

    private void ChangeSome()
    {
        foreach (var collider in crowd)
        {
            switch (random.Next(12))
            {
                case 0:
                    PlaceRandomly(collider);
                    break;
                case 1:
                    collider.Enabled = random.Next(4) > 0;
                    break;
                case 2:
                    collider.Object.LocalPosition += new Vector3(Between(-30, 30), Between(-30, 30), 0);
                    break;
            }
        }
    }

    private void PlaceRandomly(Collider collider)
    {
        var thing = collider.Object;
        thing.LocalPosition = new(RandomPoint(), 0);
        thing.LocalTurn = random.Next(4) == 0 ? 0 : Between(-180, 180);
        float scale = Between(0.3f, 1.5f);
        // A circle gets the same magnitude on both axes, because Outline scales its radius by Y
        // alone while the collider uses the larger axis. X is negative half the time, to cover
        // mirrored shapes.
        thing.LocalScale = new(random.Next(2) == 0 ? -scale : scale, collider is CircleCollider ? scale : Between(0.3f, 1.5f));
    }

    /// <summary>Makes a random polygon around the centre, usually a concave one.</summary>
    private Vector2[] RandomPolygon()
    {
        int corners = random.Next(3, 10);
        // Corner i stays within the first 0.8 of its own sector, so the angles always rise and the
        // outline can't cross itself, which PolygonCollider would reject. The query is lazy and
        // draws its numbers while it is enumerated, so it must be enumerated only once.
        var points = Enumerable.Range(0, corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i + Between(0, 0.8f)) / corners * MathF.Tau);
            return new Vector2(cos, sin) * Between(20, 130);
        });
        return random.Next(2) == 0 ? [.. points] : [.. points.Reverse()];
    }

    private static OutlineOracle Outline(Collider collider)
    {
        var corners = collider switch
        {
            BoxCollider { Size: var size } => [-size / 2, new(size.X / 2, -size.Y / 2), size / 2, new(-size.X / 2, size.Y / 2)],
            PolygonCollider polygon => polygon.Points,
            _ => [Vector2.Zero],
        };
        float radius = collider is CircleCollider circle ? circle.Radius * MathF.Abs(collider.Object.LocalScale.Y) : 0;
        // The offset is added before the conversion, so it turns and scales with the object.
        return new([.. corners.Select(corner => collider.Object.ToWorldPoint(corner + collider.Offset))], radius);
    }

    private Vector2 RandomPoint() => new(Between(-500, 500), Between(-300, 300));

    private float Between(float min, float max) => min + random.NextSingle() * (max - min);
}
