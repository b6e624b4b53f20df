using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>
/// Pixels in a compressed texture format (DXT5): blocks of 4 x 4 pixels take 16 bytes each, a quarter of their full size. Graphics cards
/// read them as they are; tools that look at single pixels unpack them here.
/// </summary>
public static class PixelBlocks
{
    public const int Side = 4;
    public const int Size = 16;

    public static int SizeOf(int width, int height) => (width + Side - 1) / Side * ((height + Side - 1) / Side) * Size;

    /// <summary>Fills in the eight alpha values from which the pixels of a block choose.</summary>
    public static void Opacities(int first, int last, Span<int> steps)
    {
        int between = first > last ? 7 : 5;
        (steps[0], steps[1], steps[6], steps[7]) = (first, last, 0, 255);
        for (int i = 1; i < between; i++)
        {
            steps[i + 1] = ((between - i) * first + i * last) / between;
        }
    }

    /// <summary>Returns red, green, blue and alpha of each pixel, from the upper left.</summary>
    public static byte[] Unpack(ReadOnlySpan<byte> blocks, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        var colorOf = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        Span<int> opacities = stackalloc int[8];
        Span<uint> colors = stackalloc uint[4];
        int columns = (width + Side - 1) / Side;
        for (int i = 0; i < SizeOf(width, height) / Size; i++)
        {
            var block = blocks.Slice(i * Size, Size);
            Opacities(block[0], block[1], opacities);
            var first = new Color565(BitConverter.ToUInt16(block[8..])).Full;
            var last = new Color565(BitConverter.ToUInt16(block[10..])).Full;
            (colors[0], colors[1], colors[2], colors[3]) = (Pack(first), Pack(last), Pack((first * 2 + last) / 3), Pack((first + last * 2) / 3));
            ulong opacitySteps = BitConverter.ToUInt64(block) >> 16;
            uint colorSteps = BitConverter.ToUInt32(block[12..]);
            var (row, column) = Math.DivRem(i, columns);
            for (int y = row * Side; y < (row + 1) * Side; y++)
            {
                for (int x = column * Side; x < (column + 1) * Side; x++, opacitySteps >>= 3, colorSteps >>= 2)
                {
                    if (x < width && y < height)
                    {
                        colorOf[y * width + x] = colors[(int)(colorSteps & 3)] | (uint)opacities[(int)(opacitySteps & 7)] << 24;
                    }
                }
            }
        }
        return pixels;
    }

    private static uint Pack(Vector3 color)
    {
        color += new Vector3(0.5f);
        return (uint)color.X | (uint)color.Y << 8 | (uint)color.Z << 16;
    }
}
