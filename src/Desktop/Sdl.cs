/*
 * Calls SDL 2 directly, in the same copy that the graphics library uses. The static constructor
 * registers Resolve before the first import runs, and Resolve turns the library's name into the
 * file name of the platform. The structs mirror SDL's memory layout, so their offsets, field order
 * and sizes must not change unless SDL's do.
 */
using System.Reflection;
using System.Runtime.InteropServices;

namespace Marigold.Desktop;

/// <summary>SDL 2 functions that the graphics library doesn't expose. The library comes with SDL and has already loaded it.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = "SDL2";

    public const uint AudioSubsystem = 0x10;
    /// <summary>
    /// The low byte is the number of bits, 0x10 = 16, and the top bit marks the samples as signed.
    /// </summary>
    public const ushort Signed16 = 0x8010;

    /// <summary>Whether there is a screen. Without one, SDL uses its offscreen driver.</summary>
    public static bool HasScreen => Marshal.PtrToStringUTF8(CurrentVideoDriver()) != "offscreen";

    /// <summary>
    /// .NET accepts only one resolver per assembly and throws on a second, so imports elsewhere in
    /// this assembly go through Resolve, too.
    /// </summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(Assembly.GetExecutingAssembly(), Resolve);

    /// <summary>
    /// Takes a plain function pointer, so the watch has to be a static method marked
    /// UnmanagedCallersOnly. SDL may call it on whichever thread adds the event.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> watch, nint data);

    /// <summary>
    /// Has to be called before SDL starts the part that reads the hint, which is why Program does
    /// so before it creates the window.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_SetHint", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetHint(string name, string value);

    /// <summary>
    /// Returns the state from before the call, not whether it succeeded.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_EventState")]
    public static partial byte ListenTo(uint type, int isOn);

    [LibraryImport(Library, EntryPoint = "SDL_GetNumTouchDevices")]
    public static partial int GetTouchDeviceCount();

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFromID")]
    public static partial nint GetWindowFromId(uint id);

    /// <summary>
    /// Measured in window coordinates, which can differ from pixels on high-resolution screens.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetWindowSize")]
    public static partial void GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void MaximizeWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static partial void RestoreWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowAlwaysOnTop")]
    public static partial void KeepOnTop(nint window, int isOn);

    [LibraryImport(Library, EntryPoint = "SDL_RaiseWindow")]
    public static partial void RaiseWindow(nint window);

    /// <summary>
    /// A window of 0 gives a message box without a parent, so it works before the game has a
    /// window.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessage(uint kind, string title, string text, nint window);

    /// <summary>
    /// SDL owns the returned text. It is taken as a pointer because marshalling it as a string
    /// would free it. Before video is started it is 0, which HasScreen counts as a screen, so ask
    /// only after the window is created.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static partial nint CurrentVideoDriver();

    [LibraryImport(Library, EntryPoint = "SDL_InitSubSystem")]
    public static partial int InitSubsystem(uint flags);

    /// <summary>
    /// Returns 0 on failure. With no allowed changes, SDL converts from the wanted format to that
    /// of the device.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_OpenAudioDevice", StringMarshalling = StringMarshalling.Utf8)]
    public static partial uint OpenAudioDevice(string? device, int forCapture, in AudioSpec wanted, out AudioSpec obtained, int allowedChanges);

    /// <summary>
    /// A newly opened device is paused and stays silent until this is called with 0.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_PauseAudioDevice")]
    public static partial void PauseAudioDevice(uint device, int pause);

    [LibraryImport(Library, EntryPoint = "SDL_CloseAudioDevice")]
    public static partial void CloseAudioDevice(uint device);

    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path)
    {
        if (name != Library)
        {
            // Zero leaves other libraries, such as user32, to the normal search.
            return 0;
        }
        string file = OperatingSystem.IsWindows() ? "SDL2.dll"
            : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib"
            : "libSDL2-2.0.so.0";
        // Searches as the graphics library's assembly would, in order to get the copy that is
        // already loaded. A second copy would have its own state and know nothing of the game's
        // window.
        return NativeLibrary.Load(file, typeof(Microsoft.Xna.Framework.Game).Assembly, null);
    }

    /// <summary>An event of any type. Each type sets only the fields that are named after it.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct Event
    {
        /// <summary>
        /// Decides which other fields are valid. They overlap: offset 12 is WindowChange in one
        /// type of event and Mouse in another. The struct is shorter than SDL's own, so use it only
        /// through pointers that SDL hands out.
        /// </summary>
        [FieldOffset(0)] public uint Type;

        [FieldOffset(12)] public byte WindowChange;

        [FieldOffset(8)] public uint MouseWindow;
        [FieldOffset(12)] public uint Mouse;
        [FieldOffset(16)] public byte MouseButton;
        [FieldOffset(20)] public int MouseX;
        [FieldOffset(24)] public int MouseY;

        [FieldOffset(8)] public WindowsMessage* Message;

        [FieldOffset(16)] public long Finger;

        /// <summary>From 0 to 1 across the window.</summary>
        [FieldOffset(24)] public float FingerX;
        [FieldOffset(28)] public float FingerY;
        [FieldOffset(44)] public uint FingerWindow;
    }

    /// <summary>A native Windows message, as SDL passes it on.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public struct WindowsMessage
    {
        /// <summary>
        /// These offsets hold for 64-bit processes, where the window handle before this field takes
        /// 8 bytes.
        /// </summary>
        [FieldOffset(16)] public uint Kind;
        [FieldOffset(24)] public nint Value;
    }

    [StructLayout(LayoutKind.Sequential)]
    public struct AudioSpec
    {
        public int Frequency;
        public ushort Format;
        public byte Channels;
        public byte Silence;
        /// <summary>
        /// Counted per channel, whereas Size is in bytes and filled in by SDL: 1024 samples of 16
        /// bits in stereo make 4096 bytes.
        /// </summary>
        public ushort Samples;
        public ushort Padding;
        public uint Size;
        /// <summary>
        /// Runs on SDL's audio thread and gets Data, the buffer to fill and its length in bytes.
        /// </summary>
        public delegate* unmanaged[Cdecl]<nint, byte*, int, void> Callback;
        public nint Data;
    }
}
