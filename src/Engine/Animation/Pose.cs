using System.Numerics;

namespace Marigold.Engine;

/// <summary>What a motion adds to an object's placement. The object's own position, turn and scale stay untouched.</summary>
internal sealed class Pose
{
    public Vector2 Offset { get; private set; }
    public float Turn { get; private set; }
    public Vector2 Scale { get; private set; } = Vector2.One;

    /// <summary>The point of the object that stays fixed when it is scaled.</summary>
    public Vector2 Anchor { get; private set; }

    /// <summary>Returns whether anything changed.</summary>
    public bool Set(Vector2 offset, float turn, Vector2 scale, Vector2 anchor)
    {
        if (Offset == offset && Turn == turn && Scale == scale && Anchor == anchor)
        {
            return false;
        }
        (Offset, Turn, Scale, Anchor) = (offset, turn, scale, anchor);
        return true;
    }
}
