using System.Runtime.InteropServices;

namespace Marigold.Art;

/// <summary>A pixel.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct Rgba(byte R, byte G, byte B, byte A)
{
    /// <summary>The largest difference in any channel.</summary>
    public int Distance(Rgba other) =>
        Math.Max(Math.Max(Math.Abs(R - other.R), Math.Abs(G - other.G)), Math.Max(Math.Abs(B - other.B), Math.Abs(A - other.A)));
}
