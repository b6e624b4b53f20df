using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Where the parts of its body are follows from its drawing: it looks to the left, and its face says where the head is.
public partial class Animal
{
    /// <summary>The eyes of people, for whom glasses are made.</summary>
    private const float HumanEyes = 56;

    /// <summary>So high above the eyes, counted in their widths, a thought leaves also a bare head free.</summary>
    private const float AboveHead = 0.9f;

    /// <summary>Hats leave the ears free.</summary>
    private const float HatSize = 0.68f;

    /// <summary>Whoever lies with his chin on the floor has his bow lying before it, so far below the paws.</summary>
    private const float BeforeChin = 12;

    /// <summary>So far above the water the mouth of a swimmer is.</summary>
    private const float Dry = 16;

    /// <summary>So far whoever floats on the water lies in it.</summary>
    private const float Draught = 16;

    /// <summary>How far a hat may come down below the point where it is worn, in the hat's own units.</summary>
    internal float HatRoom => face is null || points.head is null ? float.PositiveInfinity : face.Brow / points.head.LocalScale.Y;

    protected override void OnImage(Sprite drawing)
    {
        base.OnImage(drawing);
        if (face is null)
        {
            return;
        }
        float size = face.EyesWidth / HumanEyes;
        Place(points.head, face.Crown, size * HatSize);
        Place(points.eye, face.Eyes, size);
        float ground = drawing.picture!.Bounds.Min.Y - face.Object.LocalPosition.Y;
        Place(points.breast, new(face.Mouth.X, MathF.Max(face.Mouth.Y - face.EyesWidth, ground - BeforeChin * size)), size);
        Place(points.mouth, face.Mouth);
        Place(points.ass, new Vector2(0.36f, -0.2f) * new Vector2(OwnSize.X, OwnSize.Y));
        Place(mouthDetector?.Object, face.Mouth);
        Place(points.back, drawing.picture.Points.GetValueOrDefault("back"));
        (bodyDetector?.detectorCollider as BoxCollider)?.Size = new Vector2(OwnSize.X, OwnSize.Y) * 0.75f;
        LieInPlace(drawing);
        var onBody = face.Object.LocalPosition.AsVector2() + Vector2.Max(face.Crown, face.Eyes + new Vector2(0, face.EyesWidth * AboveHead));
        var thought = GetStateOffset() + drawing.Object.LocalPosition.AsVector2() + onBody * drawing.Object.LocalScale;
        mindDialog.LocalPosition = new(thought, mindDialog.LocalPosition.Z);
    }

    /// <summary>Who falls asleep in the water goes on floating, and who does so on a branch goes on hanging there.</summary>
    private void LieInPlace(Sprite drawing)
    {
        if (Holder is WaterArea water)
        {
            bool floats = images.swimming?.Name != images.idle?.Name; // whoever is drawn swimming; all others stand or paddle
            float line = floats ? 0 : MathF.Min(0, water.RowHeight - OwnSize.Y / 2);
            float rise = floats && State == ObjectState.Swim
                ? -Draught - HeightOf(drawing.picture!.Bounds.Min.Y)
                : line + Dry - HeightOf(face!.Object.LocalPosition.Y + face.Mouth.Y);
            offsets.swimming = new(0, MathF.Max(0, rise));
        }
        HideShadows(Holder is not (null or IdleSpot)); // around a chair, a branch or a bed they would hang in the air
        offsets.sleeping = Holder is WaterArea ? offsets.swimming : Holder is ClingSpot ? offsets.clinging : default;

        float HeightOf(float drawn) => drawing.Object.LocalPosition.Y + drawn * drawing.Object.LocalScale.Y;
    }

    private static void Place(SceneObject? point, Vector2 at, float size = 1)
    {
        point?.LocalPosition = new(at, 0);
        point?.LocalScale = new(size);
    }

    protected override Action? StrokeBy(AbilityType tool, Detector part) =>
        tool == AbilityType.PetBrush && part == bodyDetector ? Care.Brush : base.StrokeBy(tool, part);
}
