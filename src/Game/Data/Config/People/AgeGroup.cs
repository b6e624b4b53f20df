namespace Marigold.Game;

public enum AgeGroup
{
    Adult,
    Child,
    Baby,
}

/// <summary>Whatever belongs to one age, so that names of looks and clothes written into it are those of that age.</summary>
public interface IAged
{
    AgeGroup AgeGroup { get; }
}
