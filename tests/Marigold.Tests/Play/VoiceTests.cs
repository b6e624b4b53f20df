/*
 * Puts a person into an empty room, provokes a giggle by a tap, a sad hum by an emotion and a yawn
 * by syrup, and checks that the sounds end in the tone for that person; Kim's empty tone demands
 * the plain names.
 */
using Marigold.Game;

namespace Marigold.Tests;

public class VoiceTests
{
    [Theory]
    [InlineData("Otto", "-man")]
    [InlineData("Rosa", "-woman")]
    [InlineData("Bo", "-baby")]
    [InlineData("Kim", "")]
    public void Voices_match_age_and_gender(string name, string tone)
    {
        var player = EmptyRoom.Open();
        var human = player.Put<Human>(name, 1000, -250);
        player.Wait(1);
        player.Finger.Tap(name);
        player.Wait(0.5);
        Assert.Contains("giggle" + tone, player.PlayedSounds);

        human.EmotionDisplay(Emotion.Sad, true);
        Assert.Contains("hum-sad" + tone, player.PlayedSounds);

        player.Put<Item_Food>("Syrup03", 1000, -250).Consumed(human);
        player.Wait(3);
        Assert.Contains("yawn" + tone, player.PlayedSounds);
    }
}
