/*
 * Draws a collection as one labelled PNG, or ranks its pictures by likeness. Save and
 * PrintMostAlike each create an instance, look up the collection with TryFind and return 1 if it
 * has no pictures. Both paint through Draw, which turns a texture page into an image on first use
 * and keeps it until Dispose. For the PNG, Arrange decides all places before anything is painted,
 * since the bitmap's height depends on them. Names are written with pictures from the "letters"
 * collection rather than a font.
 */
using System.Numerics;
using Marigold.Engine;
using SkiaSharp;

namespace Marigold.Art;

/// <summary>An overview of a collection for artists: all pictures with their names, read from the texture pages as in the game.</summary>
public sealed class ContactPicture : IDisposable
{
    private const int Width = 1400;
    private const int Gap = 24;
    private const float LetterScale = 0.15f;
    /// <summary>
    /// A line is 100 letter units high, which makes 15 pixels at this scale.
    /// </summary>
    private const float LineHeight = 100 * LetterScale;
    private static readonly SKColor Ground = new(0xCF, 0xE9, 0xE2);
    private static readonly SKColor Ink = new(0x5A, 0x3E, 0x50);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly PictureLibrary library;
    /// <summary>
    /// Owned by this object, so that a page shared by many pictures is read and copied just once.
    /// </summary>
    private readonly Dictionary<PicturePage, SKImage> pages = [];
    /// <summary>
    /// Multiplies the letters by Ink: white parts take on that colour, and clear parts stay clear.
    /// </summary>
    private readonly SKPaint ink = new() { ColorFilter = SKColorFilter.CreateBlendMode(Ink, SKBlendMode.Modulate) };

    /// <summary>Pixels of each picture's longer side. 0 leaves all pictures at their own size.</summary>
    private int size;

    private ContactPicture(string content)
    {
        library = new PictureLibrary(Path.Combine(content, "pictures"));
    }

    /// <summary>Returns the exit code of the program.</summary>
    public static int Save(string content, string collection, string file, int size)
    {
        using var contact = new ContactPicture(content);
        if (!contact.TryFind(collection, out var pictures))
        {
            return 1;
        }
        // Must be set before saving, because SizeOf reads it both for the layout and for the
        // painting.
        contact.size = size;
        contact.Save(pictures, file);
        return 0;
    }

    /// <summary>Prints the pairs of pictures that look most alike at the same size, since children have to tell them apart.</summary>
    public static int PrintMostAlike(string content, string collection, int count)
    {
        const int Grid = 24;
        using var contact = new ContactPicture(content);
        if (!contact.TryFind(collection, out var pictures))
        {
            return 1;
        }
        var small = new List<(string Name, byte[] Pixels)>();
        var kind = new SKImageInfo(Grid, Grid, SKColorType.Rgba8888, SKAlphaType.Premul);
        foreach (var picture in pictures.Where(picture => !picture.Name.Contains("_Eyes") && !picture.Name.Contains("_Mouth")))
        {
            using var bitmap = new SKBitmap(kind);
            using var canvas = new SKCanvas(bitmap);
            // The ground is opaque, so clear parts of two pictures compare as equal, and alpha is
            // 255 in every pixel.
            canvas.Clear(Ground);
            // Scales the longer side to 24 pixels and centres the rest: a picture of 120 x 60
            // becomes 24 x 12 and starts at y = 6.
            var fit = picture.Source.Size * (Grid / Math.Max(picture.Source.Size.X, picture.Source.Size.Y));
            contact.Draw(canvas, picture, SKRect.Create((Grid - fit.X) / 2, (Grid - fit.Y) / 2, fit.X, fit.Y), null);
            small.Add((picture.Name, bitmap.Bytes));
        }
        // Takes each pair once, the most alike first. Alpha is the same everywhere and adds
        // nothing, so the sum is divided by three colour values for each of 576 pixels, or 1,728:
        // a sum of 17,280 prints as 10.0, on a scale from 0 to 255.
        var pairs =
            from i in Enumerable.Range(0, small.Count)
            from j in Enumerable.Range(i + 1, small.Count - i - 1)
            let difference = small[i].Pixels.Zip(small[j].Pixels, (a, b) => Math.Abs(a - b)).Sum() / (3.0 * Grid * Grid)
            orderby difference
            select $"{difference,5:0.0}  {small[i].Name}  {small[j].Name}";
        Console.WriteLine(string.Join('\n', pairs.Take(count)));
        return 0;
    }

