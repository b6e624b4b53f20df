using System.Drawing;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Marigold.ScreenDriver;

/// <summary>Sends touches to the X server's test device through a socket.</summary>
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

    /// <summary>Sends what a finger does. Fingers count from 1; positions go from 0 to 1 across the screen.</summary>
    public void Send(int finger, Phase phase, PointF position)
    {
        Span<byte> message = stackalloc byte[EventSize];
        message.Clear();
        MemoryMarshal.Write(message, EventSize);
        MemoryMarshal.Write(message[4..], TouchEvent);
        MemoryMarshal.Write(message[8..], finger);
        MemoryMarshal.Write(message[12..], (uint)phase);
        message[20] = 0b11; // x and y follow
        MemoryMarshal.Write(message[FirstValue..], position.X * (double)0xFFFF);
        MemoryMarshal.Write(message[(FirstValue + sizeof(double))..], position.Y * (double)0xFFFF);
        (socket ??= Connect()).Send(message);
    }

    public void Dispose() => socket?.Dispose();

    private Socket Connect()
    {
        var connection = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        connection.Connect(new UnixDomainSocketEndPoint(path));
        connection.Send([12, 0, 0, 0, 0, 0, 0, 0, 1, 0, 1, 0]); // protocol version 1.1
        connection.Receive(new byte[12]);
        return connection;
    }
}
