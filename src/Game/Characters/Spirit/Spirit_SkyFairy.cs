using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A fairy who drifts around the area and never leaves it.</summary>
public sealed class Spirit_SkyFairy : Spirit_Fairy
{
    public RandomRange flySpeed = new(1, 5);

    protected override Vector2 PickSpeed(Vector2 least, Vector2 most)
    {
        var dice = Stage.Random;
        return new Vector2(dice.Range(least.X, most.X), dice.Range(least.Y, most.Y)) * flySpeed.Pick(dice);
    }
}
