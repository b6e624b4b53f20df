using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a thing is made of: so it sounds under a finger, so much it swings, and so it behaves in water. Content writes "glass".</summary>
public sealed record Material(string Name, MaterialSounds Sounds, float Swing)
{
    private const string Touch = "touch-";

    public TouchShots<Sound> Shots { get; } = new()
    {
        TouchStart = Sounds.Touch,
        DragStart = Sounds.Lift,
        DragEnd = Sounds.Place,
        Drop = Sounds.Drop,
    };

    /// <summary>A material exists when there are sounds for it.</summary>
    public static Material? Find(SoundLibrary? library, string name) =>
        library?.OfMaterial(name) is { Touch: not null } sounds ? new(name, sounds, SwingOf(name)) : null;

    public static IEnumerable<string> NamesIn(SoundLibrary? library) =>
        (library?.Names ?? []).Where(name => name.StartsWith(Touch)).Select(name => name[Touch.Length..]);

    /// <summary>In the water it stays on top.</summary>
    public bool Floats => Name is not ("metal" or "stone" or "glass");

    /// <summary>How deeply it is squashed when it falls.</summary>
    public float Softness => Name switch
    {
        "plush" or "cloth" or "rubber" => 1.25f,
        "wood" or "metal" or "stone" or "glass" => 0.4f,
        _ => 0.8f,
    };

    /// <summary>The share of its speed with which it jumps up again.</summary>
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
