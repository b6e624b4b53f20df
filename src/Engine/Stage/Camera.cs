using System.Numerics;

namespace Marigold.Engine;

/// <summary>Shows 1280 x 720 units of the world around its object. The interface is below the same object, and so stays in view.</summary>
public sealed class Camera : Component
{
    /// <summary>The size of the view in game units, whatever the shape of the window.</summary>
    public static readonly Vector2 ViewSize = new(1280, 720);

    /// <summary>Converts a point in the view, with 0,0 in the centre, to the world.</summary>
    public Vector2 ToWorld(Vector2 view) => view + Position.AsVector2();

    public Vector2 ToView(Vector2 world) => world - Position.AsVector2();

    protected internal override void OnEnable() => Stage.Camera = this;

    protected internal override void OnDisable()
    {
        if (Stage.Camera == this)
        {
            Stage.Camera = null;
        }
    }
}
