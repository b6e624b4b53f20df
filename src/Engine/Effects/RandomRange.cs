namespace Marigold.Engine;

/// <summary>A range from which a random number is picked. Content writes "[1, 3]", or "2" for a fixed number.</summary>
public readonly record struct RandomRange(float Min, float Max)
{
    public RandomRange(float always)
        : this(always, always)
    {
    }

    public float Pick(Dice dice) => dice.Range(Min, Max);
}
