/*
 * Decides which print goes on which page and where, and packs the pages. The constructor does it
 * all: it keeps one print of each look, groups them so that a page has a single format, lets
 * FillPages arrange them, and packs the layouts whose key isn't among the old pages. The index of
 * a layout is its page number from then on, so the order of layouts must stay as it is. In the end
 * every print, duplicates included, finds its place by its look.
 */
using System.IO.Compression;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Arranges paintings on texture pages. Neighbours on a sheet stay together where possible, so that what is shown together is loaded and
/// drawn together.
/// </summary>
internal sealed class Pager
{
    private const int MaxWidth = 512;
    private const int MaxHeight = 640;
    /// <summary>
    /// Arrange asks for this much more in both directions and puts half of it, 2 pixels, on each
    /// side of a print.
    /// </summary>
    private const int Gap = 4;

    public IReadOnlyList<PackedPage> Pages { get; }
    public IReadOnlyCollection<PackedPicture> Pictures { get; }

    /// <param name="old">The pages of the last painting. Those that haven't changed are reused.</param>
    /// <param name="made">Receives all pages, to be reused next time.</param>
    public Pager(IReadOnlyList<Print> prints, IReadOnlyDictionary<UInt128, PackedPage> old, Dictionary<UInt128, PackedPage> made)
    {
        List<Layout> layouts =
        [
            .. prints.DistinctBy(print => print.Measures.Look)
                .GroupBy(print => (print.Measures.IsSmooth, print.Measures.IsStrip))
                .SelectMany(alike => FillPages([.. alike.OrderBy(IsSeldomSeen)])),
        ];
        // AsOrdered keeps the pages at the index of their layout. The threads only read the old
        // pages; the new ones are entered afterwards, by one thread, since a Dictionary can't be
        // written to in parallel.
        var pages = layouts.AsParallel().AsOrdered()
            .Select(layout => (layout.Key, Page: old.TryGetValue(layout.Key, out var page) ? page : Pack(layout)))
            .ToList();
        pages.ForEach(page => made[page.Key] = page.Page);
        Pages = [.. pages.Select(page => page.Page)];
        var places = layouts
            .SelectMany((layout, page) => layout.Places.Select(place => (place.Print, Page: page, place.X, place.Y)))
            .ToDictionary(place => place.Print.Measures.Look);
        Pictures =
        [
            .. prints.Select(print =>
            {
                // The place may have been made for another drawing with the same pixels. Name,
                // pivot and points still come from this one.
                var place = places[print.Measures.Look];
                return Describe(print, place.Page, new(place.X, place.Y));
            }),
        ];
    }

    /// <summary>Whether it is a sleeping or swimming pose. These come last, so that a dock full of animals doesn't load them.</summary>
    private static bool IsSeldomSeen(Print print) => print.Drawing.Name.EndsWith("_Sleep") || print.Drawing.Name.EndsWith("_Swim");

    private static PackedPicture Describe(Print print, int page, Vector2 corner)
    {
        var (width, height, pivot, beyond, _, _, outline) = print.Measures;
        // Leaves out the extra columns: with a width of 70 and 3 beyond, columns 3 to 66 of the
        // painting are shown.
        var source = new Box(corner + new Vector2(beyond, 0), corner + new Vector2(width - beyond, height));
        // The vertical axis of the points is turned round.
        var points = print.Drawing.Points.ToDictionary(point => point.Key, point => point.Value * new Vector2(1, -1));
        return new PackedPicture(print.Drawing.Name, page, source, corner + pivot, [.. outline.Select(point => corner + point)], points);
    }

    /// <summary>
    /// The key is computed once, on creation, so the places have to be complete by then and must
    /// not change later.
    /// </summary>
    private sealed record Layout(int Width, int Height, List<(Print Print, int X, int Y)> Places)
    {
        /// <summary>Identifies the page by everything that affects its pixels.</summary>
        public UInt128 Key { get; } =
            Fingerprint.Of($"{Width} {Height} {string.Join(' ', Places.Select(place => (place.Print.Measures.Look, place.X, place.Y)))}");
    }

    private static IEnumerable<Layout> FillPages(IReadOnlyList<Print> prints)
    {
        for (int start = 0; start < prints.Count;)
        {
            var layout = FillPage(prints, start);
            yield return layout;
            // Each layout holds at least one print, so this always advances.
            start += layout.Places.Count;
        }
    }

    /// <summary>Fills a page with as many prints as it holds, at least one, beginning at <paramref name="start"/>.</summary>
    private static Layout FillPage(IReadOnlyList<Print> prints, int start)
    {
        // A binary search: "fits" is the most that is known to fit, "tooMany" the least that
        // doesn't. With 10 prints left they start at 1 and 11, and 6 is tried first. A single
        // print is accepted untested, even if it is too high.
        int fits = 1;
        int tooMany = prints.Count - start + 1;
        while (tooMany - fits > 1)
        {
            int middle = (fits + tooMany) / 2;
            if (Arrange(prints, start, middle, MaxWidth).Height <= MaxHeight)
            {
                fits = middle;
            }
            else
            {
                tooMany = middle;
            }
        }
        // Tries narrower pages with the same prints and takes the smallest area. The widest is
        // never filtered out, so there is always a result.
        return new[] { MaxWidth / 4, MaxWidth / 2, MaxWidth * 3 / 4, MaxWidth }
            .Select(width => Arrange(prints, start, fits, width))
            .Where(layout => layout.Height <= MaxHeight || layout.Width >= MaxWidth)
            .MinBy(layout => layout.Width * layout.Height)!;
    }

    private static Layout Arrange(IReadOnlyList<Print> prints, int start, int count, int width)
    {
        // The highest prints are placed first.
        var chosen = prints.Skip(start).Take(count).OrderByDescending(print => print.Measures.Height).ToList();
        // A print that is wider than the page widens it: one of 600 pixels needs at least 604.
        width = WholeBlocks(Math.Max(width, chosen.Max(print => print.Measures.Width) + Gap));
        var skyline = new Skyline(width);
        var places = new List<(Print, int, int)>(count);
        foreach (var print in chosen)
        {
            var (x, y) = skyline.Place(print.Measures.Width + Gap, print.Measures.Height + Gap);
            places.Add((print, x + Gap / 2, y + Gap / 2));
        }
        return new Layout(width, WholeBlocks(skyline.Height), places);
    }

    /// <summary>
    /// Rounds up to whole blocks; a multiple stays as it is.
    /// </summary>
    private static int WholeBlocks(int length) => (length + PixelBlocks.Side - 1) / PixelBlocks.Side * PixelBlocks.Side;

    private static PackedPage Pack(Layout layout)
    {
        byte[] pixels = new byte[layout.Width * layout.Height * 4];
        foreach (var (print, x, y) in layout.Places)
        {
            var painting = print.Painting;
            for (int row = 0; row < painting.Height; row++)
            {
                painting.Row(row).CopyTo(pixels.AsSpan(((y + row) * layout.Width + x) * 4));
            }
        }
        // The first print speaks for all, as the constructor has grouped them by these two
        // properties.
        var kind = layout.Places[0].Print.Measures;
        var pixelLayout = new PixelLayout(layout.Width, layout.Height, kind.IsSmooth, HasMipmaps: !kind.IsStrip);
        var packed = new MemoryStream();
        // The stream has to be closed before the result is read, as it writes its last bytes only
        // then.
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal))
        {
            zip.Write(PagePacker.Pack(pixels, pixelLayout));
        }
        return new PackedPage(pixelLayout, packed.ToArray());
    }
}
