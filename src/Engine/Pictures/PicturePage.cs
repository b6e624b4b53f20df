using System.Buffers;
using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Marigold.Engine;

/// <summary>
/// Pictures that lie together on one texture. The pixels stay on disk until something shows the page, and return there when
/// nothing has for a while.
/// </summary>
public sealed class PicturePage : Page
{
    private readonly SafeFileHandle file;
    private readonly long start;
    private readonly int packedSize;
    private readonly int size;
    private readonly Lock gate = new();
    private Task<Borrowed<byte>>? unpacking;

    internal PicturePage(SafeFileHandle file, long start, int packedSize, PixelLayout layout)
        : base(layout.Width, layout.Height)
    {
        Layout = layout;
        size = layout.Size;
        this.file = file;
        this.start = start;
        this.packedSize = packedSize;
    }

    public PixelLayout Layout { get; }

    /// <summary>The bytes it takes just now, here and on the graphics card.</summary>
    public long Memory => size * ((Uploaded is null ? 0L : 1) + (unpacking is null ? 0 : 1));

    /// <summary>Starts to unpack the pixels in the background, so that the page can be shown at once.</summary>
    public void Prepare()
    {
        LastShown = Environment.TickCount64;
        lock (gate)
        {
            if (Uploaded is null)
            {
                unpacking ??= Task.Run(Unpack);
            }
        }
    }

    /// <summary>Waits for the pixels that are being prepared, but no longer than that. Returns whether they can be taken.</summary>
    public bool IsReadyWithin(TimeSpan most)
    {
        Task? ready;
        lock (gate)
        {
            ready = unpacking;
        }
        return ready?.Wait(most) ?? false;
    }

    /// <summary>
    /// Hands on the pixels as they are laid out, not premultiplied, and lets go of them. Waits for them if they aren't ready.
    /// </summary>
    public void TakePixels(Action<ReadOnlySpan<byte>> take)
    {
        Task<Borrowed<byte>>? ready;
        lock (gate)
        {
            ready = unpacking;
            unpacking = null;
        }
        using var pixels = ready is null ? Unpack() : ready.GetAwaiter().GetResult();
        take(pixels.Span);
    }

    /// <summary>Red, green, blue and opacity of each pixel, from the upper left, for tools that look at them one by one.</summary>
    public byte[] ReadPixels()
    {
        byte[] read = [];
        TakePixels(pixels => read = Layout.IsPlain ? pixels[..Layout.SizeOf(0)].ToArray() : PixelBlocks.Unpack(pixels, Width, Height));
        return read;
    }

    /// <summary>Lets go of all copies of the pixels. They come back when the page is shown again.</summary>
    internal void LetGo()
    {
        lock (gate)
        {
            unpacking = null;
        }
        Uploaded?.Dispose();
        Uploaded = null;
    }

    private Borrowed<byte> Unpack()
    {
        byte[] packed = ArrayPool<byte>.Shared.Rent(packedSize);
        RandomAccess.Read(file, packed.AsSpan(0, packedSize), start);
        var pixels = new Borrowed<byte>(size);
        using var unzipped = new ZLibStream(new MemoryStream(packed, 0, packedSize), CompressionMode.Decompress);
        unzipped.ReadExactly(pixels.Span);
        ArrayPool<byte>.Shared.Return(packed);
        return pixels;
    }
}
