namespace Marigold.Engine;

/// <summary>
/// Identifies running tweens and delayed calls: by a number, a name, or a component's ID together with a name. Several can share a
/// tag.
/// </summary>
public readonly record struct Tag(int Id, string? Name = null)
{
    public static implicit operator Tag(int id) => new(id);

    public static implicit operator Tag(string name) => new(0, name);
}
