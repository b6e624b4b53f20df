using System.Diagnostics;
using Marigold.Bench;

// Each line is a figure: its name, its value, its aim, and whether it is met. Nothing here fails a build. The name of a published game
// as an argument lets that one start, too.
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
Alone("crowd");
DockFigures.Report();
BookFigures.Report();
SoundFigures.Report();
Alone("memory");
if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null)
{
    Console.WriteLine("The rest needs a screen, such as that of xvfb-run");
}
else
{
    Alone("drawing");
    Alone("tour");
    Environment.SetEnvironmentVariable("GALLIUM_NOOP", "1"); // a computer without a graphics card would measure its own drawing
    Alone("window");
    Environment.SetEnvironmentVariable("GALLIUM_NOOP", null);
    StartFigures.Report("built", Path.Combine(AppContext.BaseDirectory, "Marigold"), 1000);
    foreach (string published in args)
    {
        StartFigures.Report("published", published, 600);
    }
}
Directory.Delete(save, recursive: true);

// A process has its own memory, its own warm code, and no more than one window.
static void Alone(string figures)
{
    using var process = Process.Start(Path.Combine(AppContext.BaseDirectory, "Marigold.Bench"), [figures]);
    process.WaitForExit();
}
