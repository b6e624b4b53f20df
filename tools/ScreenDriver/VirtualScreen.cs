/*
 * Starts an X server without a monitor, either Xvfb or, when touches are needed, Xorg with a
 * generated configuration. Start waits until the server reports its display number, from which the
 * constructor makes the name that other programs connect to. With touch, a temporary folder holds
 * the configuration, the log and the sockets; the instance owns it together with the server
 * process, and Dispose removes both.
 */
using System.Diagnostics;
using System.Drawing;

namespace Marigold.ScreenDriver;

/// <summary>
/// A virtual screen, which closes when the last program on it ends. Each has a display number of its own, so that several can be used at
/// once. A screen with a touch device is a full X server and takes longer to start.
/// </summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process server;
    /// <summary>
    /// Null for a screen without touch; Fingers is null in just the same case.
    /// </summary>
    private readonly string? folder;

    private VirtualScreen(Process server, string number, string? folder)
    {
        this.server = server;
        this.folder = folder;
        Name = ":" + number;
        // The file name must match the SocketPath of the touch device in WriteSettings. Nothing
        // connects yet: TouchDevice opens its socket at the first touch.
        Fingers = folder is null ? null : new TouchDevice(Path.Combine(folder, "touch"));
    }

    public string Name { get; }
    public TouchDevice? Fingers { get; }

    public static VirtualScreen Start(Size size, bool hasFingers)
    {
        string? folder = hasFingers ? Directory.CreateTempSubdirectory("marigold-screen").FullName : null;
        // With -displayfd 1 the server picks a free display number and writes it to standard
        // output, so parallel runs don't collide.
        var start = hasFingers
            ? new ProcessStartInfo("Xorg", ["-displayfd", "1", "-terminate", "-nolisten", "tcp", "-logfile", folder + "/log", "-config", WriteSettings(folder!, size)])
            : new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-terminate", "-nolisten", "tcp", "-screen", "0", $"{size.Width}x{size.Height}x24"]);
        start.RedirectStandardOutput = true;
        start.RedirectStandardError = true;
        var server = Process.Start(start)!;
        // Standard error is read and dropped, because a full pipe would block the server.
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        // Blocks until the server is ready to tell its number, such as "5" for the name ":5". Null
        // means that the output closed without one.
        string number = server.StandardOutput.ReadLine() ?? throw new ScreenException($"{start.FileName} doesn't start");
        return new VirtualScreen(server, number, folder);
    }

    public void Dispose()
    {
        Fingers?.Dispose();
        server.Kill();
        // The server has to be gone before its folder is deleted, as its log and sockets are in
        // there.
        server.WaitForExit();
        if (folder is not null)
        {
            Directory.Delete(folder, true);
        }
    }

    private static string WriteSettings(string folder, Size size)
    {
        string path = Path.Combine(folder, "xorg.conf");
        // The Modeline adds blanking to the wanted size. For 1280x720 the totals are 1664 and 748,
        // and 74.5 MHz / (1664 * 748) is about 60 Hz. A larger size lowers the rate, which must
        // stay within the 5-200 ranges above it. Real input devices are kept out by
        // AutoAddDevices.
        File.WriteAllText(path, $"""
            Section "ServerFlags"
              Option "AutoAddDevices" "false"
              Option "AutoEnableDevices" "true"
              Option "DontVTSwitch" "true"
            EndSection
            Section "Device"
              Identifier "memory"
              Driver "dummy"
              VideoRam 65536
            EndSection
            Section "Monitor"
              Identifier "monitor"
              HorizSync 5-200
              VertRefresh 5-200
              Modeline "wanted" 74.50 {size.Width} {size.Width + 64} {size.Width + 192} {size.Width + 384} {size.Height} {size.Height + 3} {size.Height + 8} {size.Height + 28}
            EndSection
            Section "Screen"
              Identifier "screen"
              Device "memory"
              Monitor "monitor"
              DefaultDepth 24
              SubSection "Display"
                Depth 24
                Modes "wanted"
                Virtual {size.Width} {size.Height}
              EndSubSection
            EndSection
            Section "InputDevice"
              Identifier "touch"
              Driver "inputtest"
              Option "SocketPath" "{folder}/touch"
              Option "DeviceType" "Touch"
              Option "TouchCount" "10"
            EndSection
            Section "InputDevice"
              Identifier "keys"
              Driver "inputtest"
              Option "SocketPath" "{folder}/keys"
              Option "DeviceType" "Keyboard"
            EndSection
            Section "ServerLayout"
              Identifier "layout"
              Screen "screen"
              InputDevice "keys" "CoreKeyboard"
              InputDevice "touch" "CorePointer"
            EndSection
            """);
        return path;
    }
}
