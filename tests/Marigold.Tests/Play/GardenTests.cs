/*
 * Plays gardening with one or two simulated fingers: sowing, watering, picking, digging up,
 * replanting and the use of pots. Soil supplies one side of a shared bed and HoldOver works on it
 * with a packet, can or shovel; tests about later stages put a crop in directly with AddCrop. What
 * has grown is read from the CropSpot, by its crop, its state and its places for produce. Other
 * tests check depth, where a smaller Z is nearer to the viewer, so that things dropped near plants
 * stay within reach.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Soil, seeds, watering and crops.</summary>
public class GardenTests
{
    /// <summary>
    /// A place well to the right of the bed, where a finger can let go without working on the soil.
    /// </summary>
    private static readonly Vector3 Away = new(1500, 100, 0);

    private readonly Player player = EmptyRoom.Open();

    [Fact]
    public void Watered_seeds_grow_and_bear_fruit_repeatedly()
    {
        var soil = Soil("left");
        var seeds = player.Put<Item>("StrawberrySeed", 1400, -250);
        HoldOver("StrawberrySeed", soil, 1.2);
        Assert.Equal((CropType.Strawberry, CropState.Seed), (soil.CurrentCrop, soil.CurrentCropState));
        player.Wait(1);
        // Sowing doesn't use up the packet, and after letting go nobody holds it.
        Assert.True(seeds.Object.IsActive && !seeds.IsHasParent);

        player.Put<Item>("WateringCan_01", 1400, -250);
        HoldOver("WateringCan_01", soil, 8);
        Assert.Equal(CropState.Harvest, soil.CurrentCropState);
        Assert.Equal(["Strawberry", "Strawberry", "Strawberry"], soil.Produces.Select(fruit => fruit!.Object.Name));
        player.Wait(1);

        // Kept before picking, because the place of a picked fruit becomes null.
        var picked = soil.Produces[1]!;
        player.Finger.Drag(picked.Position, Away);
        player.Finger.Tap(soil.Produces[0]!.Position);
        player.Wait(1);
        // The places keep their order: fruit 0 was tapped and fruit 1 dragged away, so only the
        // last is still filled.
        Assert.Equal([false, false, true], soil.Produces.Select(fruit => fruit is not null));
        Assert.Equal((1, null), (picked.Object.LocalScale.Y, picked.Holder));

        // One watering of the harvested plant fills the empty places again.
        soil.WaterCrop(playAnimate: true);
        Assert.DoesNotContain(null, soil.Produces);
    }

    [Fact]
    public void A_tall_plant_can_be_watered_from_above()
    {
        var soil = Soil("left");
        // Mature is the state from which a single watering must lead to the harvest.
        soil.AddCrop(CropType.Tomato, CropState.Mature, playAnimate: false);
        player.Put<Item>("WateringCan_01", 1400, -250);
        player.Finger.Hold("WateringCan_01");
        player.Finger.MoveTo(Away);
        // Much higher than the 90 that HoldOver uses, so the water has to reach the plant from
        // further up.
        player.Finger.MoveTo(soil.Position + new Vector3(48, 200, 0));
        player.Wait(1);
        Assert.Equal(CropState.Harvest, soil.CurrentCropState);
    }

    [Fact]
    public void A_ripe_flower_can_be_pulled_out_and_planted_elsewhere()
    {
        var (left, right) = (Soil("left"), Soil("right"));
        left.AddCrop(CropType.Tulip, CropState.Harvest, playAnimate: false);
        player.Finger.Hold(left.Position + new Vector3(0, 90, 0));
        // The soil is free as soon as the flower is held, before the finger moves; the flower is
        // from then on an item in the same finger.
        Assert.Equal(CropType.None, left.CurrentCrop);
        player.Finger.MoveTo(Away);
        var tulip = player.Get<Item_Plant>("PinkTulip");
        Assert.True(tulip.IsDragging);
        player.Finger.MoveTo(right.Position + new Vector3(0, 60, 0));
        player.Finger.Lift();
        // Short enough that the tulip has a holder but is not yet planted. The lily can then take
        // the place, and the tulip must be released as an ordinary item.
        player.Wait(0.2);
        Assert.Equal(right, tulip.Holder);
        right.AddCrop(CropType.Lily, CropState.Seed, playAnimate: false); // seeds took the place meanwhile
        player.Wait(1);
        Assert.Equal((DraggableMode.Normal, null), (tulip.DraggableMode, tulip.Holder));

        player.Finger.Drag("PinkTulip", left.Position + new Vector3(0, 60, 0));
        player.Wait(1);
        // Once planted, the tulip lives on as the crop of the soil, and its item is switched off.
        Assert.Equal((CropType.Tulip, CropState.Harvest, false), (left.CurrentCrop, left.CurrentCropState, tulip.Object.IsActive));
    }

    /// <summary>
    /// A short tap and a longer press at the point where the flower could be pulled out; as the
    /// finger doesn't move, both must leave it in place.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.7)]
    public void A_ripe_flower_that_is_only_pressed_stays_in_the_soil(double seconds)
    {
        var soil = Soil("left");
        soil.AddCrop(CropType.Tulip, CropState.Harvest, playAnimate: false);
        player.Finger.Press(soil.Position + new Vector3(0, 90, 0));
        player.Wait(seconds);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal((CropType.Tulip, CropState.Harvest), (soil.CurrentCrop, soil.CurrentCropState));
    }

    [Fact]
    public void A_flower_dropped_onto_a_pot_is_planted_in_it()
    {
        var pot = player.Put<Item_PlantPot>("PlantPot_01", 1100, -250);
        player.Put<Item>("Lily", 1400, -250);
        player.Finger.Drag("Lily", pot.Position);
        player.Wait(1);
        // The soil of a pot is a child of the pot's object, the same kind of spot as in a bed.
        Assert.Equal(CropType.Lily, pot.Object.GetInChildren<CropSpot>()!.CurrentCrop);
    }

    [Fact]
    public void Seeds_are_sown_only_when_held_long_enough_over_free_soil()
    {
        var soil = Soil("left");
        player.Put<Item>("LilySeed", 1400, -250);
        // A tenth of a second over free soil is too short, while 1.2 seconds are enough in the
        // first test.
        HoldOver("LilySeed", soil, 0.1);
        player.Wait(1);
        Assert.Equal(CropType.None, soil.CurrentCrop);

        soil.AddCrop(CropType.Rose, CropState.Grown, playAnimate: false);
        // Long enough to sow on free soil, so only the rose can be what prevents it here.
        HoldOver("LilySeed", soil, 1.5);
        Assert.Equal((CropType.Rose, CropState.Grown), (soil.CurrentCrop, soil.CurrentCropState));

        player.Put<Item>("Shovel_01", 1400, -250);
        HoldOver("Shovel_01", soil, 0.8);
        Assert.Equal(CropType.None, soil.CurrentCrop);
    }

    [Fact]
    public void Seeds_are_sown_even_if_another_packet_passes_over_the_soil()
    {
        var soil = Soil("left");
        var aboveSoil = soil.Position + new Vector3(24, 90, 0);
        player.Put<Item>("LilySeed", 1400, -250);
        player.Put<Item>("RoseSeed", 700, -250);
        player.Finger.Hold("LilySeed");
        player.SecondFinger.Hold("RoseSeed");
        player.Finger.MoveTo(aboveSoil, 0.2);
        // The second packet enters and leaves while the first is waiting above the soil. Its
        // leaving must not break off the sowing of the first.
        player.SecondFinger.MoveTo(aboveSoil, 0.1);
        player.SecondFinger.MoveTo(new Vector3(700, 100, 0), 0.1);
        player.Wait(1);
        Assert.Equal(CropType.Lily, soil.CurrentCrop);
    }

    [Fact]
    public void A_packet_that_is_still_pouring_does_not_sow_the_next_soil()
    {
        var (left, right) = (Soil("left"), Soil("right"));
        var seeds = player.Put<Item>("LilySeed", 700, -250);
        player.Finger.Hold("LilySeed");
        player.Finger.MoveTo(left.Position + new Vector3(-30, 90, 0), 0.2);
        // Waits until the pouring has begun. The packet then stays over the right soil for two
        // seconds, yet only the left one may be sown.
        player.Until(() => seeds.IsDoingSomething);
        player.Finger.MoveTo(right.Position + new Vector3(60, 90, 0), 0.2);
        player.Wait(2);
        Assert.Equal((CropType.Lily, CropType.None), (left.CurrentCrop, right.CurrentCrop));
    }

    [Fact]
    public void A_pot_carries_its_crop_along_and_drops_fruit_when_tapped()
    {
        var pot = player.Put<Item_PlantPot>("PlantPot_01", 1100, -250);
        // With a chance of 100 no tap is lost to luck, so twelve taps are plenty for the fruit.
        pot.dropProduceOnClickChance = 100;
        var soil = pot.Object.GetInChildren<CropSpot>()!;
        soil.AddCrop(CropType.Tomato, CropState.Harvest, playAnimate: false);
        // Grips 25 below the middle, to take hold of the pot and not of the tomatoes.
        player.Finger.Drag(pot.Position - new Vector3(0, 25, 0), new Vector3(1300, -250, 0));
        player.Wait(1);
        // A copy, since the places in the soil turn null one by one while the fallen fruit still
        // has to be checked.
        var fruits = soil.Produces.ToArray();
        Assert.NotEmpty(fruits);
        Assert.DoesNotContain(null, fruits);
        for (int i = 0; i < 12 && soil.Produces.Any(fruit => fruit is not null); i++)
        {
            player.Finger.Tap(pot.Position - new Vector3(0, 25, 0));
            player.Wait(1.2);
            foreach (var fallen in fruits.Where(fruit => fruit!.Holder is null))
            {
                fallen!.Position = fallen.Position with { X = 900 }; // otherwise it may cover the pot
            }
        }
        Assert.All(soil.Produces, Assert.Null);
        Assert.All(fruits, fruit => Assert.True(fruit!.Position.Z < pot.Position.Z)); // in front of the pot
    }

    [Theory]
    [InlineData("PlantPot_01")]
    [InlineData("LongPlantPot_01")]
    public void An_item_that_is_no_plant_lands_in_front_of_a_pot(string name)
    {
        var pot = player.Put<Item_PlantPot>(name, 1100, -290);
        var mushroom = player.Put<Item>("Mushroom_01", 800, -290);
        player.Finger.Drag("Mushroom_01", pot.Position + new Vector3(15, 25, 0));
        player.Wait(1);
        // A smaller Z means that the mushroom is visible and can be picked up again.
        Assert.True(mushroom.Position.Z < pot.Position.Z);
    }

    [Fact]
    public void Shoes_that_fall_behind_a_soil_bed_move_in_front()
    {
        float front = Soil("left").Object.Parent!.Position.Y;
        var rosa = player.Put<Human>("Rosa", 1100, -245);
        // The shoes start at -180, higher and thus further back than the bed at -270. Let go
        // there, they would end up behind it.
        var shoes = player.Put<Item>("AdultShoe/Shoes_001", 1100, -180);
        rosa.PutDown(shoes);
        player.Wait(1.5);
        Assert.True(shoes.GetBasePosition().Y < front);
    }

    [Fact]
    public void An_item_that_a_flower_hides_moves_in_front()
    {
        var soil = Soil("left");
        var berry = player.Put<Item>("Strawberry", soil.Position.X, -205);
        // The berry lies there first and the sunflower then comes up before it, so it is the
        // growing that has to bring the berry forward.
        soil.AddCrop(CropType.Sunflower, CropState.Harvest, playAnimate: true);
        player.Wait(1);
        Assert.True(berry.Position.Z < soil.Position.Z);
    }

    private CropSpot Soil(string side)
    {
        // Furnishes the bed only at the first call, so that left and right are two sides of the
        // same bed.
        var bed = player.Stage.Find("SoilBed") ?? player.Furnish("SoilBed", 1100, -270);
        return bed.Find(side)!.Get<CropSpot>()!;
    }

    /// <summary>Holds an item so that its left end, the working one, is over the soil.</summary>
    private void HoldOver(string thing, CropSpot soil, double seconds)
    {
        player.Finger.Hold(thing);
        player.Finger.MoveTo(soil.Position + new Vector3(24, 90, 0), 0.2);
        player.Wait(seconds);
        // Leaves the soil before lifting, so that the item is not dropped onto the bed. The given
        // seconds count from the arrival, after the 0.2 for the way.
        player.Finger.MoveTo(Away, 0.2);
        player.Finger.Lift();
    }
}
