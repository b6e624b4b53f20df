namespace Marigold.Engine;

/// <summary>Lines for whoever looks after the game; the player never sees them.</summary>
public static class Log
{
    /// <summary>Raised with every line, on the thread that wrote it.</summary>
    public static event Action<string>? Written;

    public static void Write(string line)
    {
        Console.Error.WriteLine(line);
        Written?.Invoke(line);
    }
}
