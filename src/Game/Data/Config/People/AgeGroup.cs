namespace Marigold.Game;

public enum AgeGroup
{
    Adult,
    Child,
    Baby,
}

/// <summary>A record of one age group. The names of looks and clothes in it are those of that age group.</summary>
public interface IAged
{
    AgeGroup AgeGroup { get; }
}
