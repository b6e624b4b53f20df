using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// How large a thing is and where its feet are. All of it comes from the drawing, unless content writes an objectSize; what is to be
// gripped in another form than a box gets another collider.
public partial class Item
{
    /// <summary>Small things can be caught this far around, too.</summary>
    private const float LeastGrip = 64;
    private const float Depth = 10;

    /// <summary>A shadow is as wide as what stands on it, and only so tall.</summary>
    private const float TallestShadow = 1.2f;

    private Box Drawn => sprite?.picture?.Bounds ?? default;

    protected override Vector3 OwnSize => objectSize != default ? objectSize : new(Drawn.Size * sprite!.Object.LocalScale, Depth);

    /// <summary>Sets the drawing, its shadow, the foot and the grip around the middle of the thing.</summary>
    private void FitToPicture()
    {
        var size = OwnSize;
        var foot = new Vector3(0, -size.Y / 2, 0);
        if (sprite is not null)
        {
            sprite.Object.LocalPosition -= new Vector3(Drawn.Center * sprite.Object.LocalScale, 0);
        }
        if (physicalDetector is not null)
        {
            physicalDetector.Object.LocalPosition = foot;
        }
        if (shadow?.picture is { } cast)
        {
            float width = size.X / cast.Bounds.Size.X;
            shadow.Object.LocalPosition = foot;
            shadow.Object.LocalScale = new(width, MathF.Min(width, TallestShadow));
        }
        if (objectCollider is BoxCollider grip)
        {
            grip.Size = new(MathF.Max(size.X, LeastGrip), MathF.Max(size.Y, LeastGrip));
        }
    }
}
