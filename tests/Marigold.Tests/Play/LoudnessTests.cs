/*
 * Measures loudness as the highest sample in the mixed sound while one knock is played in an empty
 * room: once alone, thirty times in quick succession, and once at half volume. Music is stopped
 * and earlier sound is played out first, so that the knock alone sets the peak.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class LoudnessTests
{
    [Fact]
    public void Volume_follows_the_square_of_the_setting_and_not_the_tapping_speed()
    {
        var player = EmptyRoom.Open();
        player.Wait(1);
        GameManager.PlayMusic(null, force: true);
        var knock = GameContent.Sounds.Find("hatch-tap")!;
        knock.Prepare();
        Assert.True(SpinWait.SpinUntil(() => knock.IsReady, TimeSpan.FromMinutes(5)));
        Listen(2);

        int first = Loudest();
        int drummed = 0;
        for (int i = 0; i < 30; i++)
        {
            drummed = Loudest();
        }
        GameData.Setting.AudioSoundVolume = 0.5f;
        GameManager.TriggerEvent(GameEvent.UpdateAudioVolume);
        Listen(1);
        int half = Loudest();

        Assert.InRange(drummed, first * 0.75, first * 1.35);
        // Half the setting squared is 0.5 * 0.5 = 0.25, so the peak should be about a quarter of
        // the first.
        Assert.InRange(half, first * 0.2, first * 0.3);

        int Loudest()
        {
            GameManager.PlayShotSound(knock);
            return Listen(0.1f);
        }

        int Listen(float seconds)
        {
            player.Wait(seconds);
            // Stereo needs two samples per moment, hence the factor 2.
            short[] stereo = new short[(int)(seconds * Mixer.Rate) * 2];
            player.Stage.Sound.Fill(stereo);
            // The cast to int matters because Math.Abs throws on the lowest short, -32768.
            return stereo.Max(sample => Math.Abs((int)sample));
        }
    }
}
