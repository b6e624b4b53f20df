using System.IO.Pipes;
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>A second start of the game rings here, and the window that is open already comes to the front.</summary>
/// <param name="house">Each save has a bell of its own.</param>
internal sealed partial class Doorbell(string house)
{
    private const int Anybody = -1;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly string name = $"Marigold-{house.Aggregate(17UL, (sum, letter) => sum * 31 + letter):x}";

    /// <summary>Returns false if the window can't be seen even so.</summary>
    public bool Ring()
    {
        if (OperatingSystem.IsWindows())
        {
            AllowSetForegroundWindow(Anybody); // only who was started last may say who is in front
        }
        var coming = Task.Run(IsComing);
        return coming.Wait(Patience) && coming.Result;
    }

    /// <summary>From now on each ring is answered, on a thread of its own.</summary>
    /// <param name="comeToFront">Returns whether that was possible.</param>
    public void Answer(Func<bool> comeToFront) => new Thread(() =>
    {
        try
        {
            while (true)
            {
                AnswerNext(comeToFront);
            }
        }
        catch (Exception failure) when (IsUsual(failure))
        {
            Log.Info($"A second start won't be heard: {failure.Message}");
        }
    })
    { IsBackground = true }.Start();

    private bool IsComing()
    {
        try
        {
            using var line = new NamedPipeClientStream(".", name, PipeDirection.In, PipeOptions.CurrentUserOnly);
            line.Connect(Patience);
            return line.ReadByte() == 1;
        }
        catch (Exception failure) when (IsUsual(failure))
        {
            return false;
        }
    }

    private void AnswerNext(Func<bool> comeToFront)
    {
        using var line = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly);
        line.WaitForConnection();
        byte answer = comeToFront() ? (byte)1 : (byte)0;
        try
        {
            line.WriteByte(answer);
        }
        catch (IOException)
        {
            // Whoever rang has gone.
        }
    }

    private static bool IsUsual(Exception failure) => failure is IOException or TimeoutException or UnauthorizedAccessException;

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(int process);
}
