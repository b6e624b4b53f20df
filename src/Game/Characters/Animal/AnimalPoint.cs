using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of an animal's body.</summary>
public sealed class AnimalPoint : BodyPoints
{
    /// <summary>Where a rider sits.</summary>
    public SceneObject? back;

    /// <summary>Where the items come from that the animal produces. If null, they come from the body.</summary>
    public SceneObject? produce;

    /// <summary>Where the animal wears a bow.</summary>
    public SceneObject? breast;
}
