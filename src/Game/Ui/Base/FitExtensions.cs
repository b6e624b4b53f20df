using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Scales texts and pictures to fit into a given space.</summary>
public static class FitExtensions
{
    private const float MaxPictureScale = 1.4f;
    private const float TextScaleStep = 0.96f;
    private const float MinTextScale = 0.3f;

    /// <summary>Shows a text on one line, scaled down if it is too long.</summary>
    public static void Write(this Text line, string text, float maxWidth)
    {
        line.text = text;
        line.Object.LocalScale = new(MathF.Min(1, maxWidth / line.Size.X));
    }

    /// <summary>Shows a text that wraps at the width of its space, scaled down until all of it fits.</summary>
    public static void Write(this Text lines, string text, Vector2 maxSize)
    {
        lines.text = text;
        float scale = 1;
        while (!Fits() && scale > MinTextScale)
        {
            scale *= TextScaleStep;
        }
        lines.Object.LocalScale = new(scale);

        bool Fits()
        {
            lines.width = maxSize.X / scale;
            var size = lines.Size * scale;
            return size.X <= maxSize.X && size.Y <= maxSize.Y;
        }
    }

    /// <summary>Shows a picture in the middle of its space, as large as possible without blurring it.</summary>
    public static void Show(this Sprite sprite, Picture? picture, Vector2 middle, Vector2 maxSize)
    {
        sprite.picture = picture;
        if (picture?.Bounds is { } bounds)
        {
            float scale = MathF.Min(MaxPictureScale, MathF.Min(maxSize.X / bounds.Size.X, maxSize.Y / bounds.Size.Y));
            sprite.Object.LocalScale = new(scale);
            sprite.LocalPosition = new(middle - (bounds.Min + bounds.Max) / 2 * scale, sprite.LocalPosition.Z);
        }
    }
}
