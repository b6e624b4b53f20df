using System.Diagnostics;
using Marigold.Bench;

// Prints performance figures, each with its limit and whether it is met. Nothing here fails a build. Arguments can name published games,
// whose start is then measured, too.
switch (args)
{
    case ["memory"]:
        MemoryFigures.Report();
        return;
    case ["crowd"]:
        CrowdFigures.Report();
        return;
    case ["drawing"]:
        DrawingFigures.Report();
        return;
    case ["tour"]:
        TourFigures.Report();
        return;
    case ["window"]:
        WindowFigures.Report();
        return;
}
string save = Directory.CreateTempSubdirectory("marigold-bench").FullName;
Environment.SetEnvironmentVariable("XDG_DATA_HOME", save);
ArtFigures.Report();
ContentFigures.Report();
SaveFigures.Report();
RunSeparately("crowd");
DockFigures.Report();
BookFigures.Report();
SoundFigures.Report();
RunSeparately("memory");
if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null)
{
    Console.WriteLine("The other figures need a screen. Without one, use xvfb-run.");
}
else
{
    RunSeparately("drawing");
    RunSeparately("tour");
    Environment.SetEnvironmentVariable("GALLIUM_NOOP", "1"); // skips the drawing, which would take most of the time without a graphics card
    RunSeparately("window");
    Environment.SetEnvironmentVariable("GALLIUM_NOOP", null);
    StartFigures.Report("built", Path.Combine(AppContext.BaseDirectory, "Marigold"), 1000);
    foreach (string published in args)
    {
        StartFigures.Report("published", published, 600);
    }
}
Directory.Delete(save, recursive: true);

// Runs figures in a process of their own: others would affect its memory and compiled code, and it can open only one window.
static void RunSeparately(string figures)
{
    using var process = Process.Start(Path.Combine(AppContext.BaseDirectory, "Marigold.Bench"), [figures]);
    process.WaitForExit();
}
