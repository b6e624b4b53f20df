using System.Buffers;
using System.IO.Compression;
using Microsoft.Win32.SafeHandles;

namespace Marigold.Engine;

/// <summary>
/// A texture that contains many pictures. Its pixels are loaded when the page is shown, and can be freed when it hasn't been shown for a
/// while.
/// </summary>
public sealed class PicturePage : Page
{
    private readonly string path;
    private readonly SafeFileHandle file;
    private readonly long start;
    private readonly int packedSize;
    private readonly int size;
    private readonly Lock unpackingLock = new();
    private Task<NativeBuffer<byte>>? unpacking;

    internal PicturePage(string path, SafeFileHandle file, long start, int packedSize, PixelLayout layout)
        : base(layout.Width, layout.Height)
    {
        Layout = layout;
        size = layout.Size;
        this.path = path;
        this.file = file;
        this.start = start;
        this.packedSize = packedSize;
    }

    public PixelLayout Layout { get; }

    /// <summary>The number of bytes that it takes at the moment, in main memory and on the graphics card.</summary>
    public long Memory => size * ((Uploaded is null ? 0L : 1) + (unpacking is null ? 0 : 1));

    /// <summary>Starts to unpack the pixels in the background, so that the page can be shown without a delay.</summary>
    public void Prepare()
    {
        LastShown = Environment.TickCount64;
        lock (unpackingLock)
        {
            if (Uploaded is null)
            {
                unpacking ??= Task.Run(Unpack);
            }
        }
    }

    /// <summary>Waits for pixels that are being unpacked, but not longer than the timeout. Returns whether they are ready.</summary>
    public bool IsReadyWithin(TimeSpan timeout)
    {
        Task? ready;
        lock (unpackingLock)
        {
            ready = unpacking;
        }
        return ready?.Wait(timeout) ?? false;
    }

    /// <summary>
    /// Passes on the pixels in the format of <see cref="Layout"/>, not premultiplied, and then frees them. Waits until they are unpacked.
    /// </summary>
    public void TakePixels(Action<ReadOnlySpan<byte>> take)
    {
        Task<NativeBuffer<byte>>? ready;
        lock (unpackingLock)
        {
            ready = unpacking;
            unpacking = null;
        }
        using var pixels = ready is null ? Unpack() : ready.GetAwaiter().GetResult();
        take(pixels.Span);
    }

    /// <summary>Returns red, green, blue and alpha of each pixel, from the upper left. Tools use this to look at single pixels.</summary>
    public byte[] ReadPixels()
    {
        byte[] read = [];
        TakePixels(pixels => read = Layout.IsUncompressed ? pixels[..Layout.SizeOf(0)].ToArray() : PixelBlocks.Unpack(pixels, Width, Height));
        return read;
    }

    /// <summary>Frees all copies of the pixels. They load again when the page is shown.</summary>
    internal void Free()
    {
        lock (unpackingLock)
        {
            unpacking?.ContinueWith(static unpacked => unpacked.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
            unpacking = null;
        }
        Uploaded?.Dispose();
        Uploaded = null;
    }

    private NativeBuffer<byte> Unpack()
    {
        byte[] packed = ArrayPool<byte>.Shared.Rent(packedSize);
        int got = RandomAccess.Read(file, packed.AsSpan(0, packedSize), start);
        var pixels = new NativeBuffer<byte>(size);
        using var unzipped = new ZLibStream(new MemoryStream(packed, 0, got), CompressionMode.Decompress);
        try
        {
            unzipped.ReadExactly(pixels.Span);
        }
        catch (Exception exception) when (exception is InvalidDataException or EndOfStreamException)
        {
            throw PictureFile.Damage(path);
        }
        ArrayPool<byte>.Shared.Return(packed);
        return pixels;
    }
}
