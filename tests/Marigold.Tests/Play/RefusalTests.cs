/*
 * Drags unsuitable things onto machines in an empty room and checks the sound that follows, that
 * the thing ends up loose and draggable, and that a character doesn't hide the machine's face. The
 * end of each drag comes from the machine's own holding spot, so the thing is let go just where
 * the spot would take it.
 */
using System.Numerics;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Machines comment on items that they refuse, and leave them in reach.</summary>
public class RefusalTests
{
    [Theory]
    [InlineData("MagicStove", "keepSpot", "AppleKey", "yuck")]
    [InlineData("MagicJuicer", "keepSpot", "AppleKey", "sour")]
    [InlineData("Cauldron", "keepSpot", "OrangeTabbyCat", "burp")]
    [InlineData("StarAltar", "shrine/keepSpot", "Apple", "sneeze")]
    [InlineData("MagicTheatre", "hook/hangSpot", "Pan_01", "giggle")]
    public void Machines_comment_on_refused_items(string name, string mouth, string thing, string heard)
    {
        var player = EmptyRoom.Open();
        player.Furnish(name, 960, -182);
        var spot = player.Get<HoldingSpot>($"{name}/{mouth}");
        var strange = player.Put<DraggableObject>(thing, 1400, -280);
        // Forgets the sounds made while setting up, so that the comment can only come from the
        // drag.
        player.PlayedSounds.Clear();
        player.Finger.Drag(thing, spot.DropPositionFor(strange), 1);
        player.Wait(1.5);
        Assert.Contains(heard, player.PlayedSounds);
        Assert.Equal((null, DraggableMode.Normal), (strange.Holder, strange.DraggableMode));
    }

    [Theory]
    [InlineData("MagicStove", 190)]
    [InlineData("MagicJuicer", 64)]
    public void A_refused_character_does_not_cover_the_machines_face(string name, float face)
    {
        var player = EmptyRoom.Open();
        player.Furnish(name, 960, -182);
        var rosa = player.Put<Human>("Rosa", 1400, -280);
        player.Finger.Drag("Rosa", player.Get<HoldingSpot>($"{name}/keepSpot").DropPositionFor(rosa), 1);
        player.Wait(1.5);
        // The face is given as a height above the machine, which stands at -182: 190 gives y = 8
        // for the stove, and 64 gives -118 for the juicer.
        Assert.False(rosa.UiItem.area.Contains(new Vector2(960, face - 182)));
    }
}
