using System.Drawing;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Marigold.ScreenDriver;

/// <summary>Fingers on the X server's test device, which takes them through a socket.</summary>
internal sealed class TouchDevice(string path) : IDisposable
{
    public enum Phase : uint
    {
        Down = 18,
        Move = 19,
        Up = 20,
    }

    private const int TouchEvent = 6;
    private const int EventSize = 1056;
    private const int FirstValue = 32;

    private Socket? socket;

    /// <summary>Finger 1 and up, at a share of the screen's width and height.</summary>
    public void Send(int finger, Phase phase, PointF share)
    {
        Span<byte> message = stackalloc byte[EventSize];
        message.Clear();
        MemoryMarshal.Write(message, EventSize);
        MemoryMarshal.Write(message[4..], TouchEvent);
        MemoryMarshal.Write(message[8..], finger);
        MemoryMarshal.Write(message[12..], (uint)phase);
        message[20] = 0b11; // x and y follow
        MemoryMarshal.Write(message[FirstValue..], share.X * (double)0xFFFF);
        MemoryMarshal.Write(message[(FirstValue + sizeof(double))..], share.Y * (double)0xFFFF);
        (socket ??= Connect()).Send(message);
    }

    public void Dispose() => socket?.Dispose();

    private Socket Connect()
    {
        var made = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        made.Connect(new UnixDomainSocketEndPoint(path));
        made.Send([12, 0, 0, 0, 0, 0, 0, 0, 1, 0, 1, 0]); // we speak version 1.1
        made.Receive(new byte[12]);
        return made;
    }
}
