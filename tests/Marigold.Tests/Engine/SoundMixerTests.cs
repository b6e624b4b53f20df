/*
 * Renders real sounds from the content folder and judges the mixer by the samples it puts out. A
 * test gets a sound through Ready, which waits until it is rendered, starts it on the mixer, and
 * then takes stereo samples with Pull. Mixer time passes only as samples are taken, so the order
 * of plays and pulls decides what is heard. The sound library is shared by the tests, while each
 * test has a mixer of its own.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class SoundMixerTests
{
    /// <summary>Sounds are rendered on other threads, which can take long on a busy machine.</summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromMinutes(5);
    private static readonly SoundLibrary Library = new(SoundContentTests.Folder);

    private readonly Mixer mixer = new();

    [Fact]
    public void Variations_take_turns()
    {
        var tap = Ready("tap");
        // Leading silence is dropped and the length is fixed, so that two hearings of the same
        // variation compare as equal sample by sample.
        short[] Hear()
        {
            mixer.Shots.PlayShot(tap);
            return [.. Pull(0.5).SkipWhile(sample => sample == 0).Take(30_000)];
        }
        bool AreAllMade() // the first variation can be played while the others are being made
        {
            var (first, second, third) = (Hear(), Hear(), Hear());
            return !first.SequenceEqual(second) && !second.SequenceEqual(third) && !third.SequenceEqual(first);
        }
        Assert.True(SpinWait.SpinUntil(AreAllMade, Timeout));
        List<short[]> heard = [.. Enumerable.Range(0, 6).Select(_ => Hear())];
        for (int i = 1; i < heard.Count; i++)
        {
            Assert.False(heard[i].SequenceEqual(heard[i - 1]));
        }
        // Three variations in turn give 0, 1, 2, 0, 1, 2, so hearings 0 and 3 must match.
        Assert.Equal(heard[0], heard[3]);
    }

    [Fact]
    public void A_sound_that_starts_twice_at_once_is_not_louder()
    {
        var purr = Ready("purr-loop"); // has a single variation
        mixer.Shots.PlayShot(purr);
        // Pulling four seconds also plays the first shot out, so it doesn't add to the two that
        // follow.
        int peak = Pull(4).Max();
        mixer.Shots.PlayShot(purr);
        mixer.Shots.PlayShot(purr);
        Assert.Equal(peak, Pull(4).Max());
    }

    [Fact]
    public void Loops_have_no_gaps_and_start_and_end_without_clicks()
    {
        var channel = new MixerChannel(mixer);
        channel.Play(Ready("purr-loop"), loop: true);
        short[] start = Pull(0.2);
        short[] first = Pull(3);
        short[] second = Pull(3);
        // This holds only while 3 seconds are a whole number of rounds of the loop; a sound of
        // another length would fail here without having a gap.
        Assert.Equal(first, second);

        channel.Volume = 0.5f;
        short[] softer = Pull(0.2);
        channel.Play(Ready("magic-loop"), loop: true);
        short[] replaced = Pull(0.2);
        mixer.IsPaused = true;
        short[] paused = Pull(0.2);
        mixer.IsPaused = false;
        short[] resumed = Pull(0.2);
        channel.Play(null, loop: true); // this also ends the sound that was replaced before
        short[] end = Pull(0.2);

        int steady = GreatestStep(first);
        // A click is a jump between neighbouring samples, so no part may step much further than
        // the steady loop does. The lower bound of 1 makes sure that a part isn't just silence.
        Assert.All([start, softer, replaced, paused, resumed, end], part => Assert.InRange(GreatestStep(part), 1, steady * 1.2));
        Assert.All(Pull(0.1), sample => Assert.Equal(0, sample));
        Assert.False(channel.IsPlaying);
    }

    [Fact]
    public void Many_sounds_at_once_neither_clip_nor_allocate()
    {
        Sound[] loud = [Ready("fanfare"), Ready("drop-wood"), Ready("cat"), Ready("splash")];
        short[] stereo = new short[2048];
        // An unmeasured run comes first, so that what is allocated once, on first use, isn't
        // counted.
        Play(100);
        long before = GC.GetAllocatedBytesForCurrentThread();
        int peak = Play(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // The lower bound proves that the mix is really loud; the upper one keeps it below the
        // limit of a sample, where it would be cut off.
        Assert.InRange(peak, short.MaxValue / 2, short.MaxValue * 0.96);

        int Play(int times)
        {
            int most = 0;
            for (int i = 0; i < times; i++)
            {
                // The pan goes through -1, 0 and 1. The second shot changes half as often: round 2
                // plays sound 2 at pan 1 and sound 1 without a pan.
                mixer.Shots.PlayShot(loud[i % loud.Length], pan: i % 3 - 1);
                mixer.Shots.PlayShot(loud[i / 2 % loud.Length]);
                mixer.Fill(stereo);
                foreach (short sample in stereo)
                {
                    // The cast is needed because Math.Abs throws for a short of -32768.
                    most = Math.Max(most, Math.Abs((int)sample));
                }
            }
            return most;
        }
    }

    [Fact]
    public void An_unrendered_sound_is_skipped_but_a_loop_starts_when_ready()
    {
        Sound splash;
        do
        {
            // A new library has nothing rendered yet, unlike the shared one, so each try has a
            // chance to play the sound too early.
            splash = new SoundLibrary(SoundContentTests.Folder).Find("splash")!;
            mixer.Shots.PlayShot(splash);
            Pull(0.3);
        }
        while (splash.IsReady); // it was rendered before it could be skipped: try again
        Assert.True(SpinWait.SpinUntil(() => splash.IsReady, Timeout));
        // The sound is ready by now, yet the shot that was skipped must not be made up for.
        Assert.All(Pull(0.5), sample => Assert.Equal(0, sample));

        mixer.Music.Play(Library.Find("lullaby"), loop: true);
        Assert.True(mixer.Music.IsPlaying);
        Assert.True(SpinWait.SpinUntil(() => Pull(0.1).Any(sample => sample != 0), Timeout));
    }

    [Fact]
    public void Audio_sources_follow_the_sound_volume_setting()
    {
        var stage = new Stage();
        var cat = new SceneObject("cat");
        cat.Add(new AudioSource { clip = Ready("purr-loop"), loop = true, playWhenShown = true });
        stage.Add(cat);
        Assert.NotEqual(0, Loudest());
        stage.Sound.Shots.Volume = 0;
        // The half second in which the volume changes is thrown away; silence is demanded of the
        // next one.
        Loudest();
        Assert.Equal(0, Loudest());

        int Loudest()
        {
            // Two samples make up one moment of stereo, so Rate samples last half a second.
            short[] stereo = new short[Mixer.Rate];
            stage.Sound.Fill(stereo);
            return stereo.Max(sample => Math.Abs((int)sample));
        }
    }

    /// <summary>A loop is only kept while a channel plays it, even if silently.</summary>
    private Sound Ready(string name)
    {
        var sound = Library.Find(name)!;
        if (name.EndsWith("-loop"))
        {
            new MixerChannel(mixer) { Volume = 0 }.Play(sound, loop: true);
            Pull(0.1);
        }
        sound.Prepare();
        Assert.True(SpinWait.SpinUntil(() => sound.IsReady, Timeout));
        return sound;
    }

    private short[] Pull(double seconds)
    {
        // Doubling after the cast keeps the length even, so that the buffer holds whole left and
        // right pairs.
        short[] stereo = new short[(int)(seconds * Mixer.Rate) * 2];
        mixer.Fill(stereo);
        return stereo;
    }

    private static int GreatestStep(short[] stereo)
    {
        int most = 0;
        for (int i = 2; i < stereo.Length; i++)
        {
            // Left and right alternate, so the previous sample of the same side is two places
            // back. The subtraction is done in int and can't overflow.
            most = Math.Max(most, Math.Abs(stereo[i] - stereo[i - 2]));
        }
        return most;
    }
}
