using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// A drawing of our artists, ready to be shown. Its units are those of the drawing; they count from its pivot, y up.
/// </summary>
public sealed class Picture
{
    private readonly Box shares;
    private readonly Vector2[] corners;
    private readonly Dictionary<string, Picture> sheet;

    /// <param name="sheet">All pictures that were drawn with it.</param>
    /// <param name="corners">Those of its outline on the page.</param>
    internal Picture(
        string collection,
        string name,
        Dictionary<string, Picture> sheet,
        PicturePage page,
        Box source,
        float scale,
        Vector2 pivot,
        Vector2[] corners,
        IReadOnlyDictionary<string, Vector2> points)
    {
        this.sheet = sheet;
        this.corners = corners;
        Collection = collection;
        Name = name;
        Page = page;
        Source = source;
        Points = points;
        Bounds = new Box(
            new Vector2(source.Min.X - pivot.X, pivot.Y - source.Max.Y) / scale,
            new Vector2(source.Max.X - pivot.X, pivot.Y - source.Min.Y) / scale);
        var size = new Vector2(page.Width, page.Height);
        shares = new Box(source.Min / size, source.Max / size);
    }

    /// <summary>The sheet it was drawn on, such as "food".</summary>
    public string Collection { get; }

    public string Name { get; }

    public PicturePage Page { get; }

    /// <summary>What it covers of its page, in pixels from the page's upper left corner.</summary>
    public Box Source { get; }

    /// <summary>What it covers of the world when its pivot lies at 0,0.</summary>
    public Box Bounds { get; }

    /// <summary>The corners around what is drawn, without dents: what lies between them and the bounds is empty.</summary>
    public Vector2[] Outline
    {
        get
        {
            var unit = Bounds.Size / Source.Size;
            return Array.ConvertAll(corners, corner => new Vector2(Bounds.Min.X, Bounds.Max.Y) + (corner - Source.Min) * unit * new Vector2(1, -1));
        }
    }

    /// <summary>Places on the drawing that have a name, such as where a cup steams.</summary>
    public IReadOnlyDictionary<string, Vector2> Points { get; }

    /// <summary>
    /// Another picture of its sheet, or null. With "_Open" it is one of the same thing: "Book_01_Open" beside "Book_01", or else
    /// "Eye_Open" beside "Eye_002".
    /// </summary>
    public Picture? Beside(string name)
    {
        if (name[0] != '_')
        {
            return sheet.GetValueOrDefault(name);
        }
        int end = Math.Max(0, Name.LastIndexOf('_'));
        return sheet.GetValueOrDefault(Name + name) ?? sheet.GetValueOrDefault(string.Concat(Name.AsSpan(0, end), name));
    }

    /// <summary>What of it lies below a height, as if the rest were hidden.</summary>
    public Picture Below(float top)
    {
        if (top >= Bounds.Max.Y)
        {
            return this;
        }
        float scale = Source.Size.Y / Bounds.Size.Y;
        var pivot = Source.Min + new Vector2(-Bounds.Min.X, Bounds.Max.Y) * scale;
        float line = pivot.Y - top * scale;
        var below = Array.ConvertAll(corners, corner => corner with { Y = MathF.Max(corner.Y, line) });
        return new(Collection, Name, sheet, Page, new(Source.Min with { Y = line }, Source.Max), scale, pivot, below, Points);
    }

    /// <summary>Where the page shows a point of the drawing, as the graphics card counts: 0 to 1, from the upper left.</summary>
    public Vector2 OnPage(Vector2 point)
    {
        var share = (point - Bounds.Min) / Bounds.Size;
        return new Vector2(
            shares.Min.X + (shares.Max.X - shares.Min.X) * share.X,
            shares.Max.Y + (shares.Min.Y - shares.Max.Y) * share.Y);
    }

    /// <summary>Draws it, its pivot where <paramref name="place"/> puts 0,0.</summary>
    public void AddTo(DrawList list, in Matrix3x2 place, uint color)
    {
        var corners = list.AddQuad(Page);
        var (min, max) = Bounds;
        Set(ref corners[0], Vector2.Transform(min, place), new Vector2(shares.Min.X, shares.Max.Y), color);
        Set(ref corners[1], Vector2.Transform(new Vector2(max.X, min.Y), place), shares.Max, color);
        Set(ref corners[2], Vector2.Transform(new Vector2(min.X, max.Y), place), shares.Min, color);
        Set(ref corners[3], Vector2.Transform(max, place), new Vector2(shares.Max.X, shares.Min.Y), color);
    }

    private static void Set(ref Vertex corner, Vector2 position, Vector2 at, uint color)
    {
        corner.Position = new Vector3(position, 0);
        corner.At = at;
        corner.Color = color;
    }
}
