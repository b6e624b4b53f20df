/*
 * Samples a Catmull-Rom curve through the given points once, in the constructor, and stores the
 * distance walked up to each sample. At searches those distances, so equal steps in share cover
 * nearly equal distances however unevenly the points are spaced.
 */
using System.Numerics;

namespace Marigold.Engine;

/// <summary>A curve that runs softly through all its points and is walked at an even pace.</summary>
internal sealed class SmoothPath
{
    private const int Pieces = 12;

    private readonly Vector3[] places;
    private readonly float[] lengths;

    public SmoothPath(Vector3[] points)
    {
        int spans = points.Length - 1;
        places = new Vector3[spans * Pieces + 1];
        lengths = new float[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            // The last sample would open a span that doesn't exist, so it closes the one before:
            // with 3 points, i = 24 gives span 1 and t = 1.
            int span = Math.Min(i / Pieces, Math.Max(spans - 1, 0));
            places[i] = Between(points, span, (i - span * Pieces) / (float)Pieces);
            lengths[i] = i == 0 ? 0 : lengths[i - 1] + Vector3.Distance(places[i - 1], places[i]);
        }
    }

    public Vector3 At(float share)
    {
        float walked = share * lengths[^1];
        int next = Array.BinarySearch(lengths, walked);
        // A miss returns the complement of the first longer entry. At least 1, so that share 0
        // also has a sample before it.
        next = Math.Clamp(next < 0 ? ~next : next, 1, Math.Max(places.Length - 1, 1));
        if (places.Length == 1)
        {
            return places[0];
        }
        float length = lengths[next] - lengths[next - 1];
        // Coinciding samples have no length to divide by.
        float part = length == 0 ? 1 : (walked - lengths[next - 1]) / length;
        return Vector3.Lerp(places[next - 1], places[next], part);
    }

    private static Vector3 Between(Vector3[] points, int span, float t)
    {
        // At either end the missing neighbour is replaced by the end point itself.
        var before = points[Math.Max(span - 1, 0)];
        var from = points[span];
        var to = points[Math.Min(span + 1, points.Length - 1)];
        var after = points[Math.Min(span + 2, points.Length - 1)];
        return 0.5f * (2 * from
            + (to - before) * t
            + (2 * before - 5 * from + 4 * to - after) * (t * t)
            + (3 * from - before - 3 * to + after) * (t * t * t));
    }
}
