/*
 * Renders the game's real sounds and tunes and measures them, then feeds broken texts to the
 * readers to check their error messages. The measuring tests run in parallel and collect faults in
 * a queue, so that one run lists them all instead of stopping at the first. The last test builds a
 * small sound folder of its own and watches the console for the report of a broken tune.
 */
using System.Collections.Concurrent;
using Marigold.Engine;
using Marigold.Engine.Score;
using Marigold.Engine.Synth;

namespace Marigold.Tests;

public class SoundContentTests
{
    public static string Folder { get; } = Path.Combine(ContentHome.Find(), "sound");

    [Fact]
    public void Every_sound_has_its_set_loudness_and_no_clicks_at_its_ends()
    {
        var faults = new ConcurrentQueue<string>();
        Parallel.ForEach(Texts("recipes").SelectMany(text => Recipes.Read(text.Value)), effect =>
        {
            float[] sound = effect.Render(0);
            float peak = sound.Max(Math.Abs);
            // Written as a negation so that NaN, for which any comparison is false, counts as a
            // fault too. The limit 0.8 is 20 * log10(0.8), about -1.9 dB.
            if (!(peak < 0.8))
            {
                faults.Enqueue($"{effect.Name} peaks at {20 * Math.Log10(peak):0.0} dB, more than -2: make its hits longer or softer at the start");
            }
            double loud = Loudness.Of(sound);
            // Two rules: the measured loudness lies within 0.5 dB of the recipe's own value, and
            // between -36 and -17 dB whatever the recipe says.
            if (!(Math.Abs(loud - effect.Loud) < 0.5) || loud is < -36 or > -17)
            {
                faults.Enqueue($"{effect.Name} has {loud} dB");
            }
            // In a loop the first sample follows the last, so the jump between them counts. Any
            // other sound starts from silence and ends in it, so the larger of its two end samples
            // counts.
            float edge = effect.Loop > 0 ? Math.Abs(sound[0] - sound[^1]) : Math.Max(Math.Abs(sound[0]), Math.Abs(sound[^1]));
            float step = sound.Zip(sound.Skip(1), (one, next) => Math.Abs(next - one)).Max();
            // The sound's own largest step between neighbouring samples is the measure: if that is
            // 0.1, an edge of up to 0.07 passes.
            if (!(edge <= step * 0.7))
            {
                faults.Enqueue($"{effect.Name} clicks: {edge}");
            }
        });
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_tune_and_its_night_version_loop_seamlessly()
    {
        var night = NightArrangement.Read(File.ReadAllText(Path.Combine(Folder, "night.txt")));
        var faults = new ConcurrentQueue<string>();
        Parallel.ForEach(Texts("tunes"), text =>
        {
            var day = TuneReader.Read(text.Value);
            foreach (var tune in new[] { day, night.Arrange(day) })
            {
                // Only the last part is rendered, so the seam tested here is the one from its end
                // back to its own start.
                float[][] sides = (tune with { Parts = [tune.Parts[^1]] }).Render();
                foreach (float[] side in sides)
                {
                    float step = side.Zip(side.Skip(1), (one, next) => Math.Abs(next - one)).Max();
                    // Each side must be neither almost silent nor too loud, and the jump at the
                    // seam may not exceed the largest step inside.
                    if (!(side.Max(Math.Abs) is > 0.02f and < 0.6f) || !(Math.Abs(side[0] - side[^1]) <= step))
                    {
                        faults.Enqueue($"{text.Key} at tempo {tune.Tempo}");
                    }
                }
            }
        });
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_material_has_sounds_for_touch_lift_drop_and_place()
    {
        var library = new SoundLibrary(Folder);
        // The materials come from the sound names: "touch-wood" gives "wood". More materials than
        // the six below are allowed, and they need all four sounds as well.
        string[] materials = [.. library.Names.Where(name => name.StartsWith("touch-")).Select(name => name["touch-".Length..])];
        Assert.Empty(new[] { "wood", "cloth", "metal", "glass", "food", "paper" }.Except(materials));
        Assert.All(materials, material =>
        {
            var (touch, lift, drop, place) = library.OfMaterial(material);
            Assert.DoesNotContain(null, new[] { touch, lift, drop, place });
        });
    }

    [Theory]
    [InlineData("[x] loud -20\ntap pop 400 fro 1", "Line 2, 'tap pop 400 fro 1': there is no setting 'fro'")]
    [InlineData("tap\n pip 400", "Line 1, 'tap'")]
    [InlineData("tap pip 400", "there is no instrument 'pip'")]
    [InlineData("hum voice C5 say xa", "a mouth can't say 'x'")]
    [InlineData("hum voice C5 loud -20..-18", "'loud' must be a number, not '-20..-18'")]
    public void A_sound_recipe_error_names_its_line(string text, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => Recipes.Read(text)).Message);

    [Theory]
    [InlineData("beets 3", "Line 1, 'beets 3': there is no setting 'beets'")]
    [InlineData("order A\n[A]\nharp 1 5 8", "Line 3, 'harp 1 5 8': expected one colon in front of the bars")]
    [InlineData("order A\n[A]\nchords: H", "Line 3, 'chords: H': 'H' isn't a chord")]
    [InlineData("order A B\n[A]\nchords: C", "Part [B] is missing or has no chords")]
    [InlineData("order A\n[A]\nchords: C | F | C\nharp: 1 | 5", "In part [A] the bars of 'harp' don't fit the chords")]
    [InlineData("tempo 90", "The order of the parts is missing")]
    public void A_tune_error_names_its_line_or_part(string text, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => TuneReader.Read(text)).Message);

    [Fact]
    public void A_tune_with_a_mistake_is_reported_when_it_is_needed()
    {
        string folder = SmallContent.Write(new() { ["night.txt"] = "", ["recipes/tap.txt"] = "", ["tunes/waltz.txt"] = "tempo 90\nbeets 3" });
        // Console.Error belongs to the whole process, so the old writer is kept and put back in
        // the finally block even if the assertion fails.
        var (errors, console) = (new StringWriter(), Console.Error);
        Console.SetError(errors);
        try
        {
            new SoundLibrary(folder).Find("waltz")!.Prepare();
            // The report may arrive after Prepare has returned, so this polls for it and gives up
            // after a minute.
            Assert.True(SpinWait.SpinUntil(() => errors.ToString().Contains("waltz.txt: Line 2, 'beets 3'"), TimeSpan.FromMinutes(1)));
        }
        finally
        {
            Console.SetError(console);
        }
    }

    /// <summary>
    /// Pairs each file's name, without its folder, with its text. Subfolders aren't searched.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, string>> Texts(string folder) =>
        Directory.GetFiles(Path.Combine(Folder, folder)).Select(path => KeyValuePair.Create(Path.GetFileName(path), File.ReadAllText(path)));
}
