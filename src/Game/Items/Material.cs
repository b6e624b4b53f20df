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

    private static float SwingOf(string name) => name switch
    {
        "cloth" or "paper" or "plush" or "plant" => 1.4f,
        "metal" or "stone" => 0.6f,
        _ => 1,
    };
}
