using Marigold.Engine;

namespace Marigold.Art;

/// <summary>Paints the collections that changed since they were last painted.</summary>
public sealed class Studio(string content)
{
    private readonly string pictures = Directory.CreateDirectory(Path.Combine(content, "pictures")).FullName;
    private readonly string paletteFile = Path.Combine(content, "art", "palette.json");

    /// <summary>The collections that changed, and all that is wrong with them. Those with problems stay as they were.</summary>
    public (IReadOnlyList<string> Changed, IReadOnlyList<string> Problems) PaintChanged()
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
        var problems = new Problems();
        var written = StrictYaml.Read(Path.GetRelativePath(".", paletteFile), File.ReadAllText(paletteFile), problems);
        var dye = new Dye(new Palette(written, problems));
        var read = changed.AsParallel().AsOrdered().Select(one => Read(one.Collection, one.Stamp, dye)).ToList();
        var sound = read.Where(one => one.Problems.Count == 0).ToList();
        var progress = new Progress(sound.Sum(one => one.Drawings.Count));
        sound.AsParallel().ForAll(one => Paint(one, progress));
        return ([.. changed.Select(one => one.Collection.Name)], [.. problems.Lines(), .. read.SelectMany(one => one.Problems)]);
    }

    private string FileOf(Collection collection) => Path.Combine(pictures, collection.Name + PictureFile.Ending);

    private sealed record Order(Collection Collection, byte[] Stamp, IReadOnlyList<Drawing> Drawings, IReadOnlyList<string> Problems);

    private static Order Read(Collection collection, byte[] stamp, Dye dye)
    {
        var problems = new Problems();
        var drawings = collection.ReadDrawings(dye, problems);
        return new Order(collection, stamp, drawings, problems.Lines());
    }

    private void Paint(Order order, Progress progress)
    {
        var (collection, stamp, drawings, _) = order;
        var paintings = new Painting[drawings.Count];
        Parallel.For(0, drawings.Count, i =>
        {
            paintings[i] = Painter.Paint(drawings[i], collection.Scale);
            progress.Add();
        });
        var pager = new Pager(paintings);
        string unfinished = FileOf(collection) + ".new";
        using (var stream = File.Create(unfinished))
        {
            PictureFile.Write(stream, stamp, collection.Scale, pager.Pages, pager.Pictures);
        }
        File.Move(unfinished, FileOf(collection), overwrite: true);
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
