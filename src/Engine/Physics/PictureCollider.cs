namespace Marigold.Engine;

/// <summary>The rectangle that the picture of its object covers.</summary>
public sealed class PictureCollider() : Collider(Figure.Rectangle(default))
{
    protected internal override void OnEnable()
    {
        if (Object.GetInChildren<Sprite>()?.picture is { } picture)
        {
            Reshape(Figure.Rectangle(picture.Bounds.Size));
            Offset = picture.Bounds.Center;
        }
        base.OnEnable();
    }
}
