using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One trick of a toy.</summary>
public sealed class ToyEffect
{
    [Main] public List<ActionData> actions = [];

    /// <summary>In percent. Of a toy that has several tricks this is their weight: then it always plays one of them.</summary>
    public float chance = 100;
}
