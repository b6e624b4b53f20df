using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One trick of a toy.</summary>
public sealed class ToyEffect
{
    [Main] public List<ActionData> actions = [];

    /// <summary>In percent. Of a toy that has several tricks this is their weight: then it always plays one of them.</summary>
    public float chance = 100;

    internal static ToyEffect? Pick(List<ToyEffect> effects, Dice dice)
    {
        float range = effects.Count > 1 ? effects.Sum(effect => effect.chance) : 100;
        float drawn = dice.Range(0, range);
        return effects.Find(effect => (drawn -= effect.chance) <= 0);
    }
}
