using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Places the points of the body to match the drawing. Every animal is drawn facing left.
public partial class Animal
{
    /// <summary>The width of a person's eyes, for which accessories are made.</summary>
    private const float HumanEyesWidth = 56;

    /// <summary>The minimum height of the thought bubble above the eyes, as a multiple of their width.</summary>
    private const float MinThoughtHeight = 0.9f;

    /// <summary>The maximum distance between the place of a hat and the thought bubble.</summary>
    private const float MaxThoughtGap = 12;

    /// <summary>The scale of hats, small enough to leave the ears free.</summary>
    private const float HatScale = 0.68f;

    /// <summary>How far a bow can be below the paws, when an animal has their chin on the floor.</summary>
    private const float MaxBowDrop = 12;

    /// <summary>The height of the mouth above the water when an animal stands or paddles in it.</summary>
    private const float MouthAboveWater = 16;

    /// <summary>How deep a floating animal lies in the water.</summary>
    private const float FloatingDepth = 16;

    /// <summary>The height of the feet in a drawing.</summary>
    private const float FootHeight = 6;

    /// <summary>The minimum of BodyReach, for small animals.</summary>
    private const float MinBodyReach = 80;

    /// <summary>How far a hat can reach below the point where it is worn, in the hat's own units.</summary>
    internal float SpaceUnderHat =>
        face is null || points.head is null ? float.PositiveInfinity : face.SpaceUnderHat / points.head.LocalScale.Y;

    /// <summary>The left and the right edge of the face, relative to the centre of the body.</summary>
    internal (float Left, float Right) FaceRange { get; private set; }

    /// <summary>How close to the centre of the body bows and stones must be let go.</summary>
    private float BodyReach => MathF.Max(MinBodyReach, MathF.Max(OwnSize.X, OwnSize.Y) / 2);

    /// <summary>The height of the centre above the feet in the water. It stays the same when the animal falls asleep there.</summary>
    internal float HeightInWater => FloatsOnWater ? FloatingDepth : OwnSize.Y / 2;

    /// <summary>Whether there is a drawing for swimming. Other animals stand or paddle in the water.</summary>
    private bool FloatsOnWater => images.swimming?.Name != images.idle?.Name;

    /// <summary>Beside the face, because the heads of many animals reach down to the belly.</summary>
    internal override Vector3 Belly => base.Belly with { X = (Axis.Position.X + (points.ass ?? Axis).Position.X) / 2 };

    protected override void FitToPicture(Sprite drawing)
    {
        base.FitToPicture(drawing);
        if (face is null)
        {
            return;
        }
        float size = face.EyesWidth / HumanEyesWidth;
        float eyes = drawing.Object.LocalPosition.X + (face.Object.LocalPosition.X + face.Eyes.X) * drawing.Object.LocalScale.X;
        FaceRange = (eyes - face.EyesWidth * 0.6f, eyes + face.EyesWidth * 0.6f);
        Place(points.head, face.HatPosition, size * HatScale);
        Place(points.eye, face.Eyes, size);
        float ground = drawing.picture!.Bounds.Min.Y - face.Object.LocalPosition.Y;
        Place(points.breast, new(face.Mouth.X, MathF.Max(face.Mouth.Y - face.EyesWidth, ground - MaxBowDrop * size)), size);
        Place(points.mouth, face.Mouth);
        Place(points.ass, new Vector2(0.36f, -0.2f) * new Vector2(OwnSize.X, OwnSize.Y));
        Place(mouthDetector?.Object, face.Mouth);
        var back = drawing.picture.Points.GetValueOrDefault("back");
        Place(points.back, drawing.picture.Points.GetValueOrDefault("seat", back));
        (bodyDetector?.detectorCollider as BoxCollider)?.Size = new Vector2(OwnSize.X, OwnSize.Y) * 0.75f;
        FitToHolder(drawing);
        float aboveHat = Math.Clamp(face.Eyes.Y + face.EyesWidth * MinThoughtHeight - face.HatPosition.Y, 0, MaxThoughtGap);
        var onBody = face.Object.LocalPosition.AsVector2() + face.HatPosition + new Vector2(0, aboveHat);
        var thoughtPosition = GetStateOffset() + drawing.Object.LocalPosition.AsVector2() + onBody * drawing.Object.LocalScale;
        mindDialog.LocalPosition = new(thoughtPosition, mindDialog.LocalPosition.Z);
    }

    /// <summary>Fits the body to what holds it. An animal that falls asleep there stays in the same place.</summary>
    private void FitToHolder(Sprite drawing)
    {
        if (Holder is WaterArea water)
        {
            float line = MathF.Min(0, water.deep - HeightInWater);
            float rise = FloatsOnWater && State == ObjectState.Swim
                ? -FloatingDepth - HeightOf(drawing.picture!.Bounds.Min.Y)
                : line + MouthAboveWater - HeightOf(face!.Object.LocalPosition.Y + face.Mouth.Y);
            offsets.swimming = new(0, MathF.Max(0, rise));
        }
        if (State is ObjectState.Sit or ObjectState.Cling)
        {
            offsets.sitting.X = offsets.clinging.X = -MiddleOfFeet(drawing); // with a long tail, the feet aren't in the middle
        }
        HideShadows(Holder is not (null or IdleSpot)); // on a chair, a branch or a bed they would hang in the air
        offsets.sleeping = Holder switch
        {
            WaterArea => offsets.swimming,
            ClingSpot => offsets.clinging,
            SitSpot => offsets.sitting,
            _ => default,
        };

        float HeightOf(float drawn) => drawing.Object.LocalPosition.Y + drawn * drawing.Object.LocalScale.Y;
    }

    /// <summary>The middle of the lower edge of a drawing, relative to the centre of the body.</summary>
    private static float MiddleOfFeet(Sprite drawing)
    {
        var picture = drawing.picture!;
        var feet = picture.Outline.Where(corner => corner.Y < picture.Bounds.Min.Y + FootHeight).Select(static corner => corner.X).ToList();
        return drawing.Object.LocalPosition.X + (feet.Min() + feet.Max()) / 2 * drawing.Object.LocalScale.X;
    }

    private static void Place(SceneObject? point, Vector2 at, float size = 1)
    {
        point?.LocalPosition = new(at, 0);
        point?.LocalScale = new(size);
    }
}
