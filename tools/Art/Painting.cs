using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Art;

/// <summary>A painted picture: its premultiplied pixels, and the position of its pivot in them.</summary>
/// <param name="Beyond">Extra columns on the left and right that aren't shown, but keep the edge solid when it is smoothed.</param>
public sealed record Painting(Drawing Drawing, byte[] Pixels, int Width, int Height, Vector2 Pivot, int Beyond = 0)
{
    public Span<byte> Row(int y) => Pixels.AsSpan(y * Width * 4, Width * 4);

    internal Measures Measure() =>
        new(Width, Height, Pivot, Beyond, IsSmooth(), Fingerprint.Of($"{Width} {Beyond} {Fingerprint.Of(Pixels)}"), Outline.Around(this));

    /// <summary>Whether the picture consists largely of gradients, such as a sky.</summary>
    private bool IsSmooth()
    {
        const int Step = 4;
        const int MaxDifference = 8;
        int solid = 0;
        int smooth = 0;
        for (int y = 0; y < Height - Step; y += Step)
        {
            var row = MemoryMarshal.Cast<byte, Rgba>(Row(y));
            var below = MemoryMarshal.Cast<byte, Rgba>(Row(y + Step));
            for (int x = 0; x < Width - Step; x += Step)
            {
                if (row[x].A == 255)
                {
                    solid++;
                    smooth += Math.Max(row[x].Distance(row[x + Step]), row[x].Distance(below[x])) is > 0 and < MaxDifference ? 1 : 0;
                }
            }
        }
        return smooth > solid * 0.4f;
    }

    /// <summary>Removes the clear margin except for one pixel, which keeps the edge smooth when the picture is rotated.</summary>
    public Painting Trim()
    {
        int left = Width;
        int right = 0;
        int top = Height;
        int bottom = 0;
        for (int y = 0; y < Height; y++)
        {
            int first = Row(y).IndexOfAnyExcept((byte)0);
            if (first < 0)
            {
                continue;
            }
            left = Math.Min(left, first / 4);
            right = Math.Max(right, Row(y).LastIndexOfAnyExcept((byte)0) / 4 + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        return bottom == 0 ? Cut(0, 0, 1, 1) : Cut(left - 1, top - 1, right + 1, bottom + 1);
    }

    /// <summary>
    /// Cuts a strip at its pivot and at its last whole unit, and extends it with the colours of its edges. Neighbouring copies then
    /// overlap a little and don't fade where they meet.
    /// </summary>
    public Painting CutStrip(float scale)
    {
        const int Overlap = 1;
        const int Beyond = 3;
        int start = (int)Pivot.X;
        int width = (int)(MathF.Floor((Trim().Width - 2) / scale) * scale);
        var strip = Cut(start - Beyond, 0, start + width + Overlap + Beyond, Height) with { Beyond = Beyond };
        for (int y = 0; y < Height; y++)
        {
            var pixels = MemoryMarshal.Cast<byte, uint>(strip.Row(y));
            pixels[..Beyond].Fill(pixels[Beyond]);
            pixels[(Beyond + width)..].Fill(pixels[Beyond + width - 1]);
        }
        return strip;
    }

    /// <summary>Fills all areas enclosed by white pixels with white.</summary>
    public Painting FillHoles()
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(Pixels.AsSpan());
        bool[] outside = new bool[pixels.Length];
        var next = new Stack<int>([0]);
        while (next.TryPop(out int at))
        {
            if (outside[at] || pixels[at] == uint.MaxValue)
            {
                continue;
            }
            outside[at] = true;
            int x = at % Width;
            if (x > 0)
            {
                next.Push(at - 1);
            }
            if (x < Width - 1)
            {
                next.Push(at + 1);
            }
            if (at >= Width)
            {
                next.Push(at - Width);
            }
            if (at < pixels.Length - Width)
            {
                next.Push(at + Width);
            }
        }
        for (int at = 0; at < pixels.Length; at++)
        {
            pixels[at] = outside[at] ? pixels[at] : uint.MaxValue;
        }
        return this;
    }

    private Painting Cut(int left, int top, int right, int bottom)
    {
        int width = right - left;
        var cut = new Painting(Drawing, new byte[width * (bottom - top) * 4], width, bottom - top, Pivot - new Vector2(left, top));
        int from = Math.Max(left, 0);
        int to = Math.Min(right, Width);
        for (int y = Math.Max(top, 0); y < Math.Min(bottom, Height); y++)
        {
            Row(y)[(from * 4)..(to * 4)].CopyTo(cut.Row(y - top)[((from - left) * 4)..]);
        }
        return cut;
    }
}
