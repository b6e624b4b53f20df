using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A fairy who drifts around the area and never leaves it.</summary>
public sealed class Spirit_SkyFairy : Spirit_Fairy
{
    public RandomRange flySpeed = new(1, 5);

    protected override Vector2 PickSpeed(Vector2 min, Vector2 max)
    {
        var dice = Stage.Random;
        return new Vector2(dice.Range(min.X, max.X), dice.Range(min.Y, max.Y)) * flySpeed.Pick(dice);
    }
}