    public void Dispose()
    {
        foreach (var page in pages.Values)
        {
            page.Dispose();
        }
        ink.Dispose();
        library.Dispose();
    }

    /// <summary>Finds the pictures of a collection. If there is none of this name, prints those that exist.</summary>
    private bool TryFind(string collection, out IReadOnlyCollection<Picture> pictures)
    {
        // An empty result counts as an unknown name, so callers that get true have at least one
        // picture.
        pictures = library.In(collection);
        if (pictures.Count == 0)
        {
            Console.Error.WriteLine($"There is no collection \"{collection}\". Choose one of {string.Join(", ", library.Collections.Order())}.");
        }
        return pictures.Count > 0;
    }

    private void Save(IEnumerable<Picture> pictures, string file)
    {
        var places = Arrange(pictures, out int height);
        using var bitmap = new SKBitmap(Width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(Ground);
        foreach (var (picture, x, y) in places)
        {
            Draw(canvas, picture, SKRect.Create(x, y, SizeOf(picture).X, SizeOf(picture).Y), null);
            float at = x;
            foreach (var letter in Letters(picture.Name))
            {
                var bounds = letter.Bounds;
                float baseline = y + SizeOf(picture).Y + LineHeight;
                var corner = new SKPoint(at + bounds.Min.X * LetterScale, baseline - bounds.Max.Y * LetterScale);
                Draw(canvas, letter, SKRect.Create(corner.X, corner.Y, bounds.Size.X * LetterScale, bounds.Size.Y * LetterScale), ink);
                at += Advance(letter);
            }
        }
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 90);
    }

    /// <summary>
    /// Enlarges small pictures as well as shrinking large ones. With a size of 100, a picture of
    /// 200 x 50 becomes 100 x 25.
    /// </summary>
    private Vector2 SizeOf(Picture picture) =>
        picture.Source.Size * (size == 0 ? 1 : size / Math.Max(picture.Source.Size.X, picture.Source.Size.Y));

    private List<(Picture Picture, float X, float Y)> Arrange(IEnumerable<Picture> pictures, out int height)
    {
        var places = new List<(Picture, float, float)>();
        float x = Gap;
        float y = Gap;
        float row = 0;
        foreach (var picture in pictures)
        {
            float width = Math.Max(SizeOf(picture).X, Letters(picture.Name).Sum(Advance));
            // At x = 1200 a width of 180 needs 1404 pixels with its gap, so it starts a new row.
            // The first picture of a row stays even if it is too wide, which avoids an empty row.
            if (x > Gap && x + width + Gap > Width)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            places.Add((picture, x, y));
            x += width + Gap;
            row = Math.Max(row, SizeOf(picture).Y + LineHeight);
        }
        // Rounding down can only cut into the gap below the last row.
        height = (int)(y + row + Gap);
        return places;
    }

    /// <summary>
    /// Letters are named by their character code in four hex digits, so "A" is u0041. OfType drops
    /// nulls, so a character without a picture takes no room.
    /// </summary>
    private IEnumerable<Picture> Letters(string text) =>
        text.Select(letter => library.Find("letters", $"u{(int)letter:x4}")).OfType<Picture>();

    /// <summary>
    /// Measures from the letter's origin to its right edge plus 5 units: a Max.X of 60 gives 9.75
    /// pixels.
    /// </summary>
    private static float Advance(Picture letter) => (letter.Bounds.Max.X + 5) * LetterScale;

    private void Draw(SKCanvas canvas, Picture picture, SKRect place, SKPaint? paint)
    {
        if (!pages.TryGetValue(picture.Page, out var page))
        {
            // The kind must describe the bytes from ReadPixels exactly: four per pixel, with
            // colours not multiplied by alpha.
            var kind = new SKImageInfo(picture.Page.Width, picture.Page.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            pages.Add(picture.Page, page = SKImage.FromPixelCopy(kind, picture.Page.ReadPixels()));
        }
        var (min, max) = picture.Source;
        canvas.DrawImage(page, new SKRect(min.X, min.Y, max.X, max.Y), place, Smooth, paint);
    }
}
