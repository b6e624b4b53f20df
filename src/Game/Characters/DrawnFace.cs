using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The eyes and the mouth of somebody drawn in one piece. Their pictures stand on the sheet of that body, and they lie on its point "face".</summary>
public sealed class DrawnFace : Component
{
    private const string Point = "face";

    [Required] public Sprite eyeSprite = null!;
    [Required] public Sprite mouthSprite = null!;

    /// <summary>So high above the eyes a hat sits, counted in widths of the eyes.</summary>
    public float crown = 0.9f;

    /// <summary>The middle of the eyes and of the mouth, and the crown above them, counted from the face.</summary>
    public Vector2 Eyes => MiddleOf(eyeSprite);
    public Vector2 Mouth => MiddleOf(mouthSprite);
    public Vector2 Crown => Eyes + new Vector2(0, EyesWidth) * crown;

    /// <summary>So much room there is between the eyes and the crown.</summary>
    public float Brow => Crown.Y - (eyeSprite.picture?.Bounds.Max.Y ?? 0);

    /// <summary>From one eye to the other: so large the face is.</summary>
    public float EyesWidth => eyeSprite.picture?.Bounds.Size.X ?? 0;

    private static Vector2 MiddleOf(Sprite part) => part.picture?.Bounds.Center ?? default;

    public void LieOn(Sprite body)
    {
        var picture = body.picture;
        eyeSprite.picture ??= picture!.Beside("_EyesOpen");
        mouthSprite.picture ??= picture!.Beside("_MouthSmile");
        Object.LocalPosition = new(picture!.Points.GetValueOrDefault(Point), 0);
    }
}
