/*
 * Checks the change between day and night in the kitchen: the sun and moon disc, the daylight, the
 * lamps and the music. The constructor starts each test by day through Begin, which sets the cycle
 * in the game data and then starts the area. The tests tap the disc or call the switch directly.
 * They then compare Cycle, which changes at once, with Daylight, which follows over about two
 * seconds.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class DayNightTests
{
    private readonly Player player = new(GameStage.Open());

    public DayNightTests() => Begin(DayNightCycle.Day);

    private static DayNightCycle Cycle => GameData.World.Cycle;
    private static float Daylight => World.CurrentArea!.mainLight!.Intensity;

    [Fact]
    public void Tapping_the_sun_starts_the_night_and_the_moon_the_day()
    {
        player.Finger.Tap("sun");
        Assert.Equal(DayNightCycle.Night, Cycle);

        player.Wait(1);
        Assert.InRange(Daylight, 0.6f, 0.95f);
        player.Wait(0.6);
        // Only 1.6 seconds after the sunset the change is still under way, so this tap must have
        // no effect. The same tap works at 2.2 seconds.
        player.Finger.Tap("moon");
        Assert.Equal(DayNightCycle.Night, Cycle);

        player.Wait(0.6);
        Assert.InRange(Daylight, 0.4f, 0.6f);
        Assert.Equal("kitchen-night", World.CurrentArea!.GetMusic()!.Name);
        Assert.Equal(1, player.Get<Light>("lamp").Intensity);
        Assert.True(player.Object("stars").IsActive);
        Assert.Equal(World.CurrentArea.nightSkyColor, World.CurrentArea.sky!.color);

        player.Finger.Tap("moon");
        player.Wait(2.2);
        Assert.Equal((DayNightCycle.Day, 1), (Cycle, Daylight));
        Assert.Equal(0, player.Get<Light>("lamp").Intensity);
        Assert.False(player.Object("stars").IsActive);
        Assert.Equal(0, player.Object("sunMoon").LocalTurn);

        // It is day already, so this call must do nothing; the sound of daybreak has been played
        // just once, by the tap on the moon.
        GameManager.SwitchTimeCycle(DayNightCycle.Day, playAnimate: true);
        Assert.Single(player.PlayedSounds, "day-breaks");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Turning_a_lamp_off_at_night_darkens_the_room(double secondsAfterSunset)
    {
        Begin(DayNightCycle.Night);
        // The night with its lamps lit is measured in a run of its own, then the kitchen starts
        // again by day.
        float allLit = Daylight;
        Begin(DayNightCycle.Day);

        player.Finger.Tap("sun");
        player.Wait(secondsAfterSunset);
        player.Finger.Tap("lightSwitch");
        player.Wait(2.5);
        Assert.False(player.Get<PropLight>("lamp").IsOn);
        // The room loses exactly the lamp's own share of the light.
        Assert.Equal(allLit - player.Get<PropLight>("lamp").lightIntensity, Daylight, 0.001f);

        player.Finger.Tap("lamp");
        Assert.Equal(allLit, Daylight, 0.001f);
    }

    [Fact]
    public void Leaving_at_dusk_makes_it_night_in_every_area()
    {
        player.Finger.Tap("sun");
        player.Wait(0.5);
        // The visits fall within the two seconds of the change, yet each area must show the
        // finished night, including the kitchen where it began.
        foreach (var area in new[] { AreaId.Garden, AreaId.Kitchen })
        {
            player.Get<World>("world").SwitchArea(area);
            player.Wait(0.1);
            var disc = World.CurrentArea!.Object.GetInChildren<SunMoon>()!;
            Assert.InRange(Daylight, 0.4f, 0.6f);
            Assert.Equal(World.CurrentArea.nightSkyColor, World.CurrentArea.sky!.color);
            Assert.Equal(180, MathF.Abs(disc.Object.LocalTurn));
            Assert.Equal((false, true), (disc.SunUiItem.Enabled, disc.MoonUiItem.Enabled));
        }
    }

    [Fact]
    public void A_locked_sun_does_not_set()
    {
        var disc = player.Get<SunMoon>("sunMoon");
        disc.Lock();
        player.Finger.Tap("sun");
        // The lock holds against a direct call as well as a tap.
        disc.SwitchTimeCycle(DayNightCycle.Night, playAnimate: true);
        Assert.Equal(DayNightCycle.Day, Cycle);
        disc.Unlock();
        disc.SwitchTimeCycle(DayNightCycle.Night, playAnimate: false);
        Assert.Equal(DayNightCycle.Night, Cycle);
    }

    [Fact]
    public void A_lamp_reports_every_state_set_but_lights_the_room_only_once()
    {
        Begin(DayNightCycle.Night);
        var lamp = player.Get<PropLight>("lamp");
        float lit = Daylight;
        var changes = new List<bool>();
        lamp.OnSetLightState.Add(changes.Add);
        lamp.SetLightState(true);
        lamp.SetLightState(true);
        // Setting a lit lamp again must not add its light a second time, although both calls are
        // reported to the listener.
        Assert.Equal(lit, Daylight);
        lamp.SetLightState(false);
        Assert.Equal([true, true, false], changes);
    }

    private void Begin(DayNightCycle cycle)
    {
        // Has to be set before the start, so that the area opens in this cycle without a change
        // being played.
        GameData.World.Cycle = cycle;
        player.Start("Kitchen");
        player.Wait(0.2);
    }
}
