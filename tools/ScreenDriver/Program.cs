/*
 * Runs a script of commands against a game on a virtual screen of its own. The options decide the
 * screen, the game and the commands; the screen must be up before the display connection and the
 * game can use its name, and the player then carries out the commands one by one. The exit code is
 * 0 on success, 1 on a failure and 2 if the usage text was shown.
 */
using Marigold.ScreenDriver;

// The commands listed here are matched word by word in Player.Do, so a change there belongs here
// too.
const string Usage = """
    Plays the game in its real window on a virtual screen, with real mouse and touch events.

    tools/screen [OPTIONS] "COMMANDS" [ARGUMENTS OF THE GAME]

      wait 2                        waits two seconds
      shot a.png                    saves a screenshot; fails if it is almost empty
      changed                       fails if nothing has changed since the last screenshot
      click 640,360                 clicks the left mouse button
      drag 300,400 600,420 ...      drags from the first position to the others, half a second each
      press 1,2  move 3,4  lift     the same in single steps
      fingers 1,2 3,4 / 5,6 7,8     drags with several fingers at once; needs --fingers
      key F11                       presses a key, named as in X; also "alt+Return"
      resize 900x900                resizes the window

      --save FOLDER                 keeps the saved game in this folder; without it, a new game begins
      --size 1920x1080              sets the size of the screen; 1280x720 by default
      --fingers                     adds a touch device
      --game FILE                   plays a published game; if it is for Windows, Wine runs it and keeps its files in the folder of --save

    Separate commands by semicolons or line breaks. Write "-" to read them from standard input, one after the other.
    Positions are pixels of the screenshot. The exit code is 1 if a command fails or the game logs an error.
    """;

var options = Options.Read(args);
if (options is null)
{
    Console.Error.WriteLine(Usage);
    return 2;
}
try
{
    // The three are disposed in reverse order: the game and the connection go before the server
    // they depend on.
    using var screen = VirtualScreen.Start(options.Size, options.HasFingers);
    using var display = new XDisplay(screen.Name);
    using var game = PlayedGame.Start(screen.Name, options.Save, options.Game, options.GameArguments);
    display.ResizeWindow(display.Size); // the game asks for a maximised window, but no window manager is there to do it
    var player = new Player(display, screen.Fingers);
    foreach (string command in options.Commands)
    {
        // Checked before each command, so that input isn't sent to a game that has ended.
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
