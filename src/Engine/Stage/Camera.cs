using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Looks at the world: 1280 x 720 units around its object. The interface hangs below the same object and so stays in view.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>What is always in view, whatever the shape of the window.</summary>
    public static readonly Vector2 ViewSize = new(1280, 720);

    private Vector2 Center
    {
        get
        {
            var at = Position;
            return new(at.X, at.Y);
        }
    }

    /// <summary>From a place in the view, its middle at 0,0, to the world.</summary>
    public Vector2 ToWorld(Vector2 view) => view + Center;

    public Vector2 ToView(Vector2 world) => world - Center;

    protected internal override void OnEnable() => Stage.Camera = this;

    protected internal override void OnDisable()
    {
        if (Stage.Camera == this)
        {
            Stage.Camera = null;
        }
    }
}
