/*
 * Repaints the picture files whose stored stamp differs from the present stamp of their
 * collection. PaintChanged holds a lock file during the whole run, deletes files of vanished
 * collections, reads each changed collection into a Job and paints the jobs without problems. A
 * cache beside each picture file carries measures and pages from one run to the next, keyed by a
 * fingerprint of all that a drawing depends on here.
 */
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>Paints the collections that changed since they were last painted.</summary>
public sealed class Studio(string content)
{
    /// <summary>
    /// FullName makes the path absolute, so that RemoveObsolete can compare the files it finds with
    /// those of FileOf as text.
    /// </summary>
    private readonly string pictures = Directory.CreateDirectory(Path.Combine(content, "pictures")).FullName;
    private readonly string paletteFile = Path.Combine(content, "art", "palette.json");

    /// <summary>Paints the collections that changed, except those with problems. Returns all that changed, and the problems.</summary>
    public (IReadOnlyList<string> Changed, IReadOnlyList<string> Problems) PaintChanged()
    {
        // Taken before the stamps are compared: a process that had to wait then sees the files
        // that the other one finished.
        using var turn = WaitForTurn();
        var collections = Collection.FindAll(content);
        RemoveObsolete(collections);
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
        // AsOrdered keeps the problems in the order of the collections, although they are read in
        // parallel.
        var read = changed.AsParallel().AsOrdered().Select(one => Read(one.Collection, one.Stamp, dye)).ToList();
        var valid = read.Where(one => one.Problems.Count == 0).ToList();
        // Must count the same prints as Measure does, because the progress report ends when the
        // two numbers meet.
        var progress = new Progress(valid.Sum(one => one.Prints.Count(print => !print.IsKnown)));
        valid.AsParallel().ForAll(one => Paint(one, progress));
        // Collections with problems are named as changed too. Their old file and stamp stay, so
        // the next run tries them again.
        return ([.. changed.Select(one => one.Collection.Name)], [.. problems.Lines(), .. read.SelectMany(one => one.Problems)]);
    }

    private string FileOf(Collection collection) => Path.Combine(pictures, collection.Name + PictureFile.Ending);

    private sealed record Job(Collection Collection, byte[] Stamp, IReadOnlyList<Print> Prints, PaintingCache Old, IReadOnlyList<string> Problems);

    private Job Read(Collection collection, byte[] stamp, Dye dye)
    {
        var problems = new Problems();
        var drawings = collection.ReadDrawings(dye, problems);
        var old = PaintingCache.Read(PaintingCache.FileBeside(FileOf(collection)));
        string settings = $"{Collection.Style} {collection.Scale} {File.ReadAllText(paletteFile)}";
        var prints = drawings.AsParallel().AsOrdered().Select(drawing =>
        {
            // A change of style, scale or palette alters every key of the collection, a change of
            // markup just that of its drawing.
            var key = Fingerprint.Of($"{settings} {drawing.Kind} {drawing.Markup}");
            Measures? known = old.Drawings.TryGetValue(key, out var measures) ? measures : null;
            return new Print(drawing, key, known, () => Painter.Paint(drawing, collection.Scale, dye));
        });
        return new Job(collection, stamp, [.. prints], old, problems.Lines());
    }

    private void Paint(Job job, Progress progress)
    {
        var (collection, stamp, prints, old, _) = job;
        var made = new PaintingCache();
        // Measure runs on several threads, but the body of the loop runs on one, so the dictionary
        // needs no lock. Equal drawings share a key and one entry.
        foreach (var (key, measures) in prints.AsParallel().Select(print => (print.Key, Measure(print, progress))))
        {
            made.Drawings[key] = measures;
        }
        var pager = new Pager(prints, old.Pages, made.Pages);
        // Written under another name and moved when complete, so that a run that breaks off leaves
        // the former file whole. The stream must be closed before the move.
        string unfinished = FileOf(collection) + ".new";
        using (var stream = File.Create(unfinished))
        {
            PictureFile.Write(stream, stamp, collection.Scale, pager.Pages, pager.Pictures);
        }
        File.Move(unfinished, FileOf(collection), overwrite: true);
        made.Write(PaintingCache.FileBeside(FileOf(collection)));
    }

    private static Measures Measure(Print print, Progress progress)
    {
        var measures = print.Measures;
        if (!print.IsKnown)
        {
            progress.Add();
        }
        return measures;
    }

    private void RemoveObsolete(IReadOnlyList<Collection> collections)
    {
        var wanted = collections.Select(FileOf).ToHashSet();
        foreach (string file in Directory.GetFiles(pictures, "*" + PictureFile.Ending).Where(file => !wanted.Contains(file)))
        {
            File.Delete(file);
            File.Delete(PaintingCache.FileBeside(file));
        }
    }

    /// <summary>Makes simultaneous builds wait for each other: the second one then finds the pictures painted.</summary>
    private FileStream WaitForTurn()
    {
        string path = Path.Combine(pictures, "lock");
        while (true)
        {
            try
            {
                // FileShare.None makes a second open fail while the stream is open. Disposing of
                // it ends the turn; the file itself remains.
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(30);
            }
        }
    }
}
