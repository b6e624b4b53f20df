namespace Marigold.Game;

/// <summary>Tells when an object has been moved in one direction long enough to turn that way.</summary>
internal struct Facing(float x)
{
    /// <summary>Frames of movement in one direction after which the object turns: a tenth of a second.</summary>
    private const int TurnDelay = 3;

    private float last = x;

    /// <summary>The number of frames in which the object has moved to the right, or the negative number for the left.</summary>
    private int frames;

    /// <summary>
    /// The direction to face now that the object is at x: 1 is left, -1 is right, null means no change. It can be called more often than
    /// once a frame, because a pause doesn't count.
    /// </summary>
    public float? Update(float x)
    {
        int direction = MathF.Sign(x - last);
        last = x;
        if (direction == 0)
        {
            return null;
        }
        frames = Math.Sign(frames) == -direction ? direction : frames + direction;
        return Math.Abs(frames) > TurnDelay ? -direction : null;
    }
}
