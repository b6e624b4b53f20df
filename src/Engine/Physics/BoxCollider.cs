using System.Numerics;

namespace Marigold.Engine;

/// <summary>A rectangle, centred on its offset.</summary>
public sealed class BoxCollider() : Collider(ColliderShape.Rectangle(DefaultSize))
{
    private static readonly Vector2 DefaultSize = new(100);

    private Vector2 size = DefaultSize;

    [Main]
    public Vector2 Size
    {
        get => size;
        set
        {
            if (size != value)
            {
                size = value;
                Reshape(ColliderShape.Rectangle(value));
            }
        }
    }
}
