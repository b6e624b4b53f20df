namespace Marigold.Engine;

/// <summary>
/// The one clock of the game: 30 frames a second, 50 physics steps a second. It counts in whole 150ths, so that nothing drifts and
/// the same frames always hold the same steps.
/// </summary>
public sealed class FrameClock
{
    public const float FrameTime = 1 / 30f;
    public const float StepTime = 1 / 60f;

    /// <summary>What is due so soon after now is due: sums of times are not exact.</summary>
    internal const double Tolerance = 1e-6;

    private const int UnitsPerSecond = 60;
    private const int UnitsPerFrame = 2;
    private const int UnitsPerStep = 1;

    private long frames;
    private long steps;

    public long Frame => frames;

    /// <summary>Seconds since the start, as of this frame.</summary>
    public double Now => frames * UnitsPerFrame / (double)UnitsPerSecond;

    /// <summary>Seconds since the start, as of this physics step.</summary>
    public double StepNow => steps * UnitsPerStep / (double)UnitsPerSecond;

    internal void NextFrame() => frames++;

    /// <summary>Moves on by a step if one is due in this frame; there always is at least one.</summary>
    internal bool TryNextStep()
    {
        if ((steps + 1) * UnitsPerStep > frames * UnitsPerFrame)
        {
            return false;
        }
        steps++;
        return true;
    }
}
