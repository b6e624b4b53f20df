using System.Numerics;

namespace Marigold.Engine;

/// <summary>The outline of the object's picture, without its transparent corners. For a <see cref="Frame"/>, the whole panel.</summary>
public sealed class PictureCollider() : Collider(Figure.Rectangle(default))
{
    protected internal override void OnEnable()
    {
        if (Object.Get<Frame>() is { picture: not null } frame)
        {
            Reshape(Figure.Rectangle(Vector2.Max(frame.size, frame.picture.Bounds.Size)));
        }
        else if (Object.GetInChildren<Sprite>()?.picture is { } picture)
        {
            Reshape(Figure.Polygon(picture.Outline));
        }
        base.OnEnable();
    }
}
