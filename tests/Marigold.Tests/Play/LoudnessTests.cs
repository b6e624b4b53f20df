using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class LoudnessTests
{
    [Fact]
    public void Drumming_fingers_grow_softer_and_a_lesson_is_heard_over_them()
    {
        var player = EmptyRoom.Open();
        player.Wait(1);
        GameManager.PlayMusic(null, force: true);
        var knock = GameContent.Sounds.Find("hatch-tap")!;
        knock.Prepare();
        Assert.True(SpinWait.SpinUntil(() => knock.IsReady, TimeSpan.FromMinutes(5)));
        Listen(2);

        int first = Loudest(lesson: false);
        int drummed = 0;
        for (int i = 0; i < 30; i++)
        {
            drummed = Loudest(lesson: false);
        }
        int said = Loudest(lesson: true);
        int besideIt = Loudest(lesson: false);

        Assert.InRange(drummed, first * 0.2, first * 0.8);
        Assert.InRange(said, first * 0.75, first * 1.35);
        Assert.InRange(besideIt, 1, drummed * 0.7);

        int Loudest(bool lesson)
        {
            GameManager.PlayShotSound(knock, lesson);
            return Listen(0.1f);
        }

        int Listen(float seconds)
        {
            player.Wait(seconds);
            short[] stereo = new short[(int)(seconds * Mixer.Rate) * 2];
            player.Stage.Sound.Fill(stereo);
            return stereo.Max(sample => Math.Abs((int)sample));
        }
    }
}
