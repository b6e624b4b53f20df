using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>
/// A temporary unmanaged buffer, initially zeroed. On the managed heap it would stay for minutes after use, and collecting it would
/// make the game stutter.
/// </summary>
internal sealed unsafe class NativeBuffer<T>(int length) : IDisposable where T : unmanaged
{
    private T* start = (T*)NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T));

    ~NativeBuffer() => Free();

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
