/*
 * Runs a text clock and a clock with hands on a time that starts at 3:04:45 and grows with the
 * stage clock and the minimized seconds.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class ClockTests
{
    [Fact]
    public void Clocks_show_the_real_time_and_change_with_the_minute()
    {
        var player = EmptyRoom.Open();
        double minimized = 0;
        GameData.Open(new(), new(new(2026, 1, 1, 3, 4, 45), () => TimeSpan.FromSeconds(player.Stage.Clock.Now + minimized)));
        GameData.Load(readOnly: true);
        player.Furnish("HenClock", 1100, 0);
        player.Furnish("TallClock", 1500, -182);
        Assert.Equal("3:04", player.Get<Text>("HenClock").text);
        player.Wait(15);
        Assert.Equal("3:05", player.Get<Text>("HenClock").text);
        // At 3:05 the hour hand has turned 3 * 30 + 5 * 0.5 = 92.5 degrees. The minute hand keeps
        // its full turns: 185 minutes * 6 = 1110.
        Assert.Equal(-92.5, player.Object("hourHand").LocalTurn, 0.1);
        Assert.Equal(-1110, player.Object("minuteHand").LocalTurn, 0.5);

        minimized = 1200;
        player.Wait(1);
        Assert.Equal("3:25", player.Get<Text>("HenClock").text);
    }
}
