namespace Marigold.Engine;

/// <summary>Samples that can be played: 16 bits, 44.1 kHz; two channels lie interleaved.</summary>
internal sealed record Recording(short[] Samples, int Channels)
{
    public int Frames => Samples.Length / Channels;

    public static Recording Of(params float[][] channels)
    {
        var samples = new short[channels[0].Length * channels.Length];
        for (int channel = 0; channel < channels.Length; channel++)
        {
            float[] from = channels[channel];
            for (int i = 0; i < from.Length; i++)
            {
                samples[i * channels.Length + channel] = (short)MathF.Round(from[i] * short.MaxValue);
            }
        }
        return new Recording(samples, channels.Length);
    }
}
