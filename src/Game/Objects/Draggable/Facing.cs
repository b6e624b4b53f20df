using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tells when an object has been moved in one direction long enough to turn that way.</summary>
internal struct Facing(float x)
{
    /// <summary>Seconds of movement in one direction before the object turns.</summary>
    private const float TurnDelay = 0.1f;

    private float last = x;
    private float toLeft;
    private float toRight;

    /// <summary>The direction to face now that the object is at x: 1 is left, -1 is right, null means no change.</summary>
    public float? Update(float x)
    {
        float moved = x - last;
        last = x;
        if (moved > 0)
        {
            toLeft = 0;
            toRight += FrameClock.StepTime;
            return toRight > TurnDelay ? -1 : null;
        }
        if (moved < 0)
        {
            toRight = 0;
            toLeft += FrameClock.StepTime;
            return toLeft > TurnDelay ? 1 : null;
        }
        return null;
    }
}
