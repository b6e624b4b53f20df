using System.Numerics;

namespace Marigold.Art;

/// <summary>All that has to be known of a painting to find a place for it on a page.</summary>
/// <param name="Beyond">Columns on the left and right that only colour the picture's edge and aren't shown themselves.</param>
/// <param name="Look">The same for all that look the same.</param>
/// <param name="Outline">Corners around what is drawn.</param>
internal readonly record struct Measures(int Width, int Height, Vector2 Pivot, int Beyond, bool IsSmooth, UInt128 Look, Vector2[] Outline)
{
    /// <summary>A part of a room's scenery, beside others of its kind.</summary>
    public bool IsStrip => Beyond > 0;
}
