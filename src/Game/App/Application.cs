namespace Marigold.Game;

/// <summary>The game's name and version.</summary>
public static class Application
{
    public const string ProductName = "Marigold";

    public static string Version { get; } = typeof(Application).Assembly.GetName().Version!.ToString(3);
}
