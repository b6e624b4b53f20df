using System.Numerics;

namespace Marigold.Art;

/// <summary>A picture that is still to be painted: SVG around its pivot at 0,0, y down.</summary>
public sealed record Drawing(string Name, string Markup, Dictionary<string, Vector2> Points, DrawingKind Kind = DrawingKind.Thing);

public enum DrawingKind
{
    Thing,

    /// <summary>Copies of it stand side by side without a seam.</summary>
    Strip,

    /// <summary>Lies behind a letter, without holes.</summary>
    Rim,
}
