using Marigold.Engine;
using SkiaSharp;

namespace Marigold.Art;

/// <summary>All pictures of a collection in rows, as they come from their pages, for an artist to look at.</summary>
public static class ContactPicture
{
    private const int Width = 1400;
    private const int Gap = 24;
    private static readonly SKColor Ground = new(0xCF, 0xE9, 0xE2);

    public static int Save(string content, string collection, string file)
    {
        using var library = new PictureLibrary(Path.Combine(content, "pictures"));
        var pictures = library.In(collection);
        if (pictures.Count == 0)
        {
            Console.Error.WriteLine($"There is no collection {collection}. There are {string.Join(", ", library.Collections.Order())}.");
            return 1;
        }
        var places = Arrange(pictures, out int height);
        using var bitmap = new SKBitmap(Width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(Ground);
        foreach (var page in places.GroupBy(place => place.Picture.Page))
        {
            using var image = Read(page.Key);
            foreach (var (picture, x, y) in page)
            {
                var source = new SKRect(picture.Source.Min.X, picture.Source.Min.Y, picture.Source.Max.X, picture.Source.Max.Y);
                canvas.DrawImage(image, source, SKRect.Create(x, y, source.Width, source.Height), SKSamplingOptions.Default);
            }
        }
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 90);
        return 0;
    }

    private static List<(Picture Picture, float X, float Y)> Arrange(IEnumerable<Picture> pictures, out int height)
    {
        var places = new List<(Picture, float, float)>();
        float x = Gap;
        float y = Gap;
        float row = 0;
        foreach (var picture in pictures)
        {
            var size = picture.Source.Size;
            if (x > Gap && x + size.X + Gap > Width)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            places.Add((picture, x, y));
            x += size.X + Gap;
            row = Math.Max(row, size.Y);
        }
        height = (int)(y + row + Gap);
        return places;
    }

    private static SKImage Read(PicturePage page) => SKImage.FromPixelCopy(
        new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul), page.TakePixels());
}
