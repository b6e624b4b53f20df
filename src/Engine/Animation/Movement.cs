namespace Marigold.Engine;

/// <summary>How one value changes while a state plays.</summary>
internal abstract class Movement
{
    public abstract float At(in MotionTime moment);
}

/// <summary>Moves from key to key, and stays at the last one.</summary>
internal sealed class Keys(Keys.Key[] keys) : Movement
{
    public readonly record struct Key(float Time, float Value, Ease Ease);

    public override float At(in MotionTime moment)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= moment.Time)
        {
            next++;
        }
        if (next == 0 || next == keys.Length)
        {
            return keys[Math.Max(0, next - 1)].Value;
        }
        ref readonly var from = ref keys[next - 1];
        ref readonly var to = ref keys[next];
        float progress = (moment.Time - from.Time) / (to.Time - from.Time);
        return from.Value + (to.Value - from.Value) * to.Ease.At(progress);
    }
}

/// <summary>Swings between two values in a sine wave, which can fade out towards the end of the state.</summary>
internal sealed class Swing(float from, float to, float period, float late, bool isFading) : Movement
{
    public override float At(in MotionTime moment)
    {
        float wave = MathF.Sin((float)((moment.Clock - late) / period % 1) * MathF.Tau);
        float value = (from + to) / 2 + (to - from) / 2 * wave;
        return isFading ? value * moment.Left * moment.Left : value;
    }
}

/// <summary>Moves to a value and back, once in a while.</summary>
internal sealed class PulseMovement(float value, Pulse pulse) : Movement
{
    public override float At(in MotionTime moment) => value * pulse.StrengthAt(moment.Clock);
}
