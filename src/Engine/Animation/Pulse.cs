namespace Marigold.Engine;

/// <summary>Something that happens once in a while, at irregular intervals, such as a blink. All times are in seconds.</summary>
internal readonly record struct Pulse(float Length, float Every, float Late)
{
    /// <summary>The longest time in which a value fades in, or out.</summary>
    private const float Slope = 0.3f;

    public bool IsOn(double time) => TimeInPulse(time) is >= 0 and var elapsed && elapsed < Length;

    /// <summary>The strength of the pulse, which fades from 0 to 1 and back.</summary>
    public float StrengthAt(double time)
    {
        float elapsed = TimeInPulse(time);
        float slope = Math.Min(Slope, Length / 2);
        return Ease.Gentle.At(Math.Clamp(Math.Min(elapsed, Length - elapsed) / slope, 0, 1));
    }

    private float TimeInPulse(double time)
    {
        double cycles = (time - Late) / Every;
        double cycle = Math.Floor(cycles);
        return (float)(cycles - cycle) * Every - RandomFraction((int)cycle) * (Every - Length);
    }

    /// <summary>A random number from 0 to 1 that is always the same for the same input.</summary>
    private static float RandomFraction(int number)
    {
        uint mixed = (uint)number * 2654435769;
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        return (mixed >> 8) / (float)(1 << 24);
    }
}
