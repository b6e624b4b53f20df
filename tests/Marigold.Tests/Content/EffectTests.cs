/*
 * Plays the game's particle effects on a bare stage and judges them by the number of quads drawn.
 * ReadEffects loads the templates, Show puts a copy of one on the stage, and QuadsAfter advances
 * some frames and counts. The count covers the whole stage, so a test has to remove or hide an
 * effect before it measures another.
 */
using System.Numerics;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class EffectTests
{
    private readonly Stage stage = new();
    private readonly DrawList list = new();

    [Fact]
    public void Every_effect_draws_something_and_ends_unless_it_loops()
    {
        var templates = ReadEffects(out var names, out var problems);
        foreach (string name in names)
        {
            var effect = Show(templates, name);
            bool isOver = false;
            effect.Finished.Add(_ => isOver = true);
            int most = 0;
            // Ends early once the effect has finished; a looping one runs for all 300 frames.
            for (int frame = 0; frame < 300 && !isOver; frame++)
            {
                most = Math.Max(most, QuadsAfter(1));
            }
            Assert.True(most > 0, $"{name} shows nothing");
            // Exactly one of the two must hold: the effect has ended, or it loops.
            Assert.True(isOver != effect.loop, $"{name} {(isOver ? "ends" : "doesn't end")}");

            effect.Stop();
            // Particles already in flight get time to fade before the effect has to report its
            // end.
            QuadsAfter(300);
            Assert.True(isOver && !effect.IsPlaying, $"{name} goes on after it was stopped");
            // Otherwise its quads would be counted for the next effect.
            effect.Object.Destroy();
        }
        Assert.Equal("", problems.ToString());
        // Without any names the loop would check nothing and the test would pass.
        Assert.NotEmpty(names);
    }

    [Fact]
    public void A_one_shot_effect_finishes_with_its_last_particle()
    {
        var templates = ReadEffects(out _, out _);
        var effect = Show(templates, "Stars");
        int givenBack = 0;
        effect.Finished.Add(done =>
        {
            givenBack++;
            // Draws without advancing: at the moment of the report no particle may be left.
            Assert.Equal(0, QuadsAfter(0));
            done.Object.SetActive(false);
        });
        QuadsAfter(60);
        Assert.Equal(1, givenBack);

        // The pool reuses it, and its area is left while stars still fly. They must be gone when the player returns.
        effect.Object.SetActive(true);
        Assert.True(QuadsAfter(5) > 5);
        effect.Object.SetActive(false);
        effect.Object.SetActive(true);
        Assert.Equal(0, QuadsAfter(5));
        QuadsAfter(60);
        Assert.Equal(2, givenBack);
    }

    [Fact]
    public void Stopping_an_effect_stops_its_parts_and_can_clear_them()
    {
        var templates = ReadEffects(out _, out _);
        var fire = Show(templates, "Burning");
        var sparks = fire.Object.Find("sparks")!.Get<ParticleEffect>()!;
        int burning = QuadsAfter(60);

        fire.Stop();
        Assert.False(fire.IsPlaying || sparks.IsPlaying);
        // Without clearing, sparks in flight remain for a while, but no new ones replace them.
        Assert.InRange(QuadsAfter(6), 1, burning - 1);
        Assert.Equal(0, QuadsAfter(60));

        fire.Play();
        // Starting the parent starts its parts again.
        Assert.True(sparks.IsPlaying);
        Assert.True(QuadsAfter(30) > 0);
        fire.Stop(clear: true);
        // Clearing removes the particles at once, before another frame passes.
        Assert.Equal(0, QuadsAfter(0));
    }

    [Fact]
    public void An_effect_that_was_started_once_does_not_continue_after_it_was_hidden()
    {
        var templates = ReadEffects(out _, out _);
        var fire = Show(templates, "Burning");
        // Showing the object again would otherwise restart the effect by itself.
        fire.playWhenShown = false;
        fire.Play();
        Assert.True(QuadsAfter(30) > 0);

        fire.Object.SetActive(false);
        fire.Object.SetActive(true);
        Assert.Equal(0, QuadsAfter(30));
    }

    [Fact]
    public void Effects_leave_the_games_random_numbers_unchanged()
    {
        var templates = ReadEffects(out _, out _);
        // No effect runs on this second stage. Had the confetti drawn from the other stage's
        // random numbers, the next ones would differ.
        var quiet = new Stage();
        Show(templates, "Confetti");
        QuadsAfter(30);
        Assert.Equal(quiet.Random.Range(0, 1 << 30), stage.Random.Range(0, 1 << 30));
    }

    [Fact]
    public void Touch_effects_end_and_status_effects_loop()
    {
        var templates = ReadEffects(out _, out _);
        TouchShots<TemplateRef>[] all = [HumanConfig.ShotEffect, AnimalConfig.ShotEffect, SpiritConfig.ShotEffect, ItemConfig.ShotEffect];
        foreach (var shots in all)
        {
            // Goes through the properties by reflection, so a newly added shot is checked too;
            // OfType skips those that are null.
            foreach (var shot in shots.GetType().GetProperties().Select(shot => shot.GetValue(shots)).OfType<TemplateRef>())
            {
                Assert.True(templates.Find<ParticleEffect>(shot.Name) is { loop: false }, $"{shots.GetType().Name}: {shot}");
            }
        }
        StatusConfig[] lasting = [HumanConfig.Status, AnimalConfig.Status];
        foreach (var status in lasting.SelectMany(all => new[] { all.Burned, all.Frozen, all.Poisoned, all.Sick }))
        {
            Assert.True(templates.Find<ParticleEffect>(status.EnhanceEffect!.Name) is { loop: true }, status.EnhanceEffect.Name);
        }
    }

    private ParticleEffect Show(Templates templates, string name) =>
        stage.Copy(templates.Find(name)!, null, Vector3.Zero, 0).Get<ParticleEffect>()!;

    /// <summary>
    /// Passing 0 counts the current state without advancing. Each quad has four vertices.
    /// </summary>
    private int QuadsAfter(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            stage.Advance();
        }
        stage.Drawing.Draw(list);
        return list.Vertices.Count / 4;
    }

    /// <summary>
    /// Lists the top-level entries of the files in effects, apart from "each". The problems are the
    /// reader's own object, so they also include what is found after this returns.
    /// </summary>
    private static Templates ReadEffects(out List<string> names, out Problems problems)
    {
        var reader = new RecordReader(new ContentFolder(ContentHome.Find()))
        {
            Pictures = new PictureLibrary(Path.Combine(ContentHome.Find(), "pictures")),
        };
        problems = reader.Problems;
        names =
        [
            .. reader.Content.Files
                .Where(file => file.StartsWith("effects/"))
                .SelectMany(file => reader.Content.Find(file)!.Entries)
                .Select(entry => entry.Key)
                .Where(name => name != "each"),
        ];
        return new Templates(reader);
    }
}
