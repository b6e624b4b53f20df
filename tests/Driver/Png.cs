using System.Buffers.Binary;
using System.IO.Compression;
using System.Numerics;
using System.Text;

namespace Marigold.Driver;

/// <summary>Writes a picture file that everybody can open.</summary>
internal static class Png
{
    public static void Save(string path, int width, int height, Vector4[] pixels)
    {
        using var file = File.Create(path);
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        byte[] head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        head[8] = 8;
        head[9] = 2;
        WritePart(file, "IHDR", head);
        WritePart(file, "IDAT", Pack(width, height, pixels));
        WritePart(file, "IEND", []);
    }

    private static byte[] Pack(int width, int height, Vector4[] pixels)
    {
        byte[] rows = new byte[height * (width * 3 + 1)];
        int at = 0;
        for (int i = 0; i < pixels.Length; i++)
        {
            if (i % width == 0)
            {
                at++;
            }
            var color = Vector4.Clamp(pixels[i], Vector4.Zero, Vector4.One) * 255;
            rows[at++] = (byte)(color.X + 0.5f);
            rows[at++] = (byte)(color.Y + 0.5f);
            rows[at++] = (byte)(color.Z + 0.5f);
        }
        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            zip.Write(rows);
        }
        return packed.ToArray();
    }

    private static void WritePart(Stream file, string kind, byte[] data)
    {
        byte[] part = [.. Encoding.ASCII.GetBytes(kind), .. data];
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(part);
        BinaryPrimitives.WriteUInt32BigEndian(number, Checksum(part));
        file.Write(number);
    }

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
