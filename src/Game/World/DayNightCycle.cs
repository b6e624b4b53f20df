namespace Marigold.Game;

/// <summary>The time of day.</summary>
public enum DayNightCycle
{
    Day,
    Night,
}
