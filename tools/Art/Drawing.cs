using System.Numerics;

namespace Marigold.Art;

/// <summary>A picture before it is painted: SVG with the pivot at 0,0 and y down.</summary>
public sealed record Drawing(string Name, string Markup, Dictionary<string, Vector2> Points, DrawingKind Kind = DrawingKind.Thing);

public enum DrawingKind
{
    Thing,

    /// <summary>Scenery that is repeated side by side without a seam.</summary>
    Strip,

    /// <summary>The rim behind a letter, with all holes filled.</summary>
    Rim,
}
