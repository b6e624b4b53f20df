using System.Runtime.InteropServices;
using Marigold.Desktop;
using Marigold.Engine;
using Marigold.Game;
using Microsoft.Xna.Framework.Graphics;

if (ContentHome.IsThere && FindSlip() is { } slip)
{
    Console.Error.WriteLine(slip);
    return 1;
}
using var save = new SaveFile(SaveFile.UsualPath);
if (Start() is { } fault)
{
    Notice.Show(fault);
    return 1;
}
return 0;

// Only who builds the game says where it begins, and what is to be found there: "Garden night".
string? FindSlip()
{
    if (args is not [var scene, .. var wishes])
    {
        return null;
    }
    string[] scenes = [.. GameTemplates.All.SceneNames];
    if (!scenes.Contains(scene))
    {
        return $"There is no scene \"{scene}\", but {string.Join(", ", scenes)}.";
    }
    string? unknown = wishes.FirstOrDefault(static wish => !Enum.TryParse<Beginning>(wish, ignoreCase: true, out _));
    string known = string.Join(", ", Enum.GetNames<Beginning>().Skip(1)).ToLowerInvariant();
    return unknown is null ? null : $"A scene can't begin with \"{unknown}\", but with {known}.";
}

// Returns why there is no game.
string? Start()
{
    var bell = new Doorbell(SaveFile.UsualPath);
    if (!ContentHome.IsThere)
    {
        return "Marigold can't find its things.\nPlease unpack the whole archive, and start Marigold from there.";
    }
    if (!save.TryHold())
    {
        return bell.Ring() ? null : "Marigold is open already. Please look for its window.";
    }
    return Play(bell) ? null : "Marigold finds no screen that it can paint on.\nIf there is one, a newer driver for its graphics card helps (OpenGL 2.1 or later).";
}

bool Play(Doorbell bell)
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
