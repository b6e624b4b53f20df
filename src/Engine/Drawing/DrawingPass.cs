using System.Numerics;

namespace Marigold.Engine;

/// <summary>What everything needs in order to draw itself: the list for its quads, and the way from the world to the view.</summary>
public readonly record struct DrawingPass(DrawList List, Matrix3x2 WorldToView)
{
    internal static readonly Box Everything = Box.Around(Vector2.Zero, Camera.ViewSize);

    /// <summary>The upright box, in the view, around a box of an object.</summary>
    public Box InView(Box box, in Matrix3x2 toWorld)
    {
        var place = toWorld * WorldToView;
        var center = Vector2.Transform(box.Center, place);
        var half = box.Size / 2;
        var reach = new Vector2(
            MathF.Abs(half.X * place.M11) + MathF.Abs(half.Y * place.M21),
            MathF.Abs(half.X * place.M12) + MathF.Abs(half.Y * place.M22));
        return new(center - reach, center + reach);
    }

    /// <summary>Whether a picture is in the view. One beside it is noted, so that its pixels are there when a swipe shows it.</summary>
    public bool Sees(Picture picture, in Matrix3x2 toWorld)
    {
        var inView = InView(picture.Bounds, toWorld);
        if (Sees(inView))
        {
            return true;
        }
        if (inView.Min.Y < Everything.Max.Y && inView.Max.Y > Everything.Min.Y)
        {
            List.Foresee(picture.Page, MathF.Abs(inView.Center.X));
        }
        return false;
    }

    public bool Sees(Box inView)
    {
        var seen = inView.Within(List.Clip ?? Everything).Size;
        return seen is { X: > 0, Y: > 0 };
    }
}
