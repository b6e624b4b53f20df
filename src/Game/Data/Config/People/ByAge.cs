namespace Marigold.Game;

/// <summary>Separate settings for each age group, such as looks or clothes.</summary>
public abstract class ByAge<T> where T : AgedConfig, new()
{
    public T Adult { get; init; } = new() { AgeGroup = AgeGroup.Adult };
    public T Child { get; init; } = new() { AgeGroup = AgeGroup.Child };
    public T Baby { get; init; } = new() { AgeGroup = AgeGroup.Baby };

    protected IEnumerable<T> Ages => [Adult, Child, Baby];

    /// <summary>Returns null for an unknown age group.</summary>
    protected T? Of(int ageGroup) => (AgeGroup)ageGroup switch
    {
        AgeGroup.Adult => Adult,
        AgeGroup.Child => Child,
        AgeGroup.Baby => Baby,
        _ => null,
    };
}

/// <summary>The settings of one age group.</summary>
public abstract class AgedConfig : IAged
{
    public AgeGroup AgeGroup { get; internal init; }
}
