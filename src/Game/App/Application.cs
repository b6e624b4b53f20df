namespace Marigold.Game;

/// <summary>What the game calls itself.</summary>
public static class Application
{
    public const string ProductName = "Marigold";

    public static string Version { get; } = typeof(Application).Assembly.GetName().Version!.ToString(3);
}
