namespace Marigold.Engine;

/// <summary>A circle, centred on its offset. If the object is scaled unevenly, the larger scale counts.</summary>
public sealed class CircleCollider() : Collider(ColliderShape.Circle(DefaultRadius))
{
    private const float DefaultRadius = 50;

    private float radius = DefaultRadius;

    [Main]
    public float Radius
    {
        get => radius;
        set
        {
            if (radius != value)
            {
                radius = value;
                Reshape(ColliderShape.Circle(value));
            }
        }
    }
}
