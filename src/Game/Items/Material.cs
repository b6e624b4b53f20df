using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What an item is made of: how it sounds, swings, bounces and floats. Content writes the name, such as "glass".</summary>
public sealed record Material(string Name, MaterialSounds Sounds, float Swing)
{
    private const string TouchPrefix = "touch-";

    public TouchShots<Sound> Shots { get; } = new()
    {
        TouchStart = Sounds.Touch,
        DragStart = Sounds.Lift,
        DragEnd = Sounds.Place,
        Drop = Sounds.Drop,
    };

    /// <summary>Finds a material by its name. It exists if the library has sounds for it.</summary>
    public static Material? Find(SoundLibrary? library, string name) =>
        library?.OfMaterial(name) is { Touch: not null } sounds ? new(name, sounds, SwingOf(name)) : null;

    public static IEnumerable<string> NamesIn(SoundLibrary? library) =>
        (library?.Names ?? []).Where(name => name.StartsWith(TouchPrefix)).Select(name => name[TouchPrefix.Length..]);

    /// <summary>Whether items of this material float.</summary>
    public bool Floats => Name is not ("metal" or "stone" or "glass");

    /// <summary>How much items are squashed when they land.</summary>
    public float Softness => Name switch
    {
        "plush" or "cloth" or "rubber" => 1.25f,
        "wood" or "metal" or "stone" or "glass" => 0.4f,
        _ => 0.8f,
    };

    /// <summary>The share of its speed that an item keeps when it bounces.</summary>
    public float Bounce => Name switch
    {
        "rubber" => 0.72f,
        "wood" or "metal" or "glass" => 0.34f,
        "food" or "crisp" or "plant" => 0.28f,
        _ => 0,
    };

    private static float SwingOf(string name) => name switch
    {
        "cloth" or "paper" or "plush" or "plant" => 1.4f,
        "metal" or "stone" => 0.6f,
        _ => 1,
    };
}
