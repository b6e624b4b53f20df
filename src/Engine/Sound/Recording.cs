namespace Marigold.Engine;

/// <summary>Samples that can be played: 16 bits, 44.1 kHz; two channels lie interleaved.</summary>
internal sealed record Recording(short[] Samples, int Channels)
{
    public int Frames => Samples.Length / Channels;

    public static Recording Of(ReadOnlySpan<float> only)
    {
        short[] samples = GC.AllocateUninitializedArray<short>(only.Length);
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = Sample(only[i]);
        }
        return new Recording(samples, 1);
    }

    public static Recording Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        short[] samples = GC.AllocateUninitializedArray<short>(left.Length * 2);
        for (int i = 0; i < left.Length; i++)
        {
            samples[i * 2] = Sample(left[i]);
            samples[i * 2 + 1] = Sample(right[i]);
        }
        return new Recording(samples, 2);
    }

    private static short Sample(float value) => (short)MathF.Round(value * short.MaxValue);
}
