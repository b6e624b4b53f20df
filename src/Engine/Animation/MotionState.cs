namespace Marigold.Engine;

/// <summary>One thing to do, such as walking or waving: when it begins, how it moves, how long it lasts and what follows.</summary>
internal sealed class MotionState(string name)
{
    /// <summary>Written instead of the name of the next state: nothing follows.</summary>
    public const string Stay = "stay";

    /// <summary>How long two states blend into each other unless told otherwise.</summary>
    public const float UsualBlend = 0.2f;

    public string Name => name;

    /// <summary>All must hold for the state to be due; without any it only comes when it is played.</summary>
    public Condition[] Conditions { get; set; } = [];

    /// <summary>It only comes between this state and the next one.</summary>
    public string? After { get; set; }

    /// <summary>The state that follows at its end; if none is named, the one that the parameters ask for.</summary>
    public string? Then { get; set; }

    /// <summary>The seconds in which it takes over; if not written <see cref="UsualBlend"/>, or none when it is played by name.</summary>
    public float? Blend { get; set; }
    public float Length { get; set; } = float.PositiveInfinity;
    public bool Loops { get; set; }

    /// <summary>What its layer moves obeys it alone, whatever the layers below do.</summary>
    public bool IsAlone { get; set; }

    /// <summary>The parameter by which it runs faster or slower, or -1.</summary>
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

/// <summary>A movement and the place of its value in the list.</summary>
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
