namespace Marigold.Engine;

/// <summary>The one clock of the game: 30 frames a second, each with two physics steps, so that everything moves evenly.</summary>
public sealed class FrameClock
{
    public const float FrameTime = 1f / FramesPerSecond;
    public const float StepTime = FrameTime / StepsInFrame;

    /// <summary>What is due so soon after now is due: sums of times are not exact.</summary>
    internal const double Tolerance = 1e-6;

    private const int FramesPerSecond = 30;
    private const int StepsInFrame = 2;

    private long frames;
    private long steps;

    public long Frame => frames;

    /// <summary>Seconds since the start, as of this frame.</summary>
    public double Now => frames / (double)FramesPerSecond;

    /// <summary>Seconds since the start, as of this physics step.</summary>
    public double StepNow => steps / (double)(FramesPerSecond * StepsInFrame);

    internal void NextFrame() => frames++;

    /// <summary>Moves on by a step if one is due in this frame.</summary>
    internal bool TryNextStep()
    {
        if (steps == frames * StepsInFrame)
        {
            return false;
        }
        steps++;
        return true;
    }
}
