using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The eyes and mouth of a character whose body is a single sprite. They are placed at the point "face" of its picture.</summary>
public sealed class DrawnFace : Component
{
    private const string Point = "face";

    [Required] public Sprite eyeSprite = null!;
    [Required] public Sprite mouthSprite = null!;

    /// <summary>The height of a hat above the eyes, as a multiple of the eyes' width.</summary>
    public float hatHeight = 0.9f;

    /// <summary>The centres of the eyes and the mouth, and the position of a hat, all relative to the face.</summary>
    public Vector2 Eyes => MiddleOf(eyeSprite);
    public Vector2 Mouth => MiddleOf(mouthSprite);
    public Vector2 HatPosition => Eyes + new Vector2(0, EyesWidth) * hatHeight;

    /// <summary>The space between the eyes and a hat.</summary>
    public float SpaceUnderHat => HatPosition.Y - (eyeSprite.picture?.Bounds.Max.Y ?? 0);

    /// <summary>The width of both eyes together, by which accessories are scaled.</summary>
    public float EyesWidth => eyeSprite.picture?.Bounds.Size.X ?? 0;

    private static Vector2 MiddleOf(Sprite part) => part.picture?.Bounds.Center ?? default;

    public void PlaceOn(Sprite body)
    {
        var picture = body.picture;
        eyeSprite.picture ??= picture!.FindSibling("_EyesOpen");
        mouthSprite.picture ??= picture!.FindSibling("_MouthSmile");
        Object.LocalPosition = new(picture!.Points.GetValueOrDefault(Point), 0);
    }
}
