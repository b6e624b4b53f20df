/*
 * Walks the gates on the full game stage through a Player that xUnit builds anew for each test.
 * One test compares the gate data of the whole world without passing through; the others drive the
 * finger and the clock and then read the shared World state. Start or Visit has to come first,
 * because the lookups and World.CurrentArea depend on a loaded area.
 */
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The gates between the areas.</summary>
public class GateTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void Every_gate_leads_to_a_gate_that_leads_back()
    {
        player.Start("Game");
        var gates = player.Object("world").FindAll<WarpGate>();
        Assert.Equal(19, gates.Count);
        foreach (var gate in gates.Where(gate => gate.Object.Parent!.Name != "beanstalk")) // the way back from the beanstalk is the bridge
        {
            var home = gate.GetAreaParent()!;
            // A partner has to match in both directions: each gate names the other's area and the
            // section where the other stands, within 0.01 of the area length, and the partner sits
            // under the door that this gate names as its target.
            Assert.Contains(gates, back =>
                back.GetAreaParent()!.AreaId == gate.warpArea
                && back.warpArea == home.AreaId
                && Math.Abs(SectionOf(back) - gate.warpAreaSection) < 0.01f
                && Math.Abs(SectionOf(gate) - back.warpAreaSection) < 0.01f
                && back.Object.GetInParents<Door>() == gate.targetDoor);
        }
    }

    [Fact]
    public void An_open_door_leads_to_the_next_area_where_the_door_is_open_too()
    {
        player.Start("FrontPalace");
        player.Wait(2);
        player.Finger.Tap((0, -100));
        player.Wait(0.4);
        Assert.Equal(AreaId.FrontPalace, World.CurrentArea!.AreaId);

        // The first tap only opened the door, so it takes a second one to go through.
        player.Finger.Tap((0, -100));
        player.Wait(2);
        Assert.Equal(AreaId.RoyalHall, World.CurrentArea!.AreaId);
        Assert.True(player.Get<Door>("royalHall/frontDoor").IsOn);
        player.Finger.Tap("royalHall/frontDoor/passage");
        player.Wait(2);
        Assert.Equal(AreaId.FrontPalace, World.CurrentArea!.AreaId);
    }

    [Fact]
    public void All_four_lamps_bring_night_and_the_star_bridge()
    {
        player.Visit("TopDeck", 3000);
        var stars = player.Object("topDeck/bridge/stars");
        Light(1, 2, 3, 4);
        player.Wait(1);
        Light(2);
        player.Wait(2);
        // The second tap on lamp 2 puts it out again: the stars vanish with one lamp missing, but
        // the night stays.
        Assert.Equal((true, false), (World.IsNight, stars.IsActive));

        Light(2);
        Assert.True(stars.IsActive);
        // Daybreak must not hide the stars, since they follow the lamps and not the time of day.
        GameManager.SwitchTimeCycle(DayNightCycle.Day, playAnimate: true);
        player.Wait(2.5);
        Assert.True(stars.IsActive);
        Light(3);
        Assert.False(stars.IsActive);
    }

    private void Light(params int[] lamps)
    {
        foreach (int lamp in lamps)
        {
            player.Finger.Tap($"topDeck/bridge/lamp{lamp}");
        }
    }

    /// <summary>
    /// Gives the place as a fraction of the area length, the unit of warpAreaSection: a gate at 500
    /// in an area 2000 long gives 0.25.
    /// </summary>
    private static float SectionOf(WarpGate gate) => gate.Position.X / gate.GetAreaParent()!.AreaLength;
}
