using Marigold.Engine;

namespace Marigold.Tests;

public class SoundMixerTests
{
    /// <summary>Sounds are made by other threads, and a busy computer takes its time: only what never ends is a fault.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);
    private static readonly SoundLibrary Library = new(SoundContentTests.Folder);

    private readonly Mixer mixer = new();

    [Fact]
    public void Variations_take_turns()
    {
        var tap = Ready("tap");
        List<short[]> heard = [];
        for (int i = 0; i < 6; i++)
        {
            mixer.Shots.PlayShot(tap);
            heard.Add([.. Pull(0.5).SkipWhile(sample => sample == 0).Take(30_000)]);
        }
        for (int i = 1; i < heard.Count; i++)
        {
            Assert.False(heard[i].SequenceEqual(heard[i - 1]));
        }
        Assert.Equal(heard[0], heard[3]);
    }

    [Fact]
    public void A_loop_has_no_gap_and_comes_and_goes_without_a_click()
    {
        var channel = new MixerChannel(mixer);
        channel.Play(Ready("purr-loop"), loop: true);
        short[] start = Pull(0.2);
        short[] first = Pull(3);
        short[] second = Pull(3);
        Assert.Equal(first, second);

        channel.Volume = 0.5f;
        short[] softer = Pull(0.2);
        channel.Play(Ready("magic-loop"), loop: true);
        short[] replaced = Pull(0.2);
        mixer.IsPaused = true;
        short[] paused = Pull(0.2);
        mixer.IsPaused = false;
        short[] resumed = Pull(0.2);
        channel.Play(null, loop: true); // also what was replaced before is over
        short[] end = Pull(0.2);

        int steady = GreatestStep(first);
        Assert.All([start, softer, replaced, paused, resumed, end], part => Assert.InRange(GreatestStep(part), 1, steady * 1.2));
        Assert.All(Pull(0.1), sample => Assert.Equal(0, sample));
        Assert.False(channel.IsPlaying);
    }

    [Fact]
    public void Many_sounds_at_once_stay_clean_and_cost_no_memory()
    {
        Sound[] loud = [Ready("fanfare"), Ready("drop-wood"), Ready("cat"), Ready("splash")];
        short[] stereo = new short[2048];
        Play(100);
        long before = GC.GetAllocatedBytesForCurrentThread();
        int peak = Play(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.InRange(peak, short.MaxValue / 2, short.MaxValue * 0.96);

        int Play(int times)
        {
            int most = 0;
            for (int i = 0; i < times; i++)
            {
                mixer.Shots.PlayShot(loud[i % loud.Length], pan: i % 3 - 1);
                mixer.Shots.PlayShot(loud[i / 2 % loud.Length]);
                mixer.Fill(stereo);
                foreach (short sample in stereo)
                {
                    most = Math.Max(most, Math.Abs((int)sample));
                }
            }
            return most;
        }
    }

    [Fact]
    public void What_is_not_ready_is_left_out_if_it_is_short_and_awaited_if_it_loops()
    {
        Sound splash;
        do
        {
            splash = new SoundLibrary(SoundContentTests.Folder).Find("splash")!;
            mixer.Shots.PlayShot(splash);
            Pull(0.2);
        }
        while (splash.IsReady); // it was made while this thread had to wait: that tells nothing
        Assert.True(SpinWait.SpinUntil(() => splash.IsReady, Patience));
        Assert.All(Pull(0.5), sample => Assert.Equal(0, sample));

        mixer.Music.Play(Library.Find("lullaby"), loop: true);
        Assert.True(mixer.Music.IsPlaying);
        Assert.True(SpinWait.SpinUntil(() => Pull(0.1).Any(sample => sample != 0), Patience));
    }

    [Fact]
    public void Things_are_as_loud_as_the_player_wants_sounds_to_be()
    {
        var stage = new Stage();
        var cat = new SceneObject("cat");
        cat.Add(new AudioSource { clip = Ready("purr-loop"), loop = true, playWhenShown = true });
        stage.Add(cat);
        Assert.NotEqual(0, Loudest());
        stage.Sound.Shots.Volume = 0;
        Loudest();
        Assert.Equal(0, Loudest());

        int Loudest()
        {
            short[] stereo = new short[Mixer.Rate];
            stage.Sound.Fill(stereo);
            return stereo.Max(sample => Math.Abs((int)sample));
        }
    }

    /// <summary>A loop is there only while somebody plays it, however softly.</summary>
    private Sound Ready(string name)
    {
        var sound = Library.Find(name)!;
        if (name.EndsWith("-loop"))
        {
            new MixerChannel(mixer) { Volume = 0 }.Play(sound, loop: true);
            Pull(0.1);
        }
        sound.Prepare();
        Assert.True(SpinWait.SpinUntil(() => sound.IsReady, Patience));
        return sound;
    }

    private short[] Pull(double seconds)
    {
        short[] stereo = new short[(int)(seconds * Mixer.Rate) * 2];
        mixer.Fill(stereo);
        return stereo;
    }

    private static int GreatestStep(short[] stereo)
    {
        int most = 0;
        for (int i = 2; i < stereo.Length; i++)
        {
            most = Math.Max(most, Math.Abs(stereo[i] - stereo[i - 2]));
        }
        return most;
    }
}
