using Marigold.Game;

namespace Marigold.Tests;

public class VoiceTests
{
    [Theory]
    [InlineData("Otto", "giggle-man")]
    [InlineData("Rosa", "giggle-woman")]
    [InlineData("Bo", "giggle-baby")]
    [InlineData("Kim", "giggle")]
    public void Everybody_laughs_with_a_voice_of_his_age(string name, string laugh)
    {
        var player = EmptyRoom.Open();
        player.Put<Human>(name, 1000, -250);
        player.Wait(1);
        player.Finger.Tap(name);
        player.Wait(0.5);
        Assert.Contains(laugh, player.Heard);
    }
}
