using System.Numerics;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Machines say what they think of a thing that doesn't belong in them, and it lies in reach again.</summary>
public class RefusalTests
{
    [Theory]
    [InlineData("MagicStove", "keepSpot", "AppleKey", "yuck")]
    [InlineData("MagicJuicer", "keepSpot", "AppleKey", "sour")]
    [InlineData("Cauldron", "keepSpot", "OrangeTabbyCat", "burp")]
    [InlineData("StarAltar", "shrine/keepSpot", "Apple", "sneeze")]
    [InlineData("MagicTheatre", "hook/hangSpot", "Pan_01", "giggle")]
    public void What_a_machine_refuses_it_comments(string name, string mouth, string thing, string heard)
    {
        var player = EmptyRoom.Open();
        player.Furnish(name, 960, -182);
        var spot = player.Get<HoldingSpot>($"{name}/{mouth}");
        var strange = player.Put<DraggableObject>(thing, 1400, -280);
        player.Heard.Clear();
        player.Finger.Drag(thing, spot.PlaceToLetGo(strange), 1);
        player.Wait(1.5);
        Assert.Contains(heard, player.Heard);
        Assert.Equal((null, DraggableMode.Normal), (strange.Holder, strange.DraggableMode));
    }

    [Theory]
    [InlineData("MagicStove", 190)]
    [InlineData("MagicJuicer", 64)]
    public void Its_face_stays_to_be_seen(string name, float face)
    {
        var player = EmptyRoom.Open();
        player.Furnish(name, 960, -182);
        var rosa = player.Put<Human>("Rosa", 1400, -280);
        player.Finger.Drag("Rosa", player.Get<HoldingSpot>($"{name}/keepSpot").PlaceToLetGo(rosa), 1);
        player.Wait(1.5);
        Assert.False(rosa.UiItem.area.Contains(new Vector2(960, face - 182)));
    }
}
