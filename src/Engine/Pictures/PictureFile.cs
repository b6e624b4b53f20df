/*
 * Stores pictures and their pages in one file and loads them again. The layout is a signature, a
 * stamp, the length of the head, the head itself, and then the pixels of the pages, back to back.
 * Write packs the head first, because its length goes before it. Read parses only the head, and
 * gives each page the open file and the position of its pixels. The reading methods depend on the
 * exact order in which the writing ones store their values, so both sides have to change together.
 */
using System.Numerics;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Marigold.Engine;

/// <summary>A page as stored in a file, with its pixels compressed by zlib.</summary>
public readonly record struct PackedPage(PixelLayout Layout, byte[] Pixels);

/// <summary>
/// A picture as stored in a file. Source, pivot and outline are in pixels from the page's upper left corner. The points are in game units,
/// relative to the pivot, with y up.
/// </summary>
public readonly record struct PackedPicture(string Name, int Page, Box Source, Vector2 Pivot, Vector2[] Outline, Dictionary<string, Vector2> Points);

/// <summary>
/// Reads and writes the file of a picture collection: a stamp of its sources, a list of its pages and pictures, and the pixels of the
/// pages. As it is a single file, pictures and pages always come from the same build.
/// </summary>
public static class PictureFile
{
    public const string Ending = ".pictures";
    public const int StampSize = 32;
    private const uint Signature = 0x3250474D;
    /// <summary>
    /// Signature, stamp and head length take 4 + 32 + 4 = 40 bytes, so the length is at byte 36 and
    /// the head starts at byte 40.
    /// </summary>
    private const int FixedSize = 4 + StampSize + 4;

    /// <summary>
    /// Loaded pictures without points share this one, so it must stay empty.
    /// </summary>
    private static readonly Dictionary<string, Vector2> NoPoints = [];

    /// <summary>Reads the stamp that identifies the sources of a file. Returns null if there is no valid file.</summary>
    public static byte[]? ReadStamp(string path)
    {
        if (!File.Exists(path))
        {
            return null;
        }
        using var reader = new BinaryReader(File.OpenRead(path));
        // The length is tested first, so that a short file gives null instead of failing in
        // ReadUInt32. Even an empty collection has a head of 12 bytes, so a whole file is longer
        // than the fixed part.
        return reader.BaseStream.Length > FixedSize && reader.ReadUInt32() == Signature ? reader.ReadBytes(StampSize) : null;
    }

    public static void Write(Stream stream, byte[] stamp, float scale, IReadOnlyList<PackedPage> pages, IReadOnlyCollection<PackedPicture> pictures)
    {
        byte[] head = PackHead(scale, pages, pictures);
        using var file = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        file.Write(Signature);
        // Goes in without its length, so it has to be exactly StampSize bytes: Read expects the
        // head length right behind it.
        file.Write(stamp);
        file.Write(head.Length);
        file.Write(head);
        foreach (var page in pages)
        {
            file.Write(page.Pixels);
        }
    }

