using System.Numerics;

namespace Marigold.Engine;

/// <summary>The rectangle that the picture of its object covers.</summary>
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
            Reshape(Figure.Rectangle(picture.Bounds.Size));
            Offset = picture.Bounds.Center;
        }
        base.OnEnable();
    }
}
