using System.Numerics;

namespace Marigold.Art;

/// <summary>What is needed to place a painting on a page.</summary>
/// <param name="Beyond">Extra columns on the left and right that aren't shown, but keep the edge solid when it is smoothed.</param>
/// <param name="Look">A hash of the pixels, equal for all pictures that look the same.</param>
/// <param name="Outline">A polygon around what is drawn.</param>
internal readonly record struct Measures(int Width, int Height, Vector2 Pivot, int Beyond, bool IsSmooth, UInt128 Look, Vector2[] Outline)
{
    /// <summary>Whether it is scenery that is repeated side by side.</summary>
    public bool IsStrip => Beyond > 0;
}
