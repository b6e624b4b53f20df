/*
 * Owns one game process, native or under Wine, from launch to exit. Start prepares the launch and
 * blocks until the game logs its first picture. Output handlers run on other threads meanwhile,
 * and share the error count and the isShown event with the caller. Quit asks the game to exit and
 * judges the run; Dispose kills a game that still runs and removes a save folder made for it.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Marigold.ScreenDriver;

/// <summary>Runs the game as players do. Prints what it logs, and counts the errors.</summary>
internal sealed partial class PlayedGame : IDisposable
{
    private const int Terminate = 15;
    private const string WinePrefix = "WINEPREFIX";
    private static readonly TimeSpan MaxStartTime = TimeSpan.FromSeconds(60);

    private readonly Process process;
    private readonly string? ownSave;
    private readonly ManualResetEventSlim isShown = new();
    private int errors;

    private PlayedGame(ProcessStartInfo start, string? ownSave)
    {
        this.ownSave = ownSave;
        process = Process.Start(start)!;
        // The handlers are attached before reading begins, so no line is missed. Both streams have
        // to be read, since a full pipe would block the game.
        process.OutputDataReceived += (_, line) => OnOutput(line.Data);
        process.ErrorDataReceived += (_, line) => OnOutput(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    /// <summary>Starts the game and waits until it shows its first frame.</summary>
    public static PlayedGame Start(string screen, string? save, string? game, string[] arguments)
    {
        // Only a temporary folder is remembered here, and Dispose deletes it. A folder given by
        // the caller is kept.
        string? ownSave = save is null ? Directory.CreateTempSubdirectory("marigold-save").FullName : null;
        // If game is null, the comparison is false and the native branch looks for the built game.
        // The save folder serves as Wine's prefix in one case and as XDG_DATA_HOME in the other.
        var start = game?.EndsWith(".exe") == true
            ? Wine(save ?? ownSave!, [game, .. arguments])
            : new ProcessStartInfo(game ?? FindGame(), arguments) { Environment = { ["SDL_VIDEODRIVER"] = "x11", ["XDG_DATA_HOME"] = save ?? ownSave } };
        start.RedirectStandardOutput = true;
        start.RedirectStandardError = true;
        start.Environment["DISPLAY"] = screen;
        start.Environment["SDL_AUDIODRIVER"] = "dummy";
        EndWithThisProcess(start);
        var played = new PlayedGame(start, ownSave);
        try
        {
            played.WaitForFirstFrame();
            return played;
        }
        catch (ScreenException)
        {
            // The caller never receives this object, so nobody else could end the process and
            // delete the folder.
            played.Dispose();
            throw;
        }
    }

    public void ThrowIfGone()
    {
        if (process.HasExited)
        {
            // The process can be gone while its last lines are still in the pipes. Waiting without
            // a timeout also waits for these, so they are printed before the exception.
            process.WaitForExit();
            throw new ScreenException($"The game exited unexpectedly with code {process.ExitCode}");
        }
    }

    /// <summary>Asks the game to exit, as the system does. Returns whether there were no errors.</summary>
    public bool Quit()
    {
        ThrowIfGone();
        if (process.StartInfo.Environment.TryGetValue(WinePrefix, out string? prefix))
        {
            // taskkill has to use the same prefix to find the game. The arguments start with those
            // of setpriv, then wine, so the first word ending in .exe is the game. Without /f,
            // taskkill only asks.
            using var taskkill = Process.Start(Wine(prefix!, ["taskkill", "/im", Path.GetFileName(process.StartInfo.ArgumentList.First(static word => word.EndsWith(".exe")))]))!;
            taskkill.WaitForExit();
        }
        else
        {
            Kill(process.Id, Terminate);
        }
        if (!process.WaitForExit(10_000))
        {
            // The game still runs at this point; Dispose is what kills it.
            throw new ScreenException("The game didn't exit when asked to");
        }
        // Waiting with a timeout doesn't wait for the output handlers, but this call does. Errors
        // in the last lines are therefore counted before the result is read.
        process.WaitForExit();
        if (process.ExitCode != 0)
        {
            Console.Error.WriteLine($"The game exited with code {process.ExitCode}");
        }
        return errors == 0 && process.ExitCode == 0;
    }

    public void Dispose()
    {
        if (!process.HasExited)
        {
            process.Kill();
            process.WaitForExit();
        }
        if (ownSave is not null)
        {
            Directory.Delete(ownSave, true);
        }
    }

    private void WaitForFirstFrame()
    {
        var waited = Stopwatch.StartNew();
        // Wakes every 100 ms, so a game that crashes at the start is reported soon and not after
        // the full minute.
        while (!isShown.Wait(100))
        {
            ThrowIfGone();
            if (waited.Elapsed > MaxStartTime)
            {
                throw new ScreenException("The game doesn't show anything");
            }
        }
    }

    private void OnOutput(string? line)
    {
        // Null marks the end of a stream.
        if (line is null)
        {
            return;
        }
        Console.WriteLine(line);
        if (line.StartsWith("ERROR") || line.StartsWith("Unhandled exception"))
        {
            // The two streams may be handled at the same time, and a plain increment could lose an
            // error.
            Interlocked.Increment(ref errors);
        }
        if (line.StartsWith("First picture"))
        {
            isShown.Set();
        }
    }

    /// <summary>Lets the system ask the game to exit when this process ends, even if it is killed.</summary>
    private static void EndWithThisProcess(ProcessStartInfo start)
    {
        // The words are copied before the file name and the list are overwritten. setpriv replaces
        // itself with the program it starts, so the process ID remains valid for the signal in
        // Quit.
        string[] words = ["--pdeathsig", "TERM", start.FileName, .. start.ArgumentList];
        start.FileName = "setpriv";
        start.ArgumentList.Clear();
        Array.ForEach(words, start.ArgumentList.Add);
    }

    private static ProcessStartInfo Wine(string prefix, string[] words) =>
        new("wine", words) { Environment = { [WinePrefix] = prefix, ["WINEARCH"] = "win64", ["WINEDEBUG"] = "-all" } };

    /// <summary>Finds the game that was built along with this tool.</summary>
    private static string FindGame()
    {
        string tools = AppContext.BaseDirectory;
        // Swaps only the project folder: tools/ScreenDriver/bin/Release becomes
        // src/Desktop/bin/Release, so the game comes from the same configuration as this tool.
        string game = Path.Combine(tools.Replace(Path.Combine("tools", "ScreenDriver"), Path.Combine("src", "Desktop")), "Marigold");
        return File.Exists(game) ? game : throw new ScreenException($"The game isn't built: {game}");
    }

    [LibraryImport("libc", EntryPoint = "kill")]
    private static partial int Kill(int process, int signal);
}
