using System.Runtime.InteropServices;

namespace Marigold.Desktop;

/// <summary>
/// Makes Linux take back memory that the game has freed. By default it leaves large blocks with the process, so a single tune costs 40 MB
/// for good. 8 MB are still kept, since drawing without a graphics card needs them again in every frame.
/// </summary>
internal static unsafe class SystemMemory
{
    private const int MmapThreshold = -3; // M_MMAP_THRESHOLD
    private const int LargeBlock = 1 << 17;
    private const int TrimThreshold = -1; // M_TRIM_THRESHOLD
    private const int MemoryOfFrame = 1 << 23;

    /// <summary>From now on, large blocks are returned to the system as soon as they are freed.</summary>
    public static void ReturnFreedMemory()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint setter))
        {
            var option = (delegate* unmanaged[Cdecl]<int, int, int>)setter;
            option(MmapThreshold, LargeBlock);
            option(TrimThreshold, MemoryOfFrame);
        }
    }
}
