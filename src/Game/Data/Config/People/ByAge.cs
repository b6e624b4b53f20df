namespace Marigold.Game;

/// <summary>What people of each age have of their own: their looks, their clothes.</summary>
public abstract class ByAge<T> where T : AgedConfig, new()
{
    public T Adult { get; init; } = new() { AgeGroup = AgeGroup.Adult };
    public T Child { get; init; } = new() { AgeGroup = AgeGroup.Child };
    public T Baby { get; init; } = new() { AgeGroup = AgeGroup.Baby };

    protected IEnumerable<T> Ages => [Adult, Child, Baby];

    /// <summary>None for an age that doesn't exist.</summary>
    protected T? Of(int ageGroup) => (AgeGroup)ageGroup switch
    {
        AgeGroup.Adult => Adult,
        AgeGroup.Child => Child,
        AgeGroup.Baby => Baby,
        _ => null,
    };
}

/// <summary>What belongs to one of them.</summary>
public abstract class AgedConfig : IAged
{
    public AgeGroup AgeGroup { get; internal init; }
}
