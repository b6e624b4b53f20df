using System.Diagnostics;
using System.Runtime.InteropServices;
using Marigold.Desktop;
using Marigold.Engine;
using Marigold.Game;
using Microsoft.Xna.Framework.Graphics;

if (ContentHome.Exists && FindMistake() is { } mistake)
{
    Console.Error.WriteLine(mistake);
    return 1;
}
using var save = new SaveFile(SaveFile.DefaultPath);
if (Start() is { } problem)
{
    Notice.Show(problem);
    return 1;
}
return 0;

// Checks the arguments, by which developers choose a scene and its state: "Garden night". Returns what is wrong with them, if anything.
string? FindMistake()
{
    if (args is not [var scene, .. var options])
    {
        return null;
    }
    string[] scenes = [.. GameTemplates.All.SceneNames];
    if (!scenes.Contains(scene))
    {
        return $"There is no scene \"{scene}\". Choose one of: {string.Join(", ", scenes)}.";
    }
    string[] known = [.. Enum.GetNames<StartProgress>().Skip(1).Select(static name => name.ToLowerInvariant())];
    string? unknown = options.FirstOrDefault(option => !known.Contains(option, StringComparer.OrdinalIgnoreCase));
    return unknown is null ? null : $"There is no option \"{unknown}\". Choose from: {string.Join(", ", known)}.";
}

// Plays, or shows the window that is already open. Returns an error message if neither is possible.
string? Start()
{
    var instance = SingleInstance.For(SaveFile.DefaultPath);
    if (!ContentHome.Exists)
    {
        return "Marigold can't find its files.\nPlease unpack the whole archive and start Marigold from there.";
    }
    var waited = Stopwatch.StartNew();
    while (!save.TryLock()) // tries again, as the running game may be about to exit
    {
        if (instance.ShowRunningGame())
        {
            return null;
        }
        if (waited.Elapsed > SingleInstance.MaxWait)
        {
            return "Marigold is already open. Please look for its window.";
        }
    }
    try
    {
        return Play(instance) ? null : "Marigold can't find a screen to draw on.\nIf you do have one, please update its graphics driver (OpenGL 2.1 or later).";
    }
    catch (Exception exception) when (exception.GetBaseException() is InvalidDataException or FileNotFoundException or DirectoryNotFoundException)
    {
        return $"{exception.GetBaseException().Message}\nPlease unpack the whole archive again.";
    }
}

bool Play(SingleInstance instance)
{
    Sdl.SetHint("SDL_XINPUT_ENABLED", "0"); // the game uses no gamepad, and looking for one can crash SDL on exit
    using var window = new PlayWindow(Task.Run(() => new GameLoop(save, args.FirstOrDefault() ?? GameLoop.FirstScene, args.Skip(1))));
    if (!Sdl.HasScreen)
    {
        return false;
    }
    instance.Answer(window.ComeToFront);

    // Saves the game on Ctrl+C and other signals, too.
    using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
    using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
    try
    {
        window.Run();
        return true;
    }
    catch (NoSuitableGraphicsDeviceException)
    {
        return false;
    }

    void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Exit();
    }
}
