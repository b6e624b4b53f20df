/*
 * Follows characters frame by frame after they are dropped or picked up, to catch jumps and flips
 * that an end position would hide. The tests measure the drawing, found through its CarryMotion,
 * and not the character's own object. UpOf gives its upward direction as a unit vector, and the
 * dot product of two such vectors tells how far it turned in between: 1 is no turn, and 0.85 about
 * 32 degrees.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>What is seen in the frames between the drop of a character and their arrival in a hand, a seat or a bed.</summary>
public class SettlingTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void An_animal_that_faces_right_stays_upright_on_the_way_into_a_hand()
    {
        var rosa = player.Put<Human>("Rosa", 1200, -280);
        var cat = player.Put<Animal>("OrangeTabbyCat", 700, -280);
        player.Finger.Hold(cat.Position);
        player.Finger.MoveTo(rosa.rightReach!.Position + new Vector3(0, 20, 0));
        player.Wait(0.3);
        player.Finger.Lift();
        Assert.Same(cat, rosa.RightHand!.Thing);
        // A Y near 1 means upright; an animal turned over on the way would show a negative value.
        Assert.InRange(UpOf(cat).Y, 0.9f, 1);
    }

    [Theory]
    [InlineData("Chair", 1)]
    [InlineData("CloudBed", 1)]
    [InlineData("CloudBed", 15)]
    public void A_character_who_is_touched_on_the_way_does_not_jump(string furniture, int frames)
    {
        var spot = player.Furnish(furniture, 1200, -280).GetInChildren<GuestSpot>()!;
        var rosa = player.Put<Human>("Rosa", 800, -280);
        // Dropping it 60 to the side and 40 above the right place leaves a way to go, so after
        // four frames the character belongs to the spot but is still moving there.
        player.Finger.Drag(rosa.Position, spot.DropPositionFor(rosa) + new Vector3(60, 40, 0));
        player.Frames(4);
        Assert.Same(spot, rosa.Holder);
        // Runs a press, the given number of frames and a release as separate steps, so that a jump
        // is noticed at whichever of them it happens.
        foreach (var step in (Action[])[() => player.Finger.Press(rosa.Position), .. Enumerable.Repeat(() => player.Frames(1), frames), player.Finger.Lift])
        {
            var (at, up) = (DrawingOf(rosa).ToWorld.Translation, UpOf(rosa));
            step();
            Assert.InRange(Vector2.Distance(at, DrawingOf(rosa).ToWorld.Translation), 0, 60);
            // The upper limit lies just above 1 because rounding can lift the product of two unit
            // vectors slightly over it.
            Assert.InRange(Vector2.Dot(up, UpOf(rosa)), 0.85f, 1.01f);
        }
    }

    [Fact]
    public void A_child_who_is_swung_into_a_mirrored_chair_keeps_leaning_to_the_same_side()
    {
        var spot = player.Furnish("Chair", 1200, -280, flip: true).GetInChildren<GuestSpot>()!;
        var milo = player.Put<Human>("Milo", 800, -280);
        player.Finger.Hold(milo.Position);
        player.Finger.MoveTo(spot.DropPositionFor(milo), 0.4);
        // Taken before the finger lifts, while the child still leans from the swing; a lean
        // mirrored by the flipped chair would show up as a large turn.
        var up = UpOf(milo);
        player.Finger.Lift();
        Assert.Same(spot, milo.Holder);
        Assert.InRange(Vector2.Dot(up, UpOf(milo)), 0.85f, 1.01f);
    }

    [Fact]
    public void A_person_who_is_lifted_out_of_a_bed_gets_up_gradually()
    {
        var rosa = player.Put<Human>("Rosa", 800, -280);
        player.Furnish("CloudBed", 1200, -280).GetInChildren<GuestSpot>()!.AddChild(rosa, playAnimate: false);
        player.Wait(0.3);
        var finger = player.Stage.Camera!.ToView(rosa.Position.AsVector2());
        player.Finger.Press(finger);
        for (int frame = 0; frame < 25; frame++)
        {
            var up = UpOf(rosa);
            // Pulls the finger away by 12 units a step, 300 in all, so the turn from lying to
            // standing has to spread over many small steps.
            finger.X -= 12;
            player.Finger.MoveTo(finger, 0.03);
            Assert.InRange(Vector2.Dot(up, UpOf(rosa)), 0.85f, 1.01f);
        }
        Assert.InRange(UpOf(rosa).Y, 0.8f, 1);
    }

    [Fact]
    public void A_wish_does_not_flash_up_when_a_character_is_put_to_bed()
    {
        var spot = player.Furnish("CloudBed", 1200, -280).GetInChildren<GuestSpot>()!;
        var rosa = player.Put<Human>("Rosa", 800, -280);
        // The wish exists before the drop, so its bubble could appear for a moment on arrival if
        // the bed did not keep it hidden.
        rosa.Mind.SetWant(Want.Food);
        player.Finger.Drag(rosa.Position, spot.DropPositionFor(rosa));
        Assert.Same(spot, rosa.Holder);
        Assert.False(rosa.mindDialog.IsActive);
    }

    private static SceneObject DrawingOf(Character character) => character.Object.GetInChildren<CarryMotion>()!.Object;

    /// <summary>
    /// TransformNormal ignores the position, and Normalize removes the scale, so only the direction
    /// is left.
    /// </summary>
    private static Vector2 UpOf(Character character) => Vector2.Normalize(Vector2.TransformNormal(Vector2.UnitY, DrawingOf(character).ToWorld));
}
