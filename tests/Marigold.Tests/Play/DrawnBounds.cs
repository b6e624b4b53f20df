using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

internal static class DrawnBounds
{
    /// <summary>The box in the room that the picture fills, however it is turned and scaled.</summary>
    public static Box BoundsInRoom(this Sprite sprite)
    {
        var (low, high) = sprite.picture!.Bounds;
        var corners = new Vector2[] { low, high, new(low.X, high.Y), new(high.X, low.Y) }
            .Select(corner => Vector2.Transform(corner, sprite.Object.ToWorld))
            .ToArray();
        return new(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }
}
