namespace Marigold.Engine;

/// <summary>The clock of the game: always 30 frames per second, with two physics steps each, so that everything moves evenly.</summary>
public sealed class FrameClock
{
    public const float FrameTime = 1f / FramesPerSecond;
    public const float StepTime = FrameTime / StepsInFrame;

    /// <summary>How many seconds before its time something counts as due, since sums of times aren't exact.</summary>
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

    /// <summary>Advances by one physics step. Returns false if this frame has had all of its steps.</summary>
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
