using System.Numerics;

namespace Marigold.Engine;

/// <summary>Passed to drawables: the list that takes their quads, and the transform from the world to the view.</summary>
public readonly record struct DrawingPass(DrawList List, Matrix3x2 WorldToView)
{
    internal static readonly Box WholeView = Box.Around(Vector2.Zero, Camera.ViewSize);

    /// <summary>The bounding box, in the view, of a box in an object's local space.</summary>
    public Box ToView(Box box, in Matrix3x2 toWorld)
    {
        var toView = toWorld * WorldToView;
        var center = Vector2.Transform(box.Center, toView);
        var half = box.Size / 2;
        var extent = new Vector2(
            MathF.Abs(half.X * toView.M11) + MathF.Abs(half.Y * toView.M21),
            MathF.Abs(half.X * toView.M12) + MathF.Abs(half.Y * toView.M22));
        return new(center - extent, center + extent);
    }

    /// <summary>Whether a picture is in view. If it is to the left or right of the view, its page is loaded ahead of a swipe.</summary>
    public bool Sees(Picture picture, in Matrix3x2 toWorld)
    {
        var inView = ToView(picture.Bounds, toWorld);
        if (Sees(inView))
        {
            return true;
        }
        if (inView.Min.Y < WholeView.Max.Y && inView.Max.Y > WholeView.Min.Y)
        {
            List.SuggestPreload(picture.Page, MathF.Abs(inView.Center.X));
        }
        return false;
    }

    public bool Sees(Box inView)
    {
        var visible = inView.Intersect(List.Clip ?? WholeView).Size;
        return visible is { X: > 0, Y: > 0 };
    }
}
