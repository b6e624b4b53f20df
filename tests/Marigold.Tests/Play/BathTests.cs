/*
 * Drops characters and items on the whale tub and checks where they end up, how the water reacts
 * and whether they remain visible. The constructor furnishes an empty room with the tub, and Bathe
 * drags a newcomer onto it. Bathe returns at once, so tests wait before they look at splashes,
 * rings or a final place. Splashes are counted by their sound and rings by a playing effect on the
 * bather.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The whale tub, and what its water does to characters and items.</summary>
public class BathTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly JacuzziBathtub tub;

    public BathTests() => tub = player.Furnish("WhaleTub", 1100, -240).Get<JacuzziBathtub>()!;

    [Fact]
    public void Bathers_cheer_once_one_second_after_the_bubbles_start()
    {
        // The x and y of each drop decide which part of the tub takes the bather: here the water
        // in the middle twice, the water at the top and the seat.
        var bathers = new[] { Bathe("Rosa", 1000), Bathe("Bo", 900), Bathe("Duck_01", 1435, 80), Bathe("Felix", 1190) };
        player.Wait(1);
        Assert.Equal([tub.centerWaterArea, tub.centerWaterArea, tub.topWaterArea, tub.topSitSpot], bathers.Select(bather => bather.Holder));

        player.Finger.Tap("bubbleUiitem");
        player.Finger.Tap("sakuraUiitem");
        // The second choice has replaced the first, so the cheers counted below belong to the
        // petals.
        Assert.Equal((false, true), (tub.bubbleObject.IsActive, tub.sakuraObject.IsActive));
        int before = Cheers();
        player.Wait(1.2);
        int cheers = Cheers();
        Assert.True(cheers > before);
        // Stopping and starting again at once brings no new cheer, even in 8 seconds. With 3
        // seconds between the two taps further down it does.
        player.Finger.Tap("stopUiitem");
        player.Finger.Tap("bubbleUiitem");
        player.Wait(8);
        Assert.Equal(cheers, Cheers());
        player.Finger.Tap("bubbleUiitem");
        player.Wait(3);
        player.Finger.Tap("bubbleUiitem");
        player.Wait(1.2);
        Assert.True(Cheers() > cheers);

        int Cheers() => player.PlayedSounds.Count(name => name is "giggle" or "pet-happy");
    }

    [Fact]
    public void Water_splashes_and_shows_a_ring_around_bathers()
    {
        var bo = Bathe("Bo", 900);
        Assert.Equal(0, Splashes());
        player.Wait(0.6);
        Assert.Equal(1, Splashes());
        Assert.True(HasRing(bo));

        // Picking Bo up is a second splash and takes the ring away. Letting go at the same place
        // brings him back to the same water.
        player.Finger.Press(bo.Position);
        player.Wait(0.1);
        Assert.Equal(2, Splashes());
        Assert.False(HasRing(bo));
        player.Finger.Lift();
        player.Wait(0.7);
        Assert.True(HasRing(bo) && bo.Holder == tub.centerWaterArea);

        player.Finger.Drag(bo.Position, new Vector3(500, -200, 0));
        player.Wait(1.6);
        Assert.False(HasRing(bo));
        // Out of the tub, the character must no longer be drawn raised or sunk.
        Assert.Equal(0, bo.Axis.LocalPosition.Y, 0.1);
    }

    [Theory]
    [InlineData("Swan_01")]
    [InlineData("Kangaroo_01")]
    public void The_water_ring_does_not_move_when_an_animal_sleeps(string name)
    {
        var animal = (Animal)Bathe(name, 900);
        player.Wait(2.5);
        // Read while the animal is awake and its movement has settled, to compare with the ring
        // while it sleeps.
        float water = RingOf(animal)!.Position.Y;
        animal.LightSleep();
        player.Wait(1);
        Assert.Equal(water, RingOf(animal)!.Position.Y, 0.1f);
        Assert.True(animal.face!.Position.Y > water);
    }

    [Fact]
    public void Water_puts_out_a_fire()
    {
        var rosa = (Resident)player.Put<DraggableObject>("Rosa", 500, -300);
        rosa.Ailments.Set(CharacterStatus.Burned, 30);
        player.Finger.Drag("Rosa", new Vector3(1000, 60, 0));
        player.Wait(2);
        Assert.True(rosa.Ailments.IsWell);
    }

    [Fact]
    public void A_toy_comes_out_of_a_bath_bomb()
    {
        var bomb = Bathe("BathBomb_02", 1000);
        player.Wait(2);
        // The bomb is only hidden, so it can still be asked for its ring. The duck has taken its
        // place as the only child of the water.
        Assert.False(bomb.Object.IsActive);
        Assert.False(HasRing(bomb));
        var duck = Assert.Single(tub.centerWaterArea.ChildObjects);
        Assert.Equal("SqueezeDuck", duck.Object.Name);
        Assert.True(HasRing(duck));
    }

    [Theory]
    [InlineData("SqueezeDuck")]
    [InlineData("WhiteHorse_Baby")]
    public void The_water_takes_what_is_dropped_on_a_seat_but_cannot_sit(string name) =>
        Assert.Equal(tub.centerWaterArea, Bathe(name, 760).Holder);

    [Fact]
    public void Items_and_characters_dropped_on_the_tub_stay_visible()
    {
        string[] names = ["Apple", "BigSpoon_01", "Bo", "AbcBlock", "Soap_01"];
        for (int i = 0; i < names.Length; i++)
        {
            // The five drops are spread from 760 to 1440, over the whole width of the tub.
            var thing = Bathe(names[i], 760 + i * 170, y: 120);
            player.Wait(2.5);
            float foot = thing.GetBasePosition().Y;
            // In the water a thing must not sink to -95 or lower. Anywhere else its foot must be
            // below the tub's position, which is in front of the tub.
            Assert.True(thing.Holder is WaterArea ? thing.Position.Y > -95 : foot < tub.Position.Y, $"{names[i]} is at {thing.Position}, {thing.State}");
        }
    }

    [Theory]
    [InlineData(1250, -155)] // the seat moves him aside first
    [InlineData(1310, -98)]
    public void A_baby_dropped_on_the_back_of_the_tub_falls_in_front_of_it(float x, float y)
    {
        var bo = Bathe("Bo", x, y);
        for (int frame = 0; frame < 25; frame++)
        {
            // A smaller depth is nearer to the viewer. Each frame of the fall is checked, as he
            // could slip behind the tub for just a moment.
            Assert.True(bo.Position.Z < tub.Position.Z, $"behind the tub in frame {frame}");
            player.Frames(1);
        }
    }

    [Fact]
    public void The_red_shoes_of_an_adult_stay_inside_the_blue_tail()
    {
        Assert.Equal(tub.topWaterArea, Bathe("Rosa", 1436, 80).Holder);
        player.Wait(2);
        // A small square at the edge of the tail, turned from room into screen coordinates for the
        // picture.
        var rim = Box.Around(player.Stage.Camera!.ToView(new(1512, 0)), new(30, 30));
        var edge = Enumerable.Range(0, Box.SampleCount).Select(rim.Sample).ToArray();
        for (int i = 0; i < 12; i++)
        {
            player.Wait(0.2);
            // No sampled point may be more red (X) than blue (Z). Twelve looks over 2.4 seconds
            // catch a shoe that pokes out only during part of the movement.
            Assert.All(SoftwareRenderer.ColorsAt(player.Picture, edge), color => Assert.True(color.Z >= color.X));
        }
    }

    [Fact]
    public void The_thoughts_of_an_adult_in_the_tail_stay_on_the_screen()
    {
        var rosa = (Resident)Bathe("Rosa", 1436, 80);
        player.Wait(1);
        // The upper edge of the thought bubble: its position plus the top of its picture.
        float top = rosa.mindDialog.Position.Y + rosa.mindDialog.Get<Sprite>()!.picture!.Bounds.Max.Y;
        Assert.True(rosa.Holder == tub.topWaterArea && top < Floor.HalfScreen);
    }

    private int Splashes() => player.PlayedSounds.Count(name => name == "ripple");

    private static bool HasRing(DraggableObject bather) => RingOf(bather) is not null;

    /// <summary>
    /// An effect that is still attached but has stopped doesn't count as a ring.
    /// </summary>
    private static ParticleEffect? RingOf(DraggableObject bather) =>
        bather.Object.FindAll<ParticleEffect>().Find(effect => effect.Object.Name == "Bathing" && effect.IsPlaying);

    /// <summary>
    /// Here y is the height of the foot: with the default of -40 and a bottom extent of 90 the
    /// finger drags to 50. The start at x = 500 is clear of the tub.
    /// </summary>
    private DraggableObject Bathe(string name, float x, float y = -40)
    {
        var bather = player.Put<DraggableObject>(name, 500, -300);
        player.Finger.Drag(name, new Vector3(x, y + bather.GetBottomExtents(false), 0));
        return bather;
    }
}
