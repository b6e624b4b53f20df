namespace Marigold.Engine;

/// <summary>Something that happens once in a while, never quite regularly: a blink, a look to the side.</summary>
internal readonly record struct Pulse(float Length, float Every, float Late)
{
    /// <summary>The seconds in which a value swells, and in which it fades.</summary>
    private const float Slope = 0.3f;

    public bool IsOn(float time) => Into(time) is >= 0 and var into && into < Length;

    /// <summary>From 0 to 1 and back again, softly.</summary>
    public float Share(float time)
    {
        float into = Into(time);
        float slope = Math.Min(Slope, Length / 2);
        return Ease.Gentle.At(Math.Clamp(Math.Min(into, Length - into) / slope, 0, 1));
    }

    private float Into(float time)
    {
        float turns = (time - Late) / Every;
        float turn = MathF.Floor(turns);
        return (turns - turn) * Every - Chance((int)turn) * (Every - Length);
    }

    /// <summary>A random number from 0 to 1 that is always the same for the same input.</summary>
    private static float Chance(int number)
    {
        uint mixed = (uint)number * 2654435769;
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        return (mixed >> 8) / (float)(1 << 24);
    }
}
