namespace Marigold.Game;

/// <summary>Whether the sun or the moon stands over the palace.</summary>
public enum DayNightCycle
{
    Day,
    Night,
}
