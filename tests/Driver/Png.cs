/*
 * Encodes raw RGB bytes as a PNG image. Save writes the signature and then three parts, and
 * WritePart frames each of them with its length and checksum. Pack compresses all rows into the
 * single IDAT part.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Marigold.Driver;

/// <summary>Writes PNG files.</summary>
public static class Png
{
    /// <summary>The colours are three bytes per pixel (red, green, blue), starting at the upper left.</summary>
    public static void Save(string path, int width, int height, ReadOnlySpan<byte> colors)
    {
        using var file = File.Create(path);
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        byte[] head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        // Bit depth 8 and colour type 2 mean RGB without alpha. The last three bytes stay zero:
        // standard compression and filtering, no interlacing.
        head[8] = 8;
        head[9] = 2;
        WritePart(file, "IHDR", head);
        WritePart(file, "IDAT", Pack(width * 3, colors));
        WritePart(file, "IEND", []);
    }

    private static byte[] Pack(int rowSize, ReadOnlySpan<byte> colors)
    {
        var packed = new MemoryStream();
        // Must be closed before the result is taken, because closing writes the last compressed
        // block and the trailer.
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            for (int start = 0; start < colors.Length; start += rowSize)
            {
                zip.WriteByte(0); // filter type: none
                // Throws if the last row is incomplete, so the data must be whole rows.
                zip.Write(colors.Slice(start, rowSize));
            }
        }
        return packed.ToArray();
    }

    private static void WritePart(Stream file, string kind, byte[] data)
    {
        // Joined because the checksum covers the kind and the data, but not the length.
        byte[] part = [.. Encoding.ASCII.GetBytes(kind), .. data];
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(part);
        BinaryPrimitives.WriteUInt32BigEndian(number, Checksum(part));
        file.Write(number);
    }

    /// <summary>
    /// Computes the CRC-32 that PNG requires, bit by bit and without a table.
    /// </summary>
    private static uint Checksum(byte[] data)
    {
        uint sum = uint.MaxValue;
        foreach (byte value in data)
        {
            sum ^= value;
            for (int bit = 0; bit < 8; bit++)
            {
                sum = (sum & 1) != 0 ? sum >> 1 ^ 0xEDB88320 : sum >> 1;
            }
        }
        return ~sum;
    }
}
