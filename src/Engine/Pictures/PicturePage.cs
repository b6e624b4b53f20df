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
    private readonly Lock gate = new();
    private Task<byte[]>? unpacking;

    internal PicturePage(SafeFileHandle file, long start, int packedSize, int width, int height)
        : base(width, height)
    {
        this.file = file;
        this.start = start;
        this.packedSize = packedSize;
    }

    /// <summary>Bytes of its pixels: red, green, blue, alpha, premultiplied, from the upper left.</summary>
    public int Size => Width * Height * 4;

    /// <summary>The bytes it takes just now, here and on the graphics card.</summary>
    public long Memory => (Uploaded is null ? 0 : Size) + (unpacking is null ? 0 : Size);

    /// <summary>Starts to unpack the pixels in the background, for it will soon be shown.</summary>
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

    /// <summary>
    /// Hands the pixels over: the first <see cref="Size"/> bytes of an array that is the reader's only until it returns.
    /// Waits for them if they aren't ready.
    /// </summary>
    public void ReadPixels(Action<byte[]> reader)
    {
        Task<byte[]>? ready;
        lock (gate)
        {
            ready = unpacking;
            unpacking = null;
        }
        byte[] pixels = ready is null ? Unpack() : ready.GetAwaiter().GetResult();
        reader(pixels);
        ArrayPool<byte>.Shared.Return(pixels);
    }

    /// <summary>Lets go of all copies of the pixels. They come back when the page is shown again.</summary>
    internal void LetGo()
    {
        lock (gate)
        {
            unpacking?.ContinueWith(done => ArrayPool<byte>.Shared.Return(done.Result), TaskContinuationOptions.OnlyOnRanToCompletion);
            unpacking = null;
        }
        Uploaded?.Dispose();
        Uploaded = null;
    }

    private byte[] Unpack()
    {
        byte[] packed = ArrayPool<byte>.Shared.Rent(packedSize);
        byte[] pixels = ArrayPool<byte>.Shared.Rent(Size);
        RandomAccess.Read(file, packed.AsSpan(0, packedSize), start);
        using (var unzipped = new ZLibStream(new MemoryStream(packed, 0, packedSize), CompressionMode.Decompress))
        {
            unzipped.ReadExactly(pixels, 0, Size);
        }
        ArrayPool<byte>.Shared.Return(packed);
        return pixels;
    }
}
