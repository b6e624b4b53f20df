namespace Marigold.Engine;

/// <summary>A circle around its offset. It stays one when its object is scaled unevenly, as large as the longer way asks for.</summary>
public sealed class CircleCollider : Collider
{
    private float radius = 50;

    public float Radius
    {
        get => radius;
        set
        {
            if (radius != value)
            {
                radius = value;
                Reshape();
            }
        }
    }

    private protected override Figure Build() => Figure.Circle(radius);
}
