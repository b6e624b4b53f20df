using Marigold.Engine.Score;

namespace Marigold.Engine;

/// <summary>
/// All sounds of the game by name. They are synthesised from text files when they are first played, which takes a few milliseconds. Each
/// tune also has a version for the night, such as "garden-night" for "garden".
/// </summary>
public sealed class SoundLibrary
{
    private const int Variations = 3;

    /// <summary>Touch sounds have more variations, since they are heard all the time.</summary>
    private const int TouchVariations = 6;
    private const string Night = "-night";

    private readonly Dictionary<string, Sound> sounds = [];
    private readonly List<Sound> touchSounds = [];

    /// <param name="folder">Contains the folders "recipes" and "tunes", and "night.txt".</param>
    public SoundLibrary(string folder)
    {
        foreach (string path in Directory.GetFiles(Path.Combine(folder, "recipes"), "*.txt").Order())
        {
            Read(path, Recipes.Read).ForEach(Add);
        }
        var night = Read(Path.Combine(folder, "night.txt"), NightArrangement.Read);
        foreach (string path in Directory.GetFiles(Path.Combine(folder, "tunes"), "*.txt"))
        {
            AddTune(path, night);
        }
    }

    public IReadOnlyCollection<string> Names => sounds.Keys;

    /// <summary>Finds a sound by name, or returns null.</summary>
    public Sound? Find(string name) => sounds.GetValueOrDefault(name);

    /// <summary>The sounds of items made of this material.</summary>
    public MaterialSounds OfMaterial(string material) =>
        new(Find($"touch-{material}"), Find($"lift-{material}"), Find($"drop-{material}"), Find($"place-{material}"));

    /// <summary>Starts to synthesise the touch sounds in the background, since they are heard at once.</summary>
    public void PrepareTouchSounds() => Task.Run(() => touchSounds.ForEach(static sound => sound.MakeNow()));

    private void Add(Effect effect)
    {
        if (effect.Loop > 0)
        {
            Add(new Sound(effect.Name, staysInMemory: false, 1, effect.Record));
            return;
        }
        bool isTouchSound = effect.Name.StartsWith("touch-");
        var sound = new Sound(effect.Name, staysInMemory: true, isTouchSound ? TouchVariations : Variations, effect.Record);
        Add(sound);
        if (isTouchSound)
        {
            touchSounds.Add(sound);
        }
    }

    private void Add(Sound sound)
    {
        if (!sounds.TryAdd(sound.Name, sound))
        {
            throw new InvalidDataException($"There are two sounds called '{sound.Name}'.");
        }
    }

    private void AddTune(string path, NightArrangement night)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        Add(new Sound(name, staysInMemory: false, 1, _ => Read(path, TuneReader.Read).Record()));
        Add(new Sound(name + Night, staysInMemory: false, 1, _ => night.Arrange(Read(path, TuneReader.Read)).Record()));
    }

    private static T Read<T>(string path, Func<string, T> read)
    {
        try
        {
            return read(File.ReadAllText(path));
        }
        catch (FormatException mistake)
        {
            throw new InvalidDataException($"{path}: {mistake.Message}");
        }
    }
}

/// <summary>The sounds of an item when it is touched, lifted, dropped on the floor or placed on something.</summary>
public readonly record struct MaterialSounds(Sound? Touch, Sound? Lift, Sound? Drop, Sound? Place);
