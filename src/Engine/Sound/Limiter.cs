namespace Marigold.Engine;

/// <summary>
/// Keeps the mix below the maximum level. It delays the sound by one block, so that it can reduce the gain before a peak arrives,
/// and then raises it again slowly.
/// </summary>
internal sealed class Limiter(int blockLength)
{
    private const float Top = 0.89f;
    private const float Recovery = 0.005f; // maximum increase of the gain per block

    private float[] delayed = new float[blockLength];
    private float allowed = 1;
    private float gain = 1;

    /// <summary>Replaces the next block with the previous one, limited.</summary>
    public void Pass(ref float[] block)
    {
        float peak = Top;
        foreach (float sample in block)
        {
            peak = Math.Max(peak, Math.Abs(sample));
        }
        float next = Top / peak;
        float target = Math.Min(Math.Min(allowed, next), gain + Recovery);
        float step = (target - gain) / (blockLength / 2);
        for (int i = 0; i < blockLength; i += 2)
        {
            delayed[i] *= gain;
            delayed[i + 1] *= gain;
            gain += step;
        }
        gain = target;
        allowed = next;
        (block, delayed) = (delayed, block);
    }
}
