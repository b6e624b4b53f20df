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
    public void A_wish_does_not_flash_up_when_a_character_is_put_to_bed()
    {
        var spot = player.Furnish("CloudBed", 1200, -280).GetInChildren<GuestSpot>()!;
        var rosa = player.Put<Human>("Rosa", 800, -280);
        rosa.Mind.SetWant(Want.Food);
        player.Finger.Drag(rosa.Position, spot.DropPositionFor(rosa));
        Assert.Same(spot, rosa.Holder);
        Assert.False(rosa.mindDialog.IsActive);
    }
}
