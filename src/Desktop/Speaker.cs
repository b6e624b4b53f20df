using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Marigold.Engine;

namespace Marigold.Desktop;

/// <summary>
/// Plays the engine's sound in 16-bit stereo. SDL requests it on a thread of its own, so that slow frames don't make it stutter. Without
/// a sound device the game is silent.
/// </summary>
internal static unsafe class Speaker
{
    public delegate void Mix(Span<short> stereo);

    /// <summary>Samples per request: 23 ms of sound, so that a tap is heard without delay.</summary>
    private const ushort SamplesPerRequest = 1024;

    private static Mix mix = stereo => stereo.Clear();
    private static uint device;

    public static void Start(Mix mixer)
    {
        mix = mixer;
        var wanted = new Sdl.AudioSpec
        {
            Frequency = Mixer.Rate,
            Format = Sdl.Signed16,
            Channels = 2,
            Samples = SamplesPerRequest,
            Callback = &Fill,
        };
        device = Sdl.InitSubsystem(Sdl.AudioSubsystem) == 0 ? Sdl.OpenAudioDevice(null, 0, wanted, out _, 0) : 0;
        if (device == 0)
        {
            Log.Info("No sound device: the game stays silent.");
            return;
        }
        Sdl.PauseAudioDevice(device, 0); // a new device is paused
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
        catch (Exception exception)
        {
            stereo.Clear();
            Log.Error("The sound", exception);
            mix = silence => silence.Clear();
        }
    }
}
