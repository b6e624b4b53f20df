namespace Marigold.Engine;

/// <summary>Messages for developers, and for the tests that read them. Players never see them.</summary>
public static class Log
{
    [ThreadStatic]
    private static List<string>? heard;

    public static void Info(string text) => Write(text, false);

    public static void Error(string text) => Write("ERROR " + text, true);

    public static void Error(string where, Exception fault) => Error($"{where}: {fault}");

    /// <summary>A fault in something that a component did, or was told.</summary>
    internal static void Error(Component component, string deed, Exception fault) =>
        Error($"{component.Object.Path} ({component.GetType().Name}, {deed})", fault);

    /// <summary>Collects what this thread logs from now on, besides printing it.</summary>
    public static List<string> Listen() => heard = [];

    /// <summary>Whose handler it is, for messages.</summary>
    internal static string NameOf(Delegate handler)
    {
        string owner = handler.Target is Component component ? component.Object.Path + " " : "";
        return $"{owner}{handler.Method.DeclaringType?.Name}.{handler.Method.Name}";
    }

    private static void Write(string text, bool isError)
    {
        heard?.Add(text);
        (isError ? Console.Error : Console.Out).WriteLine(text);
    }
}
