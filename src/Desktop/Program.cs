using System.Runtime.InteropServices;
using Marigold.Desktop;
using Marigold.Game;
using Microsoft.Xna.Framework.Graphics;

using var save = new SaveFile(SaveFile.UsualPath);
var bell = new Doorbell(SaveFile.UsualPath);
string fault = save.TryHold()
    ? Play() ? "" : "Marigold finds no screen that it can paint on.\nIf there is one, a newer driver for its graphics card helps (OpenGL 2.1 or later)."
    : bell.Ring() ? "" : "Marigold is open already. Please look for its window.";
if (fault == "")
{
    return 0;
}
Console.Error.WriteLine(fault);
Sdl.ShowMessage(0, "Marigold", fault, 0); // most players have no terminal
return 1;

bool Play()
{
    Sdl.Wish("SDL_XINPUT_ENABLED", "0"); // nobody plays with a gamepad, and who looks for one can crash when the game ends
    using var window = new PlayWindow(Task.Run(() => new GameLoop(save, args.FirstOrDefault() ?? GameLoop.FirstScene, args.Skip(1))));
    if (!Sdl.HasScreen)
    {
        return false;
    }
    bell.Answer(window.ComeToFront);

    // Whoever ends the game from a terminal finds it saved, too.
    using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
    using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
    try
    {
        window.Run();
        return true;
    }
    catch (NoSuitableGraphicsDeviceException)
    {
        return false;
    }

    void Leave(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Exit();
    }
}
