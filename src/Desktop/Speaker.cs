using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>
/// Plays what the engine mixes, two channels of 16 bits. It asks for sound from a thread of its own, so that a slow frame doesn't
/// make it stutter. Without a device the game is silent.
/// </summary>
internal static unsafe class Speaker
{
    public delegate void Mix(Span<short> stereo);

    /// <summary>A fiftieth of a second: a tap is heard at once.</summary>
    private const ushort FramesAtOnce = 1024;

    private static Mix mix = stereo => stereo.Clear();
    private static readonly Lock opening = new();
    private static uint device;
    private static bool isPaused;

    public static void Start(Mix mixer)
    {
        mix = mixer;
        var wanted = new Sdl.AudioSpec
        {
            Frequency = Mixer.Rate,
            Format = Sdl.Signed16,
            Channels = 2,
            Samples = FramesAtOnce,
            Callback = &Fill,
        };
        uint opened = Sdl.InitSubsystem(Sdl.AudioSubsystem) == 0 ? Sdl.OpenAudioDevice(null, 0, wanted, out _, 0) : 0;
        if (opened == 0)
        {
            Log.Info("No sound device: the game stays silent.");
            return;
        }
        lock (opening)
        {
            device = opened;
            Pause(isPaused);
        }
    }

    public static void Pause(bool isPaused)
    {
        lock (opening)
        {
            Speaker.isPaused = isPaused;
            Sdl.PauseAudioDevice(device, isPaused ? 1 : 0);
        }
    }

    public static void Stop() => Sdl.CloseAudioDevice(device);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint data, byte* bytes, int size)
    {
        var stereo = new Span<short>(bytes, size / sizeof(short));
        try
        {
            mix(stereo);
        }
        catch (Exception fault)
        {
            stereo.Clear();
            Log.Error("The sound", fault);
            mix = silence => silence.Clear();
        }
    }
}
