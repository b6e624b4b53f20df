using Microsoft.Win32.SafeHandles;

namespace Marigold.Engine;

/// <summary>All pictures of the game by collection and name. Opening it reads names and places only.</summary>
public sealed class PictureLibrary : IDisposable
{
    /// <summary>The name that stands for no picture.</summary>
    public const string Blank = "blank";

    private readonly Dictionary<string, Dictionary<string, Picture>> collections = [];
    private readonly List<SafeFileHandle> files = [];
    private readonly PicturePage[] pages;

    public PictureLibrary(string folder)
    {
        foreach (string path in Directory.GetFiles(folder, "*" + PictureFile.Ending))
        {
            var file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);
            files.Add(file);
            string collection = Path.GetFileNameWithoutExtension(path);
            collections.Add(collection, PictureFile.Read(collection, file));
        }
        pages = [.. collections.Values.SelectMany(pictures => pictures.Values).Select(picture => picture.Page).Distinct()];
    }

    public IReadOnlyCollection<string> Collections => collections.Keys;

    /// <summary>The paths of all pictures, such as "food/Apple".</summary>
    public IEnumerable<string> Paths => collections.SelectMany(sheet => sheet.Value.Keys.Select(name => $"{sheet.Key}/{name}"));

    /// <summary>The bytes that pixels take just now, here and on the graphics card.</summary>
    public long Memory => pages.Sum(page => page.Memory);

    public IReadOnlyCollection<Picture> In(string collection) =>
        collections.TryGetValue(collection, out var pictures) ? pictures.Values : [];

    /// <summary>The picture of that name, or null if there is none, as for <see cref="Blank"/>.</summary>
    public Picture? Find(string collection, string name) =>
        collections.TryGetValue(collection, out var pictures) ? pictures.GetValueOrDefault(name) : null;

    /// <summary>Finds a picture by a path such as "food/Apple".</summary>
    public Picture? Find(string path)
    {
        int slash = path.IndexOf('/');
        return slash < 0 ? null : Find(path[..slash], path[(slash + 1)..]);
    }

    /// <summary>Finds a picture by its name alone, on whichever sheet it was drawn.</summary>
    public Picture? FindAnywhere(string name) =>
        collections.Values.Select(pictures => pictures.GetValueOrDefault(name)).FirstOrDefault(picture => picture is not null);

    /// <summary>Unpacks the pages of a collection in the background, for it will soon be shown.</summary>
    public void Prepare(string collection)
    {
        foreach (var picture in In(collection))
        {
            picture.Page.Prepare();
        }
    }

    /// <summary>
    /// Lets go of the pixels of all pages that nothing has shown for that long. To be called where pages are uploaded.
    /// </summary>
    public void LetGoUnseen(TimeSpan unseen)
    {
        long since = Environment.TickCount64 - (long)unseen.TotalMilliseconds;
        foreach (var page in pages)
        {
            if (page.LastShown < since)
            {
                page.LetGo();
            }
        }
    }

    public void Dispose()
    {
        foreach (var page in pages)
        {
            page.LetGo();
        }
        files.ForEach(file => file.Dispose());
    }
}
