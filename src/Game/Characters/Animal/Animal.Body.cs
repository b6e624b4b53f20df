using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Where the parts of its body are follows from its drawing: it looks to the left, and its face says where the head is.
public sealed partial class Animal
{
    protected override void OnImage(Sprite drawing)
    {
        base.OnImage(drawing);
        if (face is null)
        {
            return;
        }
        Place(points.head, face.Crown);
        Place(points.eye, face.Eyes);
        Place(points.mouth, face.Mouth);
        Place(points.ass, new Vector2(0.36f, -0.2f) * new Vector2(OwnSize.X, OwnSize.Y));
        Place(mouthDetector?.Object, face.Mouth);
        (bodyDetector?.detectorCollider as BoxCollider)?.Size = new Vector2(OwnSize.X, OwnSize.Y) * 0.75f;
        var onBody = face.Object.LocalPosition.AsVector2() + face.Crown;
        mindDialog.LocalPosition = new(drawing.Object.LocalPosition.AsVector2() + onBody * drawing.Object.LocalScale, mindDialog.LocalPosition.Z);
    }

    private static void Place(SceneObject? point, Vector2 at) => point?.LocalPosition = new(at, 0);

    protected override Action? StrokeBy(AbilityType tool, Detector part) =>
        tool == AbilityType.PetBrush && part == bodyDetector ? Care.Brush : base.StrokeBy(tool, part);
}
