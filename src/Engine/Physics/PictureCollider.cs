using System.Numerics;

namespace Marigold.Engine;

/// <summary>The outline of the object's picture, without its transparent corners. For a <see cref="Frame"/>, the whole panel.</summary>
public sealed class PictureCollider() : Collider(ColliderShape.Rectangle(default))
{
    protected internal override void OnEnable()
    {
        if (Object.Get<Frame>() is { picture: not null } frame)
        {
            Reshape(ColliderShape.Rectangle(Vector2.Max(frame.size, frame.picture.Bounds.Size)));
        }
        else if (Object.GetInChildren<Sprite>()?.picture is { } picture)
        {
            Reshape(ColliderShape.Polygon(picture.Outline));
        }
        base.OnEnable();
    }
}
