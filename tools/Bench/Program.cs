using Marigold.Bench;

// Each line is a figure: its name, its value, its aim, and whether it is met. Nothing here fails a build.
StageFigures.Report();
ArtFigures.Report();
ContentFigures.Report();
SaveFigures.Report();
EffectFigures.Report();
MotionFigures.Report();
EveningFigures.Report();
AreaFigures.Report();
SoundFigures.Report();
if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null)
{
    Console.WriteLine("The rest needs a screen, such as that of xvfb-run");
    return;
}
DrawingFigures.Report();
StartFigures.Report();
