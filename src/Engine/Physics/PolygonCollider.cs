using System.Numerics;

namespace Marigold.Engine;

/// <summary>An outline of three or more corners, in either direction, with or without dents. It must not cross itself.</summary>
public sealed class PolygonCollider : Collider
{
    private Vector2[] points = [new(-50), new(50, -50), new(0, 50)];

    public Vector2[] Points
    {
        get => points;
        set
        {
            points = value;
            Reshape();
        }
    }

    private protected override Figure Build() => Figure.Polygon(points);
}
