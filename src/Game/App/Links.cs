using System.ComponentModel;
using System.Diagnostics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Hands addresses to the system: pages of the web, and the game's own page in the store. Nothing else is ever opened.</summary>
public static class Links
{
    private const string Store = "market";

    /// <summary>What opens an address. Tests put their own in its place.</summary>
    public static Action<Uri> Opener { get; set; } = HandToSystem;

    public static void OpenStorePage() => Open($"{Store}://details?id={Uri.EscapeDataString(GameConfig.App.PackageName ?? "")}");

    public static void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && (link.Scheme == Uri.UriSchemeHttp || link.Scheme == Uri.UriSchemeHttps || link.Scheme == Store))
        {
            Opener(link);
        }
        else
        {
            Log.Error($"LINK : \"{address}\" is no page of the web.");
        }
    }

    /// <summary>The address is one argument of a program, never a line for a shell.</summary>
    private static void HandToSystem(Uri link)
    {
        string address = link.Scheme == Store ? link.OriginalString : link.AbsoluteUri; // a store takes no slash before the question mark
        string program = OperatingSystem.IsWindows() ? "explorer" : OperatingSystem.IsMacOS() ? "open" : "xdg-open";
        try
        {
            Process.Start(new ProcessStartInfo(program) { ArgumentList = { address }, UseShellExecute = false })?.Dispose();
        }
        catch (Exception failure) when (failure is Win32Exception or InvalidOperationException)
        {
            Log.Info($"LINK : {address} can't be opened here: {failure.Message}");
        }
    }
}
