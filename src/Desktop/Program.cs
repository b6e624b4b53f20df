using System.Runtime.InteropServices;
using Marigold.Desktop;

using var window = new PlayWindow(Task.Run(() => new GameLoop(args.FirstOrDefault() ?? "FrontPalace", args.Skip(1))));

// Whoever ends the game from a terminal finds it saved, too.
using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
window.Run();

void Leave(PosixSignalContext signal)
{
    signal.Cancel = true;
    window.Exit();
}
