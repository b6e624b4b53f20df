using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Hands. Each one can hold an item or an animal.
public sealed partial class Human
{
    /// <summary>How far the edge of a wide item reaches into the hand.</summary>
    private const float HandOverlap = 14;

    /// <summary>The maximum distance from the hand to the centre of an item. Large ones would be in the way farther out.</summary>
    private const float MaxDistance = 32;

    /// <summary>How far a held animal reaches below the hand.</summary>
    private const float HeldAnimalDrop = 26;

    /// <summary>The centres of the hands' reach. They belong to the waist, so that they stay in place when a hand is raised.</summary>
    public SceneObject? leftReach;
    public SceneObject? rightReach;

    /// <summary>How close to a hand objects must be let go. From farther away, it would take animals that are meant for a seat nearby.</summary>
    public float handReach = 85;

    public HeldPoint? LeftHand { get; private set; }
    public HeldPoint? RightHand { get; private set; }

    /// <summary>How far the head reaches beyond the hands that hold something. The younger the person, the shorter the arms.</summary>
    private float HeadBeyondHands => data.AgeGroup switch
    {
        AgeGroup.Adult => -28,
        AgeGroup.Child => -8,
        _ => 9,
    };

    private void SetUpHands()
    {
        LeftHand = SetUpHand(leftReach, points.leftHand, "Left", carryAnimals.starterLeftHand, carryItems.starterLeftHand);
        RightHand = SetUpHand(rightReach, points.rightHand, "Right", carryAnimals.starterRightHand, carryItems.starterRightHand);
    }

    private HeldPoint? SetUpHand(SceneObject? reach, SceneObject? point, string side, params DraggableObject?[] starters)
    {
        if (reach is null || point is null)
        {
            return null;
        }
        float outwards = MathF.Sign(reach.LocalPosition.X);
        var hand = new HeldPoint(this, point, ObjectState.Hold) { PositionOf = thing => PositionInHand(thing, outwards) };
        hand.OnChange.Add(() => anim.SetBool($"isHoldItemOn{side}Hand", hand.Thing is not null));
        string up = $"isPut{side}HandUp";
        HoldAt(hand, thing => thing is Animal ? Shot.HoldAnimal : Shot.HoldItem, isPleased: false);
        Senses.Add(new(reach, handReach, CanHold, thing => hand.Take(thing, playAnimate: true)) { Reaction = _ => up });
        Array.ForEach(starters, starter => GiveStarter(hand, starter));
        return hand;
    }

    /// <summary>The position of a held object, relative to the hand. Animals sit on the arm, so that it doesn't cover their face.</summary>
    private Vector3 PositionInHand(DraggableObject thing, float outwards) => thing is Animal animal
        ? new(outwards * DistanceFromHead(animal, outwards), thing.GetSize(ObjectState.Hold).Y / 2 - HeldAnimalDrop, 0)
        : new(outwards * DistanceFromHand(thing, -outwards), 0, 0);

    /// <summary>How far an animal is moved outwards, so that the person's head doesn't cover the animal's face.</summary>
    private float DistanceFromHead(Animal animal, float outwards)
    {
        float face = outwards < 0 ? animal.FaceRange.Right : -animal.FaceRange.Left;
        return Math.Clamp(HeadBeyondHands + face, 0, animal.GetSize(ObjectState.Hold).X / 2 - HandOverlap);
    }

    /// <summary>The distance from the hand to the centre of an object. Items without a handle are held by their edge.</summary>
    /// <param name="side">The side of the object on which the hand is: -1 is left, 1 is right.</param>
    private static float DistanceFromHand(DraggableObject thing, float side)
    {
        if (thing is not Item { sprite.picture: { } picture } item || item.offsets.holding.X != 0)
        {
            return 0;
        }
        var drawing = item.sprite.Object;
        var toHand = Matrix3x2.CreateScale(drawing.LocalScale * item.scales.holding)
            * Matrix3x2.CreateTranslation(drawing.LocalPosition.AsVector2() * item.scales.holding)
            * Matrix3x2.CreateRotation(float.DegreesToRadians(item.rotations.holding))
            * Matrix3x2.CreateTranslation(item.offsets.holding);
        var outline = Array.ConvertAll(picture.Outline, corner => Vector2.Transform(corner, toHand));
        float edge = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            if (from.Y < 0 != to.Y < 0)
            {
                edge = MathF.Max(edge, side * (from.X + (to.X - from.X) * from.Y / (from.Y - to.Y)));
            }
        }
        return Math.Clamp(edge - HandOverlap, 0, MaxDistance);
    }

    private bool CanHold(DraggableObject thing) => IsAwake && !IsDoingSomething && !Ailments.IsHelpless
        && thing is Item { allowHold: true } or Animal { AllowHold: true } && thing.IsAtRest;
}
