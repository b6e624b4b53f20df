using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a thing is made of, and so what it sounds like under a finger. Content writes "glass".</summary>
public sealed record Material(string Name, MaterialSounds Sounds)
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
        library?.OfMaterial(name) is { Touch: not null } sounds ? new(name, sounds) : null;

    public static IEnumerable<string> NamesIn(SoundLibrary? library) =>
        (library?.Names ?? []).Where(name => name.StartsWith(Touch)).Select(name => name[Touch.Length..]);
}
