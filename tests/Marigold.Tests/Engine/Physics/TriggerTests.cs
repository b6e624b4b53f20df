/*
 * Checks when colliders are told that they meet or part, and in which order. The tests change
 * boxes in a TriggerYard and compare the log of the next step with an exact string, so an extra,
 * missing or misplaced callback fails. Callbacks come only from Step, which reports the difference
 * from the step before; a lasting contact is silent.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class TriggerTests
{
    private readonly TriggerYard yard = new();

    /// <summary>
    /// The boxes are 100 wide and 50 apart, so they always overlap, and only the flags decide.
    /// Trigger and body may sit on the same collider or on different ones.
    /// </summary>
    [Theory]
    [InlineData(true, true, false, false, "A+B B+A")]
    [InlineData(false, true, true, false, "A+B B+A")]
    [InlineData(true, true, true, true, "A+B B+A")]
    [InlineData(false, true, false, true, "")]
    [InlineData(true, false, true, false, "")]
    public void Colliders_meet_if_one_is_a_trigger_and_one_has_a_body(bool trigger, bool body, bool otherTrigger, bool otherBody, string expected)
    {
        yard.Box("A", 0, trigger, body);
        yard.Box("B", 50, otherTrigger, otherBody);
        Assert.Equal(expected, yard.Step());
        Assert.Equal("", yard.Step());
    }

    [Fact]
    public void Parts_of_one_body_never_meet()
    {
        var person = yard.Box("Person", 0);
        var hand = yard.Box("Hand", 10, body: false, under: person.Object);
        yard.Box("Apple", 20, under: person.Object);
        // The hand has no body and counts as part of the person's. The apple has its own body, so
        // it meets both despite being a child.
        Assert.Equal("Person+Apple Apple+Person Hand+Apple Apple+Hand", yard.Step());

        var friend = yard.Box("Friend", 1000);
        // The hand keeps its place in the world and still overlaps the person, but now belongs to
        // the friend's body. Its contact with the apple goes on unreported.
        hand.Object.SetParent(friend.Object);
        Assert.Equal("Person+Hand Hand+Person", yard.Step());

        hand.Object.SetParent(person.Object);
        Assert.Equal("Person-Hand Hand-Person", yard.Step());
    }

    [Fact]
    public void Exits_come_before_enters_and_older_colliders_first()
    {
        var finger = yard.Box("Finger", 0);
        // The names run against the order of creation, so sorting by name would fail here.
        yard.Box("D", 1000, body: false);
        yard.Box("C", 1010, body: false);
        yard.Box("B", 0, body: false);
        yard.Box("A", 10, body: false);
        Assert.Equal("Finger+B B+Finger Finger+A A+Finger", yard.Step());

        finger.Object.LocalPosition = new(1000, 0, 0);
        Assert.Equal("Finger-B B-Finger Finger-A A-Finger Finger+D D+Finger Finger+C C+Finger", yard.Step());
    }

    [Fact]
    public void Changes_are_reported_in_the_next_step()
    {
        var a = yard.Box("A", 0);
        var b = yard.Box("B", 0);
        yard.Step();

        // Switching off and on between two steps isn't cancelled out: the contact ends and begins
        // anew.
        a.Enabled = false;
        a.Enabled = true;
        Assert.Equal("A-B B-A A+B B+A", yard.Step());

        b.Object.SetActive(false);
        Assert.Equal("A-B B-A", yard.Step());
        Assert.Equal("", yard.Step());

        b.Object.SetActive(true);
        Assert.Equal("A+B B+A", yard.Step());

        b.IsTrigger = false;
        // They still overlap, but without any trigger the contact ends.
        a.IsTrigger = false;
        Assert.Equal("A-B B-A", yard.Step());
    }

    [Fact]
    public void A_destroyed_collider_is_reported_as_leaving()
    {
        yard.Box("A", 0);
        var b = yard.Box("B", 0);
        yard.Step();

        b.Object.Destroy();
        yard.EndFrame();
        // Only the survivor hears of the parting; the destroyed collider gets no callback.
        Assert.Equal("A-B", yard.Step());
        Assert.Equal("", yard.Step());
    }

    [Fact]
    public void Handlers_may_disable_create_destroy_and_fail()
    {
        var can = yard.Box("Can", 0);
        var bed = yard.Box("Bed", 0, body: false);
        var pot = yard.Box("Pot", 0, body: false);
        var bin = yard.Box("Bin", 0, body: false);
        // This runs in the middle of a step, just after "Bed+Can" is logged. What it creates joins
        // in the next step, where "Bed+Seed" runs it again and makes another seed that isn't
        // reported yet.
        bed.Object.Get<TriggerYard.Listener>()!.Met = _ =>
        {
            can.Enabled = false;
            bin.Object.Destroy();
            yard.Box("Seed", 0);
            throw new InvalidOperationException("A fault of one listener must not reach the others.");
        };

        // The pot still gets its contact, though the can is disabled by now. The bin is destroyed and gets none.
        Assert.Equal("Can+Bed Bed+Can Can+Pot Pot+Can", yard.Step());
        yard.EndFrame();
        Assert.Equal("Can-Bed Bed-Can Can-Pot Pot-Can Bed+Seed Seed+Bed Pot+Seed Seed+Pot", yard.Step());
    }

    [Fact]
    public void A_dropped_item_falls_until_its_foot_meets_the_floor()
    {
        yard.Put<BoxCollider>("Floor", new(0, -300, 200), body: false, shape: floor => floor.Size = new(2000, 100));
        var foot = yard.Put<BoxCollider>("Foot", new(100, 200, 0), trigger: false, shape: foot => foot.Size = new(20, 20));
        var body = foot.Object.Get<Body>()!;
        body.IsKinematic = false;
        body.GravityScale = 2;
        foot.Object.Get<TriggerYard.Listener>()!.Met = _ =>
        {
            body.GravityScale = 0;
            body.Velocity = Vector2.Zero;
        };

        int steps = 0;
        while (yard.Step() == "")
        {
            // This also ends the loop if the item never lands.
            Assert.True(++steps < 38, "It must land within 0.75 s.");
        }
        float landed = foot.Object.Position.Y;
        // The floor's top is at -250 and the foot is 20 high, so contact begins with the centre at
        // -240. The item moves in jumps and may sink in a little before the step notices.
        Assert.InRange(landed, -270, -240);
        yard.Step();
        Assert.Equal(new(100, landed, 0), foot.Object.Position);
    }
}
