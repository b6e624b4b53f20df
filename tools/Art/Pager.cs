using System.IO.Compression;
using System.Numerics;
using System.Security.Cryptography;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Lays paintings on pages. Neighbours on a sheet stay together as far as they can, so that what is shown together is loaded and
/// drawn together.
/// </summary>
public sealed class Pager
{
    private const int MaxWidth = 512;
    private const int MaxHeight = 640;
    private const int Gap = 4;

    public IReadOnlyList<PackedPage> Pages { get; }
    public IReadOnlyCollection<PackedPicture> Pictures { get; }

    public Pager(IReadOnlyList<Painting> paintings)
    {
        var looks = paintings.AsParallel().ToDictionary(painting => painting.Drawing.Name, Look);
        var different = paintings.DistinctBy(painting => looks[painting.Drawing.Name]).ToLookup(painting => painting.IsSmooth());
        List<Layout> layouts = [.. FillPages([.. different[false].OrderBy(IsSeldomSeen)]), .. FillPages([.. different[true]])];
        Pages = [.. layouts.AsParallel().AsOrdered().Select(Print)];
        var places = layouts
            .SelectMany((layout, page) => layout.Places.Select(place => (place.Painting, Page: page, place.X, place.Y)))
            .ToDictionary(place => looks[place.Painting.Drawing.Name]);
        Pictures =
        [
            .. paintings.Select(painting =>
            {
                var place = places[looks[painting.Drawing.Name]];
                return Describe(painting, place.Page, new(place.X, place.Y));
            }),
        ];
    }

    /// <summary>The same for all paintings that look the same: they share a place.</summary>
    private static string Look(Painting painting) =>
        $"{painting.Width} {painting.Beyond} {Convert.ToHexString(SHA256.HashData(painting.Pixels))}";

    /// <summary>Sleepers and swimmers lie on pages of their own, so that a dock full of animals doesn't load them.</summary>
    private static bool IsSeldomSeen(Painting painting) =>
        painting.Drawing.Name.EndsWith("_Sleep") || painting.Drawing.Name.EndsWith("_Swim");

    private static PackedPicture Describe(Painting painting, int page, Vector2 corner)
    {
        var source = new Box(
            corner + new Vector2(painting.Beyond, 0),
            corner + new Vector2(painting.Width - painting.Beyond, painting.Height));
        var points = painting.Drawing.Points.ToDictionary(point => point.Key, point => point.Value * new Vector2(1, -1));
        return new PackedPicture(painting.Drawing.Name, page, source, corner + painting.Pivot, points);
    }

    private sealed record Layout(int Width, int Height, List<(Painting Painting, int X, int Y)> Places);

    private static IEnumerable<Layout> FillPages(IReadOnlyList<Painting> paintings)
    {
        for (int start = 0; start < paintings.Count;)
        {
            var layout = FillPage(paintings, start);
            yield return layout;
            start += layout.Places.Count;
        }
    }

    /// <summary>Takes as many paintings from <paramref name="start"/> on as a page holds, at least one.</summary>
    private static Layout FillPage(IReadOnlyList<Painting> paintings, int start)
    {
        int fits = 1;
        int tooMany = paintings.Count - start + 1;
        while (tooMany - fits > 1)
        {
            int middle = (fits + tooMany) / 2;
            if (Arrange(paintings, start, middle, MaxWidth).Height <= MaxHeight)
            {
                fits = middle;
            }
            else
            {
                tooMany = middle;
            }
        }
        return new[] { MaxWidth / 4, MaxWidth / 2, MaxWidth * 3 / 4, MaxWidth }
            .Select(width => Arrange(paintings, start, fits, width))
            .Where(layout => layout.Height <= MaxHeight || layout.Width >= MaxWidth)
            .MinBy(layout => layout.Width * layout.Height)!;
    }

    private static Layout Arrange(IReadOnlyList<Painting> paintings, int start, int count, int width)
    {
        var chosen = paintings.Skip(start).Take(count).OrderByDescending(painting => painting.Height).ToList();
        width = WholeBlocks(Math.Max(width, chosen.Max(painting => painting.Width) + Gap));
        var skyline = new Skyline(width);
        var places = new List<(Painting, int, int)>(count);
        foreach (var painting in chosen)
        {
            var (x, y) = skyline.Place(painting.Width + Gap, painting.Height + Gap);
            places.Add((painting, x + Gap / 2, y + Gap / 2));
        }
        return new Layout(width, WholeBlocks(skyline.Height), places);
    }

    private static int WholeBlocks(int length) => (length + PixelBlocks.Side - 1) / PixelBlocks.Side * PixelBlocks.Side;

    private static PackedPage Print(Layout layout)
    {
        byte[] pixels = new byte[layout.Width * layout.Height * 4];
        foreach (var (painting, x, y) in layout.Places)
        {
            for (int row = 0; row < painting.Height; row++)
            {
                painting.Row(row).CopyTo(pixels.AsSpan(((y + row) * layout.Width + x) * 4));
            }
        }
        var pixelLayout = new PixelLayout(layout.Width, layout.Height, layout.Places[0].Painting.IsSmooth());
        var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal))
        {
            zip.Write(PagePacker.Pack(pixels, pixelLayout));
        }
        return new PackedPage(pixelLayout, packed.ToArray());
    }
}
