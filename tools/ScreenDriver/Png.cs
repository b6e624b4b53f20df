/*
 * Encodes a picture as an uncomplicated PNG: the signature, then a header, one block of compressed
 * rows and an end mark. Save fixes that order, which the format demands; Pack turns the pixels
 * into rows, and WriteChunk frames each part with its length and a checksum from the shared table.
 */
using System.Buffers.Binary;
using System.Drawing;
using System.IO.Compression;
using System.Text;

namespace Marigold.ScreenDriver;

/// <summary>Writes pictures as PNG files.</summary>
internal static class Png
{
    private static readonly uint[] Table = MakeTable();

    /// <summary>The pixels are those of a screen: blue, green, red and a byte of nothing.</summary>
    public static void Save(string path, Size size, ReadOnlySpan<byte> screen)
    {
        using var file = File.Create(path);
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        // Width and height take 8 bytes, depth and colour type 2; the last three stand for
        // compression, filter and interlacing, where 0 is the plain choice.
        Span<byte> head = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, size.Width);
        BinaryPrimitives.WriteInt32BigEndian(head[4..], size.Height);
        head[8] = 8; // bits
        head[9] = 2; // red, green, blue
        WriteChunk(file, "IHDR", head);
        WriteChunk(file, "IDAT", Pack(size, screen));
        WriteChunk(file, "IEND", []);
    }

    private static byte[] Pack(Size size, ReadOnlySpan<byte> screen)
    {
        var packed = new MemoryStream();
        // The inner block closes the stream before ToArray, since the end of the compressed data
        // is written only then.
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            // The extra first byte of a row names its filter and stays 0, for none.
            byte[] row = new byte[1 + size.Width * 3];
            for (int y = 0; y < size.Height; y++)
            {
                for (int x = 0; x < size.Width; x++)
                {
                    var pixel = screen.Slice((y * size.Width + x) * 4, 3);
                    (row[1 + x * 3], row[2 + x * 3], row[3 + x * 3]) = (pixel[2], pixel[1], pixel[0]);
                }
                zip.Write(row);
            }
        }
        return packed.ToArray();
    }

    private static void WriteChunk(Stream file, string kind, ReadOnlySpan<byte> data)
    {
        byte[] body = [.. Encoding.ASCII.GetBytes(kind), .. data];
        Span<byte> number = stackalloc byte[4];
        // The length counts the data alone, whereas the checksum covers the kind too.
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(body);
        BinaryPrimitives.WriteUInt32BigEndian(number, CheckSum(body));
        file.Write(number);
    }

    private static uint CheckSum(ReadOnlySpan<byte> data)
    {
        uint sum = uint.MaxValue;
        foreach (byte value in data)
        {
            // The shift binds tighter than the ^ before it.
            sum = Table[(byte)(sum ^ value)] ^ sum >> 8;
        }
        return ~sum;
    }

    private static uint[] MakeTable()
    {
        var table = new uint[256];
        // Entry 128 is shifted to 1 in seven rounds, and the eighth makes it 0xEDB88320, the
        // CRC-32 polynomial with its bits reversed.
        for (uint i = 0; i < table.Length; i++)
        {
            uint value = i;
            for (int bit = 0; bit < 8; bit++)
            {
                value = (value & 1) != 0 ? 0xEDB88320 ^ value >> 1 : value >> 1;
            }
            table[i] = value;
        }
        return table;
    }
}
