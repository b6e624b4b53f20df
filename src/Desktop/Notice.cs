using System.Runtime.InteropServices;

namespace Marigold.Desktop;

/// <summary>Tells a grown-up why there is no game: in a window of its own, as most players have no terminal.</summary>
internal static partial class Notice
{
    private const string Title = "Marigold";

    /// <summary>Waits until it is read.</summary>
    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows())
        {
            ShowOnWindows(0, text, Title, 0); // even if the game was started inside its archive, where SDL is missing
        }
        else
        {
            Sdl.ShowMessage(0, Title, text, 0);
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint window, string text, string title, uint kind);
}
