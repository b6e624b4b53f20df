/*
 * Writes a 44-byte header and then the samples, with the channels taking turns, as PCM demands.
 * All channels must be at least as long as the first, which sets the length.
 */
using Marigold.Engine;

namespace Marigold.SoundTool;

/// <summary>Writes 16-bit WAV files.</summary>
internal static class Wav
{
    public static void Write(string path, params float[][] channels)
    {
        int bytes = channels[0].Length * channels.Length * 2;
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write("RIFF"u8);
        // The size leaves out the first 8 bytes of the file, thus 44 - 8 = 36.
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels.Length);
        writer.Write(Mixer.Rate);
        writer.Write(Mixer.Rate * channels.Length * 2);
        writer.Write((short)(channels.Length * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        for (int i = 0; i < channels[0].Length; i++)
        {
            foreach (float[] channel in channels)
            {
                // Full scale is 1: a sample of -1 becomes -32767.
                writer.Write((short)MathF.Round(channel[i] * short.MaxValue));
            }
        }
    }
}
