/*
 * Converts float samples to 16-bit integers in a buffer that the recording owns, so whoever holds
 * the recording disposes it once its samples are no longer read.
 */
namespace Marigold.Engine;

/// <summary>Samples that can be played: 16 bits, 44.1 kHz, mono or interleaved stereo.</summary>
internal sealed class Recording : IDisposable
{
    private readonly NativeBuffer<short> memory;

    private Recording(int frames, int channels)
    {
        memory = new NativeBuffer<short>(frames * channels);
        Frames = frames;
        Channels = channels;
    }

    public int Frames { get; }
    public int Channels { get; }
    public ReadOnlySpan<short> Samples => memory.Span;

    public static Recording Of(ReadOnlySpan<float> mono)
    {
        var recording = new Recording(mono.Length, 1);
        recording.Write(mono, 0);
        return recording;
    }

    /// <summary>
    /// The length of the left side alone sets the number of frames, so both sides must be equally
    /// long.
    /// </summary>
    public static Recording Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        var recording = new Recording(left.Length, 2);
        recording.Write(left, 0);
        recording.Write(right, 1);
        return recording;
    }

    public void Dispose() => memory.Dispose();

    private void Write(ReadOnlySpan<float> side, int channel)
    {
        var samples = memory.Span;
        for (int i = 0; i < side.Length; i++)
        {
            // Expects samples from -1 to 1, as larger ones don't fit a short. In stereo, frame 3
            // of the right side goes to 3 * 2 + 1 = 7.
            samples[i * Channels + channel] = (short)MathF.Round(side[i] * short.MaxValue);
        }
    }
}
