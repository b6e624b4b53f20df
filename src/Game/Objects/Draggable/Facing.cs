using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Notices when an object is moved one way for long enough that it should look there.</summary>
internal struct Facing(float x)
{
    /// <summary>In seconds.</summary>
    private const float Patience = 0.1f;

    private float last = x;
    private float toLeft;
    private float toRight;

    /// <summary>Where it should look now that it is at x: 1 is left, -1 right, and none leaves it as it is.</summary>
    public float? Turns(float x)
    {
        float moved = x - last;
        last = x;
        if (moved > 0)
        {
            toLeft = 0;
            toRight += FrameClock.StepTime;
            return toRight > Patience ? -1 : null;
        }
        if (moved < 0)
        {
            toRight = 0;
            toLeft += FrameClock.StepTime;
            return toLeft > Patience ? 1 : null;
        }
        return null;
    }
}
