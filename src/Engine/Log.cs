namespace Marigold.Engine;

/// <summary>Prints messages for developers to the console. Tests can capture them.</summary>
public static class Log
{
    [ThreadStatic]
    private static List<string>? captured;

    public static void Info(string text) => Write(text, false);

    public static void Error(string text) => Write("ERROR " + text, true);

    public static void Error(string where, Exception exception) => Error($"{where}: {exception}");

    /// <summary>
    /// Logs an exception thrown by a component, with the operation that failed and with the required members that content hasn't set, as
    /// these are the usual cause.
    /// </summary>
    internal static void Error(Component component, string operation, Exception exception)
    {
        var type = component.GetType();
        var missing = RecordType.Of(type).Members.Where(member => member.IsRequired && member.Get(component) is null).Select(member => member.Name).ToList();
        string cause = missing.Count > 0 ? $" lacks {string.Join(" and ", missing)}" : "";
        Error($"{component.Object.Path} ({type.Name}, {operation}){cause}", exception);
    }

    /// <summary>Starts capturing what this thread logs. Everything is still printed, too.</summary>
    public static List<string> Listen() => captured = [];

    /// <summary>Names a handler and the object that it belongs to, for log messages.</summary>
    internal static string NameOf(Delegate handler)
    {
        string owner = handler.Target is Component component ? component.Object.Path + " " : "";
        return $"{owner}{handler.Method.DeclaringType?.Name}.{handler.Method.Name}";
    }

    private static void Write(string text, bool isError)
    {
        captured?.Add(text);
        (isError ? Console.Error : Console.Out).WriteLine(text);
    }
}
