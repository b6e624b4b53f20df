/*
 * Lets callers pass a name, a world position or a view point wherever a finger needs a target,
 * through implicit conversions. InView resolves it only when the finger acts, so a name finds the
 * object where it is at that moment.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Driver;

/// <summary>A finger's target: a named object, a point of the view or a point of the world.</summary>
public readonly struct Place
{
    private readonly string? name;
    private readonly Vector2 point;
    /// <summary>
    /// If this and the name are both null, the point counts; a default Place is thus the view's
    /// centre.
    /// </summary>
    private readonly Vector3? world;

    private Place(string? name, Vector2 point)
    {
        this.name = name;
        this.point = point;
    }

    private Place(Vector3 world) => this.world = world;

    public static implicit operator Place(Vector3 world) => new(world);

    public static implicit operator Place(string name) => new(name, default);

    public static implicit operator Place((float X, float Y) point) => new(null, new(point.X, point.Y));

    public static implicit operator Place(Vector2 point) => new(null, point);

    internal Vector2 InView(Player player)
    {
        if (name is null && this.world is null)
        {
            // View points aren't checked against the edges, unlike the other two kinds.
            return point;
        }
        var world = this.world?.AsVector2() ?? MiddleOf(player.Object(name!));
        // Without a camera, world positions serve as view positions.
        var view = player.Stage.Camera?.ToView(world) ?? world;
        if (!Box.Around(Vector2.Zero, Camera.ViewSize).Contains(view))
        {
            throw new InvalidOperationException($"\"{name}\" is out of view, at {view}");
        }
        return view;
    }

    private static Vector2 MiddleOf(SceneObject target)
    {
        var touched = target.GetInChildren<TouchItem>();
        // Prefers what reacts to touch, on the object or below it.
        if (touched?.Object.Get<Collider>() is { } collider)
        {
            return collider.Bounds.Center;
        }
        return target.Position.AsVector2();
    }
}
