using System.Numerics;

namespace Marigold.Engine;

/// <summary>A drawing that is ready to be shown. Its coordinates are in game units, relative to its pivot, with y up.</summary>
public sealed class Picture
{
    private readonly Box textureBounds;
    private readonly Vector2[] corners;
    private readonly Dictionary<string, Picture> siblings;

    /// <param name="siblings">All pictures of the same collection.</param>
    /// <param name="corners">The corners of its outline, in pixels on the page.</param>
    internal Picture(
        string collection,
        string name,
        Dictionary<string, Picture> siblings,
        PicturePage page,
        Box source,
        float scale,
        Vector2 pivot,
        Vector2[] corners,
        IReadOnlyDictionary<string, Vector2> points)
    {
        this.siblings = siblings;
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
        textureBounds = new Box(source.Min / size, source.Max / size);
    }

    /// <summary>The name of its collection, such as "food".</summary>
    public string Collection { get; }

    public string Name { get; }

    public PicturePage Page { get; }

    /// <summary>The part of the page that it covers, in pixels from the upper left corner.</summary>
    public Box Source { get; }

    /// <summary>The box that it covers, relative to its pivot.</summary>
    public Box Bounds { get; }

    /// <summary>A convex outline of everything that is drawn. The area between it and the bounds is transparent.</summary>
    public Vector2[] Outline
    {
        get
        {
            var unit = Bounds.Size / Source.Size;
            return Array.ConvertAll(corners, corner => new Vector2(Bounds.Min.X, Bounds.Max.Y) + (corner - Source.Min) * unit * new Vector2(1, -1));
        }
    }

    /// <summary>Named points on the picture, such as the one where a cup steams.</summary>
    public IReadOnlyDictionary<string, Vector2> Points { get; }

    /// <summary>
    /// Finds another picture of the same collection. A name like "_Open" means a variant of this one: for "Book_01" it finds
    /// "Book_01_Open", for "Eye_002" it finds "Eye_Open".
    /// </summary>
    public Picture? FindSibling(string name)
    {
        if (name[0] != '_')
        {
            return siblings.GetValueOrDefault(name);
        }
        int end = Math.Max(0, Name.LastIndexOf('_'));
        return siblings.GetValueOrDefault(Name + name) ?? siblings.GetValueOrDefault(string.Concat(Name.AsSpan(0, end), name));
    }

    /// <summary>Converts a point of the picture to texture coordinates, from 0 to 1, starting in the upper left corner.</summary>
    public Vector2 ToPagePoint(Vector2 point)
    {
        var fraction = (point - Bounds.Min) / Bounds.Size;
        return new Vector2(
            textureBounds.Min.X + (textureBounds.Max.X - textureBounds.Min.X) * fraction.X,
            textureBounds.Max.Y + (textureBounds.Min.Y - textureBounds.Max.Y) * fraction.Y);
    }

    /// <summary>Adds it to a draw list.</summary>
    /// <param name="toView">The transform from the picture to the view.</param>
    public void AddTo(DrawList list, in Matrix3x2 toView, uint color)
    {
        var corners = list.AddQuad(Page);
        var (min, max) = Bounds;
        Set(ref corners[0], Vector2.Transform(min, toView), new Vector2(textureBounds.Min.X, textureBounds.Max.Y), color);
        Set(ref corners[1], Vector2.Transform(new Vector2(max.X, min.Y), toView), textureBounds.Max, color);
        Set(ref corners[2], Vector2.Transform(new Vector2(min.X, max.Y), toView), textureBounds.Min, color);
        Set(ref corners[3], Vector2.Transform(max, toView), new Vector2(textureBounds.Max.X, textureBounds.Min.Y), color);
    }

    private static void Set(ref Vertex corner, Vector2 position, Vector2 texCoord, uint color)
    {
        corner.Position = new Vector3(position, 0);
        corner.TexCoord = texCoord;
        corner.Color = color;
    }
}
