namespace Marigold.Engine;

/// <summary>
/// All pictures of the game by collection and name. A collection's list is read when it is first asked for, and its pixels when
/// something shows them.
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

    /// <summary>The bytes that pixels take just now, here and on the graphics card.</summary>
    public long Memory => PagesInUse.Sum(page => page.Memory);

    private IEnumerable<PicturePage> PagesInUse =>
        collections.Values.Where(collection => collection.IsValueCreated).SelectMany(collection => collection.Value.Pages);

    public IReadOnlyCollection<Picture> In(string collection) =>
        collections.TryGetValue(collection, out var found) ? found.Value.Pictures.Values : [];

    /// <summary>The picture of that name, or null if there is none, as for <see cref="Blank"/>.</summary>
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

    /// <summary>Finds a picture by its name alone, on whichever sheet it was drawn.</summary>
    public Picture? FindAnywhere(string name) =>
        collections.Values.Select(found => found.Value.Pictures.GetValueOrDefault(name)).FirstOrDefault(picture => picture is not null);

    /// <summary>Unpacks the pixels of a collection in the background, so that it can be shown at once.</summary>
    public void Prepare(string collection)
    {
        if (collections.TryGetValue(collection, out var found))
        {
            foreach (var page in found.Value.Pages)
            {
                page.Prepare();
            }
        }
    }

    /// <summary>
    /// Lets go of the pixels of all pages that nothing has shown for that long; they come back when they are shown again. To be
    /// called where pages are uploaded.
    /// </summary>
    public void LetGoUnseen(TimeSpan unseen)
    {
        long since = Environment.TickCount64 - (long)unseen.TotalMilliseconds;
        foreach (var page in PagesInUse)
        {
            if (page.LastShown <= since)
            {
                page.LetGo();
            }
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
