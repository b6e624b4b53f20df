using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What players do, for those who make the game. It stays on the device: it is only written to the log.</summary>
public static class Statistics
{
    /// <summary>Counts that something happened, such as "World_HatchEgg".</summary>
    public static void Count(string what, params ReadOnlySpan<(string Name, object Value)> details)
    {
        string text = what;
        foreach (var (name, value) in details)
        {
            text += $" {name}={value}";
        }
        Log.Info(text);
    }
}
