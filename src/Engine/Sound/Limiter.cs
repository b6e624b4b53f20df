namespace Marigold.Engine;

/// <summary>
/// Keeps the sum of all sounds below the top by turning it down in time: it hears each block one block ahead, so that nothing
/// is ever cut off, and comes back slowly, so that nobody notices.
/// </summary>
internal sealed class Limiter(int blockLength)
{
    private const float Top = 0.89f;
    private const float Recovery = 0.005f; // of full loudness, each block

    private float[] waiting = new float[blockLength];
    private float allowed = 1;
    private float gain = 1;

    /// <summary>Takes the next block and gives back the one before it, limited.</summary>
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
            waiting[i] *= gain;
            waiting[i + 1] *= gain;
            gain += step;
        }
        gain = target;
        allowed = next;
        (block, waiting) = (waiting, block);
    }
}
