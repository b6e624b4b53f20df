using System.Runtime.InteropServices;

namespace Marigold.Desktop;

/// <summary>Tells an adult why the game can't start, in a message box, since most players have no terminal.</summary>
internal static partial class Notice
{
    private const string Title = "Marigold";

    /// <summary>Returns when the message box is closed.</summary>
    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows())
        {
            ShowOnWindows(0, text, Title, 0); // works without SDL, which is missing if the game was started inside its archive
        }
        else
        {
            Sdl.ShowMessage(0, Title, text, 0);
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint window, string text, string title, uint kind);
}
