using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Turns a face to what it looks at: the eyes go along most, the cheeks least, so that the head seems to turn.</summary>
public sealed class Gaze(SceneObject head, params (Sprite? Part, float Share)[] parts)
{
    private const float Farthest = 7;

    /// <summary>What is this far away is looked at from the corners of the eyes.</summary>
    private const float Beside = 130;
    private const float Quickness = 0.3f;

    private Vector2 now;

    /// <summary>Looks there; at nothing, it comes back to rest.</summary>
    internal void Follow(Vector2? place)
    {
        var wish = place is { } there ? Toward(head.ToLocalPoint(there)) : Vector2.Zero;
        if (now == wish)
        {
            return;
        }
        now = Vector2.DistanceSquared(now, wish) < 0.01f ? wish : Vector2.Lerp(now, wish, Quickness);
        foreach (var (part, share) in parts)
        {
            part?.Object.LocalPosition = new(now * share, 0);
        }
    }

    private static Vector2 Toward(Vector2 place)
    {
        var direction = place / MathF.Max(place.Length(), Beside) * Farthest;
        return direction with { Y = direction.Y * 0.7f };
    }
}
