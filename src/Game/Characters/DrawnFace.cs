using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The eyes and the mouth of somebody drawn in one piece. Their pictures stand on the sheet of that body, and they lie on its point "face".</summary>
public sealed class DrawnFace : Component
{
    private const string Point = "face";

    [Required] public Sprite eyeSprite = null!;
    [Required] public Sprite mouthSprite = null!;

    public void LieOn(Sprite body)
    {
        var picture = body.picture;
        eyeSprite.picture ??= picture!.Beside("_EyesOpen");
        mouthSprite.picture ??= picture!.Beside("_MouthSmile");
        Object.LocalPosition = new(picture!.Points.GetValueOrDefault(Point), 0);
    }
}
