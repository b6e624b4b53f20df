using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Makes a face look at a point. The eyes move most and the cheeks least, so that the head seems to turn.</summary>
public sealed class Gaze(SceneObject head, params (Sprite? Part, float Share)[] parts)
{
    private const float MaxShift = 7;

    /// <summary>At this distance and beyond, the face turns as far as it can.</summary>
    private const float FullTurnDistance = 130;
    private const float FollowFraction = 0.3f;

    private Vector2 current;

    /// <summary>Turns the face a little further towards the point, or back to the front if there is none.</summary>
    internal void Follow(Vector2? point)
    {
        var target = point is { } there ? Toward(head.ToLocalPoint(there)) : Vector2.Zero;
        if (current == target)
        {
            return;
        }
        current = Vector2.DistanceSquared(current, target) < 0.01f ? target : Vector2.Lerp(current, target, FollowFraction);
        foreach (var (part, share) in parts)
        {
            part?.Object.LocalPosition = new(current * share, 0);
        }
    }

    private static Vector2 Toward(Vector2 point)
    {
        var direction = point / MathF.Max(point.Length(), FullTurnDistance) * MaxShift;
        return direction with { Y = direction.Y * 0.7f };
    }
}
