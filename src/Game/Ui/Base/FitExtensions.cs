using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Makes what differs in size fit its place.</summary>
public static class FitExtensions
{
    private const float Sharp = 1.4f;
    private const float Smaller = 0.96f;
    private const float Smallest = 0.3f;

    /// <summary>A text that is longer than its line is written smaller.</summary>
    public static void Write(this Text line, string text, float room)
    {
        line.text = text;
        line.Object.LocalScale = new(MathF.Min(1, room / line.Size.X));
    }

    /// <summary>A text that is longer than its place is written smaller, and in several lines as soon as there is room for them.</summary>
    public static void Write(this Text lines, string text, Vector2 room)
    {
        lines.text = text;
        float scale = 1;
        while (!Fits() && scale > Smallest)
        {
            scale *= Smaller;
        }
        lines.Object.LocalScale = new(scale);

        bool Fits()
        {
            lines.width = room.X / scale;
            var size = lines.Size * scale;
            return size.X <= room.X && size.Y <= room.Y;
        }
    }

    /// <summary>Shows a picture in the middle of its place, as large as there is room and as it stays sharp.</summary>
    public static void Show(this Sprite place, Picture? picture, Vector2 middle, Vector2 room)
    {
        place.picture = picture;
        if (picture?.Bounds is { } bounds)
        {
            float scale = MathF.Min(Sharp, MathF.Min(room.X / bounds.Size.X, room.Y / bounds.Size.Y));
            place.Object.LocalScale = new(scale);
            place.LocalPosition = new(middle - (bounds.Min + bounds.Max) / 2 * scale, place.LocalPosition.Z);
        }
    }
}
