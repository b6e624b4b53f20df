using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// What a motion adds to the place of an object, for as long as it likes. The object's own place stays what others made it.
/// </summary>
internal sealed class Pose
{
    public Vector2 Offset { get; private set; }
    public float Turn { get; private set; }
    public Vector2 Scale { get; private set; } = Vector2.One;

    /// <summary>Returns whether anything changed.</summary>
    public bool Set(Vector2 offset, float turn, Vector2 scale)
    {
        if (Offset == offset && Turn == turn && Scale == scale)
        {
            return false;
        }
        (Offset, Turn, Scale) = (offset, turn, scale);
        return true;
    }
}