    internal static PictureCollection Read(string path)
    {
        string collection = Path.GetFileNameWithoutExtension(path);
        // The handle outlives this method: the pages use it, and the collection closes it when
        // disposed. The sharing mode lets others write, rename or delete the file meanwhile.
        var file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);
        byte[] bytes = new byte[16 * 1024];
        int got = RandomAccess.Read(file, bytes, 0);
        if (got < FixedSize || BitConverter.ToUInt32(bytes) != Signature)
        {
            throw new InvalidDataException($"{path} holds no pictures that this game can read.");
        }
        int end = FixedSize + BitConverter.ToInt32(bytes, FixedSize - 4);
        // One read is enough for a head that ends within the first 16384 bytes. A head of 20000
        // bytes ends at 20040, so the file is read again from its start, into an array of that
        // size.
        if (end > got)
        {
            bytes = new byte[end];
            if (RandomAccess.Read(file, bytes, 0) < end)
            {
                throw Damage(path);
            }
        }
        using var reader = new BinaryReader(new MemoryStream(bytes, FixedSize, end - FixedSize));
        float scale = reader.ReadSingle();
        var pages = ReadPages(reader, path, file, end);
        int count = reader.ReadInt32();
        var pictures = new Dictionary<string, Picture>(count);
        for (int i = 0; i < count; i++)
        {
            string name = reader.ReadString();
            var page = pages[reader.ReadInt32()];
            var source = new Box(ReadPoint(reader), ReadPoint(reader));
            // Arguments are evaluated from left to right, so pivot, outline and points are read in
            // the order they were stored. The pictures share the dictionary while it is still
            // being filled, so each can find siblings added later. A repeated name makes Add
            // throw.
            pictures.Add(name, new Picture(collection, name, pictures, page, source, scale, ReadPoint(reader), ReadOutline(reader), ReadPoints(reader)));
        }
        return new PictureCollection(file, pictures, pages);
    }

    /// <summary>Reads an outline. Its corners are whole pixels.</summary>
    public static Vector2[] ReadOutline(BinaryReader reader)
    {
        var outline = new Vector2[reader.ReadByte()];
        for (int i = 0; i < outline.Length; i++)
        {
            outline[i] = new(reader.ReadInt16(), reader.ReadInt16());
        }
        return outline;
    }

    public static void Write(BinaryWriter writer, Vector2[] outline)
    {
        // The count is one byte and a coordinate two, so an outline can have up to 255 corners,
        // from -32768 to 32767. The casts drop fractions: 12.7 becomes 12.
        writer.Write((byte)outline.Length);
        foreach (var corner in outline)
        {
            writer.Write((short)corner.X);
            writer.Write((short)corner.Y);
        }
    }

    internal static InvalidDataException Damage(string path) => new($"{path} is damaged or incomplete.");

    private static byte[] PackHead(float scale, IReadOnlyList<PackedPage> pages, IReadOnlyCollection<PackedPicture> pictures)
    {
        var head = new MemoryStream();
        using var writer = new BinaryWriter(head);
        writer.Write(scale);
        writer.Write(pages.Count);
        foreach (var page in pages)
        {
            writer.Write(page.Layout.Width);
            writer.Write(page.Layout.Height);
            writer.Write(page.Layout.IsUncompressed);
            writer.Write(page.Layout.HasMipmaps);
            writer.Write(page.Pixels.Length);
        }
        writer.Write(pictures.Count);
        foreach (var picture in pictures)
        {
            writer.Write(picture.Name);
            writer.Write(picture.Page);
            Write(writer, picture.Source.Min);
            Write(writer, picture.Source.Max);
            Write(writer, picture.Pivot);
            Write(writer, picture.Outline);
            writer.Write(picture.Points.Count);
            foreach (var (name, point) in picture.Points)
            {
                writer.Write(name);
                Write(writer, point);
            }
        }
        writer.Flush();
        return head.ToArray();
    }

    private static PicturePage[] ReadPages(BinaryReader reader, string path, SafeFileHandle file, long start)
    {
        var pages = new PicturePage[reader.ReadInt32()];
        for (int i = 0; i < pages.Length; i++)
        {
            var layout = new PixelLayout(reader.ReadInt32(), reader.ReadInt32(), reader.ReadBoolean(), reader.ReadBoolean());
            int size = reader.ReadInt32();
            pages[i] = new PicturePage(path, file, start, size, layout);
            // Positions aren't stored but summed up from the sizes, in file order. If the head
            // ends at 1040 and the pages have 100 and 50 bytes, they start at 1040 and 1140.
            start += size;
        }
        return pages;
    }

    private static Dictionary<string, Vector2> ReadPoints(BinaryReader reader)
    {
        int count = reader.ReadInt32();
        if (count == 0)
        {
            return NoPoints;
        }
        var points = new Dictionary<string, Vector2>(count);
        for (int i = 0; i < count; i++)
        {
            points.Add(reader.ReadString(), ReadPoint(reader));
        }
        return points;
    }

    private static Vector2 ReadPoint(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle());

    private static void Write(BinaryWriter writer, Vector2 point)
    {
        writer.Write(point.X);
        writer.Write(point.Y);
    }
}
