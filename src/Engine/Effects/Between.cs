namespace Marigold.Engine;

/// <summary>A number that chance picks between two ends. Content writes "[1, 3]", or "2" when it is always the same.</summary>
public readonly record struct Between(float Least, float Most)
{
    public Between(float always)
        : this(always, always)
    {
    }

    public float Pick(Dice dice) => dice.Range(Least, Most);
}
