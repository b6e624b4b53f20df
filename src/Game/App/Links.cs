using System.ComponentModel;
using System.Diagnostics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Opens web pages and the game's own store page outside the game. Other kinds of links are refused.</summary>
public static class Links
{
    private const string Store = "market";
    private static readonly string[] Schemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Store];

    /// <summary>Opens a link. Tests replace it.</summary>
    public static Action<Uri> Opener { get; set; } = HandToSystem;

    public static void OpenStorePage() => Open($"{Store}://details?id={Uri.EscapeDataString(GameConfig.App.PackageName ?? "")}");

    public static void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && Schemes.Contains(link.Scheme))
        {
            Opener(link);
        }
        else
        {
            Log.Error($"LINK : \"{address}\" isn't a web address.");
        }
    }

    /// <summary>
    /// Passes a web page to a program as a single argument, never through a shell. Computers can't open the store page: a popup explains
    /// that instead.
    /// </summary>
    private static void HandToSystem(Uri link)
    {
        if (link.Scheme == Store)
        {
            Log.Info($"LINK : {link.OriginalString} opens only on phones and tablets.");
            GameManager.GetPopup(PopupType.StorePage)?.SetActivate(true);
            return;
        }
        string program = OperatingSystem.IsWindows() ? "explorer" : OperatingSystem.IsMacOS() ? "open" : "xdg-open";
        try
        {
            Process.Start(new ProcessStartInfo(program) { ArgumentList = { link.AbsoluteUri }, UseShellExecute = false })?.Dispose();
        }
        catch (Exception failure) when (failure is Win32Exception or InvalidOperationException)
        {
            Log.Info($"LINK : {link.AbsoluteUri} can't be opened here: {failure.Message}");
        }
    }
}
