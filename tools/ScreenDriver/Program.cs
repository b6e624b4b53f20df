using Marigold.ScreenDriver;

const string Usage = """
    Plays the real window on a screen of its own, with real mouse events and fingers.

    tools/screen [--save FOLDER] [--size 1920x1080] [--fingers] [--game FILE] "COMMANDS" [ARGUMENTS OF THE GAME]

      wait 2                        lets two seconds pass
      shot a.png                    takes a picture; an empty one is an error
      changed                       it is an error if nothing changed since the last picture
      click 640,360                 presses and lifts the mouse
      drag 300,400 600,420 ...      from the first place over the others, half a second each
      press 1,2  move 3,4  lift     the same in single steps
      fingers 1,2 3,4 / 5,6 7,8     drags several fingers at once; needs --fingers
      key F11                       presses and lifts a key, by its X name; also "alt+Return"
      resize 900x900                gives the window another size

    Commands are parted by semicolons or lines; "-" reads them from the input, one after the other. Places are pixels of the
    picture. The game begins anew unless a folder for its saved state is named; --game plays a published one; one
    for Windows is played by Wine, and the folder is its whole disk. Errors that the game logs make the exit code 1.
    """;

var options = Options.Read(args);
if (options is null)
{
    Console.Error.WriteLine(Usage);
    return 2;
}
try
{
    using var screen = VirtualScreen.Start(options.Size, options.HasFingers);
    using var display = new XDisplay(screen.Name);
    using var game = PlayedGame.Start(screen.Name, options.Save, options.Game, options.GameArguments);
    var player = new Player(display, screen.Fingers);
    foreach (string command in options.Commands)
    {
        game.ThrowIfGone();
        player.Do(command);
    }
    return game.Quit() ? 0 : 1;
}
catch (ScreenException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
