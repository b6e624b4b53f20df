/*
 * Checks when lamps are drawn and what their light does to the colours of quads. Both tests change
 * the sun or the lamp, draw the stage into the same list and read back its lights, daylight or
 * vertex colours. The constructor places the lamp at the origin, with the sun at its default, full
 * day.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class LightTests
{
    private readonly Stage stage = new();
    private readonly DrawList list = new();
    private readonly DayLight day;
    private readonly Light lamp;

    public LightTests()
    {
        day = stage.Create("sun").Add<DayLight>();
        lamp = stage.Create("lamp").Add<Light>();
    }

    [Fact]
    public void A_lamp_shines_at_night_while_it_is_on_and_in_view()
    {
        Assert.Equal(0, Lamps());
        Assert.Equal(Color.White, list.Daylight);

        day.Intensity = 0.5f;
        Assert.Equal(1, Lamps());
        Assert.True(list.Daylight.B > list.Daylight.R);

        lamp.Enabled = false;
        Assert.Equal(0, Lamps());
        lamp.Enabled = true;
        lamp.Intensity = 0;
        Assert.Equal(0, Lamps());
        lamp.Intensity = 1;
        // The view reaches 640 to the right, so the lamp's circle ends one unit outside it.
        lamp.Position = new(640 + lamp.radius + 1, 0, 0);
        Assert.Equal(0, Lamps());
        lamp.Position = Vector3.Zero;
        // Without a sun there is no night, so the lamp stays dark although it is on and in view.
        day.Object.SetActive(false);
        Assert.Equal(0, Lamps());
    }

    [Fact]
    public void An_item_held_above_the_interface_is_still_lit_by_the_room()
    {
        var pictures = new PictureLibrary(Path.Combine(ContentHome.Find(), "pictures"));
        SceneObject Put(string name, float x, float depth, SortingLayer layer)
        {
            var made = stage.Create(name);
            made.Position = new(x, 0, depth);
            made.Add<SortingGroup>().layer = layer;
            made.Add<Sprite>().picture = pictures.Find("food/Apple");
            return made;
        }
        Put("shelf", 0, 10, SortingLayer.Default);
        Put("button", 0, -500, SortingLayer.Default);
        // Its layer, not its depth, lifts this item above the button, so the quads are shelf 0,
        // button 1 and held 2.
        var held = Put("held", 0, -400, SortingLayer.Focus);

        day.Intensity = 0.5f;
        stage.Drawing.Draw(list);
        Assert.Equal(1, list.Runs[..list.WorldRuns].ToArray().Sum(run => run.Quads));
        // Interface quads stay plain white at night; only the held one carries the room's light in
        // its vertex colours.
        Assert.Equal(uint.MaxValue, ColorOf(1));
        uint underLamp = ColorOf(2);

        held.Position = new(600, 0, -400);
        stage.Drawing.Draw(list);
        uint inTheDark = ColorOf(2);
        Assert.True(Red(underLamp) > 200, $"{underLamp:X}");
        // Out of the lamp's reach only daylight is left; the margin of 1 allows for rounding to a
        // byte.
        Assert.InRange(Red(inTheDark), 255 * list.Daylight.R - 1, 255 * list.Daylight.R + 1);

        day.Intensity = 1;
        stage.Drawing.Draw(list);
        Assert.Equal(uint.MaxValue, ColorOf(2));
    }

    private int Lamps()
    {
        stage.Drawing.Draw(list);
        // A lamp adds four entries to Lights.
        return list.Lights.Count / 4;
    }

    /// <summary>
    /// A quad has four vertices; its first stands for the whole.
    /// </summary>
    private uint ColorOf(int quad) => list.Vertices[quad * 4].Color;

    /// <summary>
    /// Red is the lowest byte of a packed colour.
    /// </summary>
    private static uint Red(uint color) => color & 0xFF;
}
