using System.Numerics;

namespace Marigold.Engine;

/// <summary>A rectangle around its offset.</summary>
public sealed class BoxCollider : Collider
{
    private Vector2 size = new(100);

    public Vector2 Size
    {
        get => size;
        set
        {
            if (size != value)
            {
                size = value;
                Reshape();
            }
        }
    }

    private protected override Figure Build() => Figure.Rectangle(size);
}
