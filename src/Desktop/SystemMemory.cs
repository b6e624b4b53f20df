using System.Runtime.InteropServices;

namespace Marigold.Desktop;

/// <summary>
/// Linux keeps what a program gave back, in case it wants it again, and the more the larger it was: a tune would cost 40 MB for ever.
/// What each frame needs anew is kept, or a computer without a graphics card would fetch it thirty times a second.
/// </summary>
internal static unsafe class SystemMemory
{
    private const int MappedFrom = -3; // M_MMAP_THRESHOLD
    private const int Large = 1 << 17;
    private const int KeptAtMost = -1; // M_TRIM_THRESHOLD
    private const int Frame = 1 << 22;

    /// <summary>From now on whatever is large goes back at once.</summary>
    public static void GiveBackAtOnce()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint set))
        {
            var option = (delegate* unmanaged[Cdecl]<int, int, int>)set;
            option(MappedFrom, Large);
            option(KeptAtMost, Frame);
        }
    }
}
