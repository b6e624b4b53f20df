using Marigold.Engine;

namespace Marigold.Game;

public sealed class ToyEffect
{
    [Main] public List<ActionData> actions = [];

    /// <summary>In percent. If a toy has several effects, one of them always plays, and this is its weight.</summary>
    public float chance = 100;
}
