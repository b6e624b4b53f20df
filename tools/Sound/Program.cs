/*
 * Goes through the recipes and then the tunes, each in order of file name, and writes and measures
 * what the arguments select. The local functions share two variables: IsWanted records in isFound
 * that something matched, and TextOf notes in file what is being read, so that a FormatException
 * can be reported with its source. The exit code is 1 for such a mistake or if nothing matched.
 */
using Marigold.Engine.Score;
using Marigold.SoundTool;

// Renders the sounds and tunes of content/sound to out/sound/*.wav and prints measurements. Arguments select those whose name or group
// contains one of them.
const string Content = "content/sound";
const string Out = "out/sound";
bool isFound = false;
string file = "";
Directory.CreateDirectory(Out);
Console.WriteLine(Measure.Heading);
try
{
    SaveSounds();
    SaveTunes();
}
catch (FormatException mistake)
{
    Console.Error.WriteLine($"{file}: {mistake.Message}");
    return 1;
}
if (!isFound)
{
    Console.Error.WriteLine($"No sound, group or tune is called {string.Join(" or ", args)}.");
    return 1;
}
return 0;

void SaveSounds()
{
    foreach (string path in Directory.GetFiles($"{Content}/recipes", "*.txt").Order())
    {
        foreach (var effect in Recipes.Read(TextOf(path)).Where(effect => IsWanted(effect.Name) || IsWanted(effect.Group)))
        {
            // Counts down so that variation 0, the only one measured, comes last; its file ends in
            // "-1", that of variation 2 in "-3".
            for (int variation = 2; variation >= 0; variation--)
            {
                float[] sound = effect.Render(variation);
                Wav.Write($"{Out}/{effect.Name}-{variation + 1}.wav", sound);
                if (variation == 0)
                {
                    Print(effect.Name, Measure.Of(sound));
                }
            }
        }
    }
}

void SaveTunes()
{
    // Read even if no tune is wanted, so a mistake in it stops any run.
    var night = NightArrangement.Read(TextOf($"{Content}/night.txt"));
    foreach (string path in Directory.GetFiles($"{Content}/tunes", "*.txt").Order())
    {
        string name = Path.GetFileNameWithoutExtension(path);
        if (IsWanted(name))
        {
            var tune = TuneReader.Read(TextOf(path));
            Save(name, tune);
            Save(name + "-night", night.Arrange(tune));
        }
    }
}

string TextOf(string path)
{
    file = path;
    return File.ReadAllText(path);
}

bool IsWanted(string name)
{
    // Without arguments everything is wanted. Contains heeds case.
    bool isWanted = args.Length == 0 || args.Any(name.Contains);
    isFound |= isWanted;
    return isWanted;
}

void Save(string name, Tune tune)
{
    float[][] sides = tune.Render();
    Wav.Write($"{Out}/{name}.wav", sides);
    Print(name, Measure.OfTune(sides[0], sides[1]));
}

static void Print(string name, Measure measure) => Console.WriteLine($"{name,-17} {measure}");
