/*
 * Checks furniture that holds on to things or swallows them. Each test furnishes an empty room,
 * drops something on the piece with the finger, waits about a second or less for it to settle, and
 * then reads the holder, or what is visible. The waits matter, because letting go starts a
 * movement that the next touch would interrupt.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The hanger, the hat stand, the photo with a missing piece, and the bin.</summary>
public class HangingTests
{
    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void Dragging_the_hanger_takes_off_what_hangs_on_it()
    {
        var hanger = player.Furnish("Hanger", 1300, 100).Get<Hanger>()!;
        var coat = player.Put<Item>("AdultOnesie/Onesies_005", 1000, -300);
        player.Finger.Drag(coat.Position, new Vector3(1300, 60, 0));
        player.Wait(0.7);
        Assert.Equal(hanger.hangSpot, coat.Holder);

        // A locked spot gives nothing away, so the same drag leaves the coat hanging.
        hanger.hangSpot.SwitchControlSpotMode(ControlSpotMode.Lock);
        player.Finger.Drag(hanger.Position, new Vector3(1500, -100, 0));
        Assert.Equal(hanger.hangSpot, coat.Holder);
        hanger.hangSpot.SwitchControlSpotMode(ControlSpotMode.Normal);

        player.Finger.Press(hanger.Position);
        player.Wait(0.4);
        player.Finger.MoveTo(new Vector3(1500, 0, 0));
        // The finger pressed the hanger, but it is the coat that must follow it: the hanger stands
        // at 1300, so an X above 1400 shows that the coat has moved along.
        Assert.True(coat is { IsDragging: true, Holder: null, Position.X: > 1400 });
        player.Finger.Lift();
        player.Wait(1);
        Assert.True(coat is { IsTouching: false, DraggableMode: DraggableMode.Normal });
        // An empty hanger must not catch touches, as there is nothing left to take off.
        Assert.False(hanger.touchArea.Enabled);
    }

    [Theory]
    [InlineData("StrawHat_01")]
    [InlineData("DarkKnightHelm_01")]
    public void A_hat_put_over_the_top_of_a_hat_stand_stays_there(string name)
    {
        var stand = player.Furnish("HatStand", 1100, 0);
        var hat = player.Put<Item>(name, 800, -300);
        player.Finger.Drag(hat.Position, stand.Position);
        Assert.Equal(stand.Get<KeepSpot>(), hat.Holder);
    }

    [Fact]
    public void The_photo_is_complete_while_its_piece_hangs_untouched()
    {
        var frame = player.Furnish("PhotoFrame", 1300, 100).Get<JigsawPhotoFrame>()!;
        player.Put<Item>("Apple", 900, -300);
        player.Finger.Drag("Apple", "PhotoFrame");
        player.Wait(1);
        // The apple comes first to show that the frame doesn't accept just anything as the missing
        // piece.
        Assert.False(frame.jigsawPhotoObject.IsActive);

        var piece = player.Put<Item>("JigsawKey_Egg", 1000, -300);
        player.Finger.Drag("JigsawKey_Egg", "PhotoFrame");
        player.Wait(1);
        Assert.True(frame.jigsawPhotoObject.IsActive);
        player.Finger.Press(piece.Position);
        player.Wait(0.1);
        // A press alone already lifts the piece out, before the finger moves; letting go puts it
        // back.
        Assert.False(frame.jigsawPhotoObject.IsActive);
        player.Finger.Lift();
        player.Wait(1);
        Assert.True(frame.jigsawPhotoObject.IsActive);
        player.Finger.Drag(piece.Position, new Vector3(1000, -200, 0));
        player.Wait(1);
        Assert.False(frame.jigsawPhotoObject.IsActive);
    }

    [Theory]
    [InlineData(40)]
    [InlineData(110)]
    public void The_knight_keeps_a_pointed_hat_that_is_touched(float height)
    {
        var knight = player.Furnish("Knight", 1100, -240).Get<KnightStatue>()!;
        var hat = player.Put<Item>("PartyHat_Yellow", 800, -300);
        player.Finger.Drag(hat.Position, new Vector3(1100, height, 0));
        player.Wait(0.7);
        // The touch aims at the axis of the hat and not at its position. Neither a tap nor a hold
        // without movement may take the hat off.
        player.Finger.Tap(hat.Axis.Position);
        player.Wait(0.7);
        player.Finger.Hold(hat.Axis.Position);
        player.Finger.Lift();
        player.Wait(0.7);
        Assert.Equal(knight.helmHangSpot, hat.Holder);
    }

    [Theory]
    [InlineData("Apple", true)]
    [InlineData("Dish_01", true)]
    [InlineData("Bo", false)]
    [InlineData("OrangeTabbyCat", false)]
    public void The_bin_eats_items_not_characters(string name, bool isEaten)
    {
        player.Furnish("Bin", 1300, -186);
        // Put is asked for the common base type, so that one test covers items and characters.
        var thing = player.Put<DraggableObject>(name, 1000, -300);
        player.Finger.Drag(name, new Vector3(1300, -80, 0));
        player.Wait(0.7);
        Assert.Equal(isEaten, !thing.Object.IsActive);
        Assert.Equal(isEaten, player.PlayedSounds.Contains("gulp"));
        // Whatever is eaten is locked as well as hidden, so it can't be dragged any more; a
        // refused character stays free to move.
        Assert.Equal(isEaten ? DraggableMode.Lock : DraggableMode.Normal, thing.DraggableMode);
    }
}
