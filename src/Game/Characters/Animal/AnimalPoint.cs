using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of an animal's body.</summary>
public sealed class AnimalPoint : BodyPoints
{
    /// <summary>Here somebody can ride on it.</summary>
    public SceneObject? back;

    /// <summary>From here comes what it gives, unless that comes from behind.</summary>
    public SceneObject? produce;

    /// <summary>Here it wears a bow.</summary>
    public SceneObject? breast;
}
