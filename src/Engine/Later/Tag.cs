namespace Marigold.Engine;

/// <summary>
/// By what running tweens and delayed calls are found again: a number, a text, or both ("the calls of this component"). Not a slot:
/// many can share one.
/// </summary>
public readonly record struct Tag(int Id, string? Name = null)
{
    public static readonly Tag None;

    public static implicit operator Tag(int id) => new(id);

    public static implicit operator Tag(string name) => new(0, name);
}
