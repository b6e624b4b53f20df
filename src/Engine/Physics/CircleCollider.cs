namespace Marigold.Engine;

/// <summary>A circle, centred on its offset. If the object is scaled unevenly, the larger scale counts.</summary>
public sealed class CircleCollider() : Collider(ColliderShape.Circle(DefaultRadius))
{
    private const float DefaultRadius = 50;

    [Main]
    public float Radius
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape(ColliderShape.Circle(value));
            }
        }
    } = DefaultRadius;
}
