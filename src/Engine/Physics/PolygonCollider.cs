using System.Numerics;

namespace Marigold.Engine;

/// <summary>A convex or concave polygon with at least three corners, in either direction. Its edges must not cross.</summary>
public sealed class PolygonCollider() : Collider(ColliderShape.Polygon(DefaultPoints))
{
    private static readonly Vector2[] DefaultPoints = [new(-50, -50), new(50, -50), new(0, 50)];

    [Main]
    public Vector2[] Points
    {
        get;
        set
        {
            Reshape(ColliderShape.Polygon(value));
            field = value;
        }
    } = DefaultPoints;
}
