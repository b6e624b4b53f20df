/*
 * Names the time of day that SunMoon asks GameManager to switch to.
 */
namespace Marigold.Game;

public enum DayNightCycle
{
    Day,
    Night,
}
