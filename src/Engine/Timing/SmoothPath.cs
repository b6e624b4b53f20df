/*
 * Samples the curve once and stores the distance travelled up to each sample. At converts progress
 * to a distance, finds the samples around it and interpolates linearly between them.
 */
using System.Numerics;

namespace Marigold.Engine;

/// <summary>A smooth curve (Catmull-Rom) through a series of points, traversed at constant speed.</summary>
internal sealed class SmoothPath
{
    private const int SegmentsPerSpan = 12;

    private readonly Vector3[] samples;
    private readonly float[] lengths;

    /// <summary>
    /// Needs at least one point; a single one gives a single sample.
    /// </summary>
    public SmoothPath(Vector3[] points)
    {
        int spans = points.Length - 1;
        samples = new Vector3[spans * SegmentsPerSpan + 1];
        lengths = new float[samples.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            // The final sample has no span of its own and ends the last one: with 3 points, sample
            // 24 gets span 1 and t = 1.
            int span = Math.Min(i / SegmentsPerSpan, Math.Max(spans - 1, 0));
            samples[i] = Interpolate(points, span, (i - span * SegmentsPerSpan) / (float)SegmentsPerSpan);
            lengths[i] = i == 0 ? 0 : lengths[i - 1] + Vector3.Distance(samples[i - 1], samples[i]);
        }
    }

    public Vector3 At(float progress)
    {
        float distance = progress * lengths[^1];
        int next = Array.BinarySearch(lengths, distance);
        // Without an exact match, the search returns the complement of the next larger index.
        // Progress above 1, as from Ease.Spring, stays on the last segment and is extrapolated.
        next = Math.Clamp(next < 0 ? ~next : next, 1, Math.Max(samples.Length - 1, 1));
        if (samples.Length == 1)
        {
            return samples[0];
        }
        float length = lengths[next] - lengths[next - 1];
        // Coinciding samples would divide by zero.
        float part = length == 0 ? 1 : (distance - lengths[next - 1]) / length;
        return Vector3.Lerp(samples[next - 1], samples[next], part);
    }

    private static Vector3 Interpolate(Vector3[] points, int span, float t)
    {
        // At the ends, the end point stands in for the missing neighbour.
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
