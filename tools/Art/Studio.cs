using Marigold.Engine;

namespace Marigold.Art;

/// <summary>Paints the collections that changed since they were last painted.</summary>
public sealed class Studio(string content)
{
    private readonly string pictures = Directory.CreateDirectory(Path.Combine(content, "pictures")).FullName;
    private readonly string paletteFile = Path.Combine(content, "art", "palette.json");

    /// <summary>The names of the collections that it painted, and what kept it from painting others.</summary>
    public (IReadOnlyList<string> Painted, IReadOnlyList<Complaint> Complaints) PaintChanged()
    {
        using var alone = WaitForTurn();
        var collections = Collection.FindAll(content);
        RemoveOthers(collections);
        var changed = collections
            .Select(collection => (Collection: collection, Stamp: collection.Stamp(paletteFile)))
            .Where(one => !one.Stamp.AsSpan().SequenceEqual(PictureFile.ReadStamp(FileOf(one.Collection))))
            .ToList();
        if (changed.Count == 0)
        {
            return ([], []);
        }
        var complaints = new List<Complaint>();
        if (Palette.Read(paletteFile, complaints) is { } palette)
        {
            complaints.AddRange(changed.AsParallel().SelectMany(one => Paint(one.Collection, one.Stamp, palette)));
        }
        return (
            [.. changed.Select(one => one.Collection.Name)],
            [.. complaints.OrderBy(complaint => complaint.File, StringComparer.Ordinal).ThenBy(complaint => complaint.Line)]);
    }

    private string FileOf(Collection collection) => Path.Combine(pictures, collection.Name + PictureFile.Ending);

    private List<Complaint> Paint(Collection collection, byte[] stamp, Palette palette)
    {
        var complaints = new List<Complaint>();
        var drawings = collection.ReadDrawings(palette, complaints);
        if (complaints.Count > 0)
        {
            return complaints;
        }
        var paintings = new Painting[drawings.Count];
        Parallel.For(0, drawings.Count, i => paintings[i] = Painter.Paint(drawings[i], collection.Scale));
        var pager = new Pager(paintings);
        string unfinished = FileOf(collection) + ".new";
        using (var stream = File.Create(unfinished))
        {
            PictureFile.Write(stream, stamp, collection.Scale, pager.Pages, pager.Pictures);
        }
        File.Move(unfinished, FileOf(collection), overwrite: true);
        return complaints;
    }

    private void RemoveOthers(IReadOnlyList<Collection> collections)
    {
        var wanted = collections.Select(FileOf).ToHashSet();
        foreach (string file in Directory.GetFiles(pictures, "*" + PictureFile.Ending).Where(file => !wanted.Contains(file)))
        {
            File.Delete(file);
        }
    }

    /// <summary>Two builds may want the pictures at once: the second waits and finds them painted.</summary>
    private FileStream WaitForTurn()
    {
        string path = Path.Combine(pictures, "lock");
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(30);
            }
        }
    }
}
