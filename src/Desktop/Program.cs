using System.Runtime.InteropServices;
using Marigold.Desktop;
using Marigold.Game;

using var save = new SaveFile(SaveFile.UsualPath);
if (!save.TryHold())
{
    Console.Error.WriteLine("Marigold is open already. A second window would need a save of its own: XDG_DATA_HOME=FOLDER ./play");
    return 1;
}

using var window = new PlayWindow(Task.Run(() => new GameLoop(save, args.FirstOrDefault() ?? GameLoop.FirstScene, args.Skip(1))));

// Whoever ends the game from a terminal finds it saved, too.
using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
window.Run();
return 0;

void Leave(PosixSignalContext signal)
{
    signal.Cancel = true;
    window.Exit();
}
