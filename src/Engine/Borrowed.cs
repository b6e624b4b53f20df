using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>
/// Much memory for a short while, at first all zero. It is borrowed from the system: as garbage it would be held for minutes, and
/// the game would stumble when it is swept up.
/// </summary>
internal sealed unsafe class Borrowed<T>(int length) : IDisposable where T : unmanaged
{
    private T* start = (T*)NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T));

    ~Borrowed() => Free();

    public Span<T> Span => new(start, start is null ? 0 : length);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.Free(start);
        start = null;
    }
}
