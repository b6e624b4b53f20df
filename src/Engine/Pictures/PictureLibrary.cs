namespace Marigold.Engine;

/// <summary>
/// All pictures of the game, by collection and name. The list of a collection is read when it is first needed, and its pixels when one of
/// its pages is shown.
/// </summary>
public sealed class PictureLibrary : IDisposable
{
    /// <summary>The name that stands for no picture.</summary>
    public const string Blank = "blank";

    private readonly Dictionary<string, Lazy<PictureCollection>> collections;

    public PictureLibrary(string folder)
    {
        collections = Directory.GetFiles(folder, "*" + PictureFile.Ending).ToDictionary(
            file => Path.GetFileNameWithoutExtension(file),
            file => new Lazy<PictureCollection>(() => PictureFile.Read(file)));
    }

    public IReadOnlyCollection<string> Collections => collections.Keys;

    /// <summary>The paths of all pictures, such as "food/Apple".</summary>
    public IEnumerable<string> Paths =>
        Collections.SelectMany(collection => In(collection).Select(picture => $"{collection}/{picture.Name}"));

    /// <summary>The number of bytes that pixels take at the moment, in main memory and on the graphics card.</summary>
    public long Memory => PagesInUse.Sum(static page => page.Memory);

    private IEnumerable<PicturePage> PagesInUse =>
        collections.Values.Where(collection => collection.IsValueCreated).SelectMany(collection => collection.Value.Pages);

    public IReadOnlyCollection<Picture> In(string collection) =>
        collections.TryGetValue(collection, out var found) ? found.Value.Pictures.Values : [];

    /// <summary>Finds a picture by name. Returns null if there is none, as for <see cref="Blank"/>.</summary>
    public Picture? Find(ReadOnlySpan<char> collection, ReadOnlySpan<char> name)
    {
        if (!collections.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(collection, out var found))
        {
            return null;
        }
        found.Value.Pictures.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var picture);
        return picture;
    }

    /// <summary>Finds a picture by a path such as "food/Apple".</summary>
    public Picture? Find(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        return slash < 0 ? null : Find(path[..slash], path[(slash + 1)..]);
    }

    /// <summary>Finds a picture by its name alone, in any collection.</summary>
    public Picture? FindAnywhere(string name) =>
        collections.Values.Select(found => found.Value.Pictures.GetValueOrDefault(name)).FirstOrDefault(picture => picture is not null);

    /// <summary>
    /// Frees pages while all pixels together take more than this many bytes. Those that haven't been shown for longest go first, and those
    /// in the current frame always stay. Freed pages load again when needed. Call it on the thread that uploads pages.
    /// </summary>
    public void KeepWithin(long bytes, DrawList frame)
    {
        long excess = Memory - bytes;
        if (excess <= 0)
        {
            return;
        }
        var inFrame = new HashSet<Page>();
        foreach (ref readonly var run in frame.Runs)
        {
            inFrame.Add(run.Page);
        }
        foreach (var page in PagesInUse.Where(page => page.Memory > 0 && !inFrame.Contains(page)).OrderBy(page => page.LastShown).ToList())
        {
            if (excess <= 0)
            {
                return;
            }
            excess -= page.Memory;
            page.Free();
        }
    }

    public void Dispose()
    {
        foreach (var collection in collections.Values.Where(collection => collection.IsValueCreated))
        {
            collection.Value.Dispose();
        }
    }
}
