/*
 * Hands the base class a new rectangle when the size changes, to be placed at the next read.
 */
using System.Numerics;

namespace Marigold.Engine;

/// <summary>A rectangle, centred on its offset.</summary>
public sealed class BoxCollider() : Collider(ColliderShape.Rectangle(DefaultSize))
{
    /// <summary>
    /// Shared with the base constructor call, because the initializer of Size bypasses the setter
    /// and reshapes nothing.
    /// </summary>
    private static readonly Vector2 DefaultSize = new(100);

    [Main]
    public Vector2 Size
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape(ColliderShape.Rectangle(value));
            }
        }
    } = DefaultSize;
}
