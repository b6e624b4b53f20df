using System.IO.Pipes;
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>Lets a second start of the game bring the window that is already open to the front.</summary>
/// <param name="name">The name of the pipe through which the game is asked.</param>
internal sealed partial class SingleInstance(string name)
{
    /// <summary>How long a second start waits for the running game to show its window or to exit.</summary>
    public static readonly TimeSpan MaxWait = TimeSpan.FromSeconds(10);

    private const int AnyProcess = -1;

    private static readonly TimeSpan MaxConnectingTime = TimeSpan.FromSeconds(0.5);

    /// <summary>Returns the instance for a save, which at most one running game can have open.</summary>
    public static SingleInstance For(string savePath) =>
        new($"Marigold-{savePath.Aggregate(17UL, (sum, letter) => sum * 31 + letter):x}");

    /// <summary>Asks the running game to show its window. Returns false if it doesn't answer or can't.</summary>
    public bool ShowRunningGame()
    {
        if (OperatingSystem.IsWindows())
        {
            AllowSetForegroundWindow(AnyProcess); // without this, Windows keeps the running game in the background
        }
        var answer = Task.Run(AskRunningGame);
        return answer.Wait(MaxWait) && answer.Result;
    }

    /// <summary>Starts a thread that answers all later starts of the game.</summary>
    /// <param name="comeToFront">Brings the window to the front. Returns whether that worked.</param>
    public void Answer(Func<bool> comeToFront) => new Thread(() =>
    {
        try
        {
            while (true)
            {
                AnswerNext(comeToFront);
            }
        }
        catch (Exception exception)
        {
            // The folder for temporary files may be read-only or full, or contain another user's socket. The game works without answering.
            Log.Info($"A second start won't be heard: {exception.Message}");
        }
    })
    { IsBackground = true }.Start();

    private bool AskRunningGame()
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", name, PipeDirection.In, PipeOptions.CurrentUserOnly);
            pipe.Connect(MaxConnectingTime);
            return pipe.ReadByte() == 1;
        }
        catch (Exception)
        {
            return false;
        }
    }

    private void AnswerNext(Func<bool> comeToFront)
    {
        using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly);
        pipe.WaitForConnection();
        byte answer = comeToFront() ? (byte)1 : (byte)0;
        try
        {
            pipe.WriteByte(answer);
        }
        catch (IOException)
        {
            // The other process has already exited.
        }
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(int process);
}
