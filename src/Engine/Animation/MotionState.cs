namespace Marigold.Engine;

/// <summary>A state of a motion, such as walking or waving: when it plays, what it animates, how long it lasts and what follows.</summary>
internal sealed class MotionState(string name)
{
    /// <summary>Written in place of the next state if none is to follow.</summary>
    public const string Stay = "stay";

    /// <summary>The default time in seconds for blending into a state.</summary>
    public const float DefaultBlend = 0.2f;

    public string Name => name;

    /// <summary>
    /// All must hold for the state to start by itself. The default state needs none; any other state without conditions only starts by name
    /// or after another one.
    /// </summary>
    public Condition[] Conditions { get; set; } = [];

    /// <summary>If set, the state only plays when this one ends, before the next one.</summary>
    public string? After { get; set; }

    /// <summary>The state that follows at the end; null for the one that the parameters ask for.</summary>
    public string? Then { get; set; }

    /// <summary>The time in seconds for blending into it. If null, <see cref="DefaultBlend"/>, or 0 when it is played by name.</summary>
    public float? Blend { get; set; }
    public float Length { get; set; } = float.PositiveInfinity;
    public bool Loops { get; set; }

    /// <summary>Whether its layer's values replace those of the earlier layers while it plays, instead of adding to them.</summary>
    public bool IsAlone { get; set; }

    /// <summary>The index of the parameter that sets its speed, or -1.</summary>
    public int Speed { get; set; } = -1;

    public Track[] Tracks { get; set; } = [];
    public Swap[] Swaps { get; set; } = [];

    public bool Holds(float[] parameters)
    {
        foreach (var condition in Conditions)
        {
            if (!condition.Holds(parameters))
            {
                return false;
            }
        }
        return true;
    }
}

/// <summary>A movement and the index of the value that it animates.</summary>
internal readonly record struct Track(int Slot, Movement Movement);

internal enum Comparison
{
    IsSet,
    IsNotSet,
    IsAbove,
    IsBelow,
}

internal readonly record struct Condition(int Parameter, Comparison Comparison, float Limit = 0)
{
    public bool Holds(float[] parameters) => Comparison switch
    {
        Comparison.IsSet => parameters[Parameter] != 0,
        Comparison.IsNotSet => parameters[Parameter] == 0,
        Comparison.IsAbove => parameters[Parameter] > Limit,
        _ => parameters[Parameter] < Limit,
    };
}
