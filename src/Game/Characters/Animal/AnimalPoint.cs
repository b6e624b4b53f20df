using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of an animal's body.</summary>
public sealed class AnimalPoint : BodyPoints
{
    /// <summary>Here it wears a bow.</summary>
    public SceneObject? breast;
}
