using Marigold.Engine.Score;
using Marigold.SoundTool;

// Renders the sounds and tunes of content/sound to out/sound/*.wav and prints measurements. Arguments select those whose name or group
// contains one of them.
const string Content = "content/sound";
const string Out = "out/sound";
bool isFound = false;
Directory.CreateDirectory(Out);
Console.WriteLine(Measure.Heading);

foreach (string path in Directory.GetFiles($"{Content}/recipes", "*.txt").Order())
{
    foreach (var effect in Recipes.Read(File.ReadAllText(path)))
    {
        if (IsWanted(effect.Name) || IsWanted(effect.Group))
        {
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

var night = NightArrangement.Read(File.ReadAllText($"{Content}/night.txt"));
foreach (string path in Directory.GetFiles($"{Content}/tunes", "*.txt").Order())
{
    string name = Path.GetFileNameWithoutExtension(path);
    if (IsWanted(name))
    {
        var tune = TuneReader.Read(File.ReadAllText(path));
        Save(name, tune);
        Save(name + "-night", night.Of(tune));
    }
}

if (!isFound)
{
    Console.Error.WriteLine($"No sound, group or tune is called {string.Join(" or ", args)}.");
    return 1;
}
return 0;

bool IsWanted(string name)
{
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
