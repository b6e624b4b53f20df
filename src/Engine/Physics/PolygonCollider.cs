using System.Numerics;

namespace Marigold.Engine;

/// <summary>An outline of three or more corners, in either direction, with or without dents. It must not cross itself.</summary>
public sealed class PolygonCollider() : Collider(Figure.Polygon(DefaultPoints))
{
    private static readonly Vector2[] DefaultPoints = [new(-50, -50), new(50, -50), new(0, 50)];

    private Vector2[] points = DefaultPoints;

    [Main]
    public Vector2[] Points
    {
        get => points;
        set
        {
            Reshape(Figure.Polygon(value));
            points = value;
        }
    }
}
