using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Caches what the last painting of a collection produced: the measures of its drawings, and its packed pages. An artist who changes one
/// drawing then waits for one page, not for two hundred.
/// </summary>
internal sealed class PaintingCache
{
    private const string Ending = ".leftovers";

    /// <summary>Identifies the file format and has to change with it. Files of another format are ignored.</summary>
    private const uint Mark = 0x334C474D;

    public Dictionary<UInt128, Measures> Drawings { get; } = [];
    public Dictionary<UInt128, PackedPage> Pages { get; } = [];

    public static string FileBeside(string pictures) => Path.ChangeExtension(pictures, Ending);

    /// <summary>Returns an empty cache if the file is missing, outdated or cut off.</summary>
    public static PaintingCache Read(string path)
    {
        var found = new PaintingCache();
        if (!File.Exists(path))
        {
            return found;
        }
        try
        {
            using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
            if (reader.ReadUInt32() != Mark)
            {
                return found;
            }
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                found.Drawings[ReadKey(reader)] = new(
                    reader.ReadInt32(),
                    reader.ReadInt32(),
                    new(reader.ReadSingle(), reader.ReadSingle()),
                    reader.ReadInt32(),
                    reader.ReadBoolean(),
                    ReadKey(reader),
                    PictureFile.ReadOutline(reader));
            }
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                found.Pages[ReadKey(reader)] = new(
                    new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadBoolean(), reader.ReadBoolean()),
                    reader.ReadBytes(reader.ReadInt32()));
            }
            return found;
        }
        catch (EndOfStreamException)
        {
            return new PaintingCache();
        }
    }

    public void Write(string path)
    {
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Mark);
        writer.Write(Drawings.Count);
        foreach (var (key, measures) in Drawings)
        {
            Write(writer, key);
            writer.Write(measures.Width);
            writer.Write(measures.Height);
            writer.Write(measures.Pivot.X);
            writer.Write(measures.Pivot.Y);
            writer.Write(measures.Beyond);
            writer.Write(measures.IsSmooth);
            Write(writer, measures.Look);
            PictureFile.Write(writer, measures.Outline);
        }
        writer.Write(Pages.Count);
        foreach (var (key, page) in Pages)
        {
            Write(writer, key);
            writer.Write(page.Layout.Width);
            writer.Write(page.Layout.Height);
            writer.Write(page.Layout.IsUncompressed);
            writer.Write(page.Layout.HasMipmaps);
            writer.Write(page.Pixels.Length);
            writer.Write(page.Pixels);
        }
    }

    private static UInt128 ReadKey(BinaryReader reader) => new(reader.ReadUInt64(), reader.ReadUInt64());

    private static void Write(BinaryWriter writer, UInt128 key)
    {
        writer.Write((ulong)(key >> 64));
        writer.Write((ulong)key);
    }
}
