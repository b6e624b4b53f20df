using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Usage statistics for developers. They stay on the device: they are only written to the log.</summary>
public static class Statistics
{
    /// <summary>Logs an event such as "World_HatchEgg".</summary>
    public static void Count(string eventName, params ReadOnlySpan<(string Name, object Value)> details)
    {
        string text = eventName;
        foreach (var (name, value) in details)
        {
            text += $" {name}={value}";
        }
        Log.Info(text);
    }
}
