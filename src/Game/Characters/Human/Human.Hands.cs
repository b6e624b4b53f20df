using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What she carries: one thing in each hand. Her arms follow.
public sealed partial class Human
{
    /// <summary>So much of a wide thing lies in the hand.</summary>
    private const float Grip = 14;

    /// <summary>Large things aren't held that far from her: they would be in the way.</summary>
    private const float Farthest = 32;

    /// <summary>So far an animal sinks into the arm.</summary>
    private const float Lap = 26;
    private const float HeadRoom = 30;

    /// <summary>From here her hands reach for things. They hang on the waist: a raised hand would leave what it is raised for.</summary>
    public SceneObject? leftReach;
    public SceneObject? rightReach;
    public float handReach = 85;

    public HeldPoint? LeftHand { get; private set; }
    public HeldPoint? RightHand { get; private set; }

    private void SetUpHands()
    {
        LeftHand = SetUpHand(leftReach, points.leftHand, "Left", carryAnimals.starterLeftHand, carryItems.starterLeftHand);
        RightHand = SetUpHand(rightReach, points.rightHand, "Right", carryAnimals.starterRightHand, carryItems.starterRightHand);
    }

    private HeldPoint? SetUpHand(SceneObject? shoulder, SceneObject? point, string side, params DraggableObject?[] starters)
    {
        if (shoulder is null || point is null)
        {
            return null;
        }
        float outwards = MathF.Sign(shoulder.LocalPosition.X);
        var hand = new HeldPoint(this, point, ObjectState.Hold) { PlaceOf = thing => InHand(thing, outwards) };
        hand.OnChange.Add(() => anim.SetBool($"isHoldItemOn{side}Hand", hand.Thing is not null));
        string up = $"isPut{side}HandUp";
        HoldAt(hand, thing => thing is Animal ? Shot.HoldAnimal : Shot.HoldItem, isPleased: false);
        Senses.Add(new(shoulder, handReach, CanHold, thing => hand.Take(thing, playAnimate: true)) { Sign = _ => up });
        Array.ForEach(starters, starter => GiveStarter(hand, starter));
        return hand;
    }

    /// <summary>
    /// An animal sits on the arm, so that this isn't before its face. It looks to the left: in the right hand its head is beside hers.
    /// </summary>
    private static Vector3 InHand(DraggableObject thing, float outwards) => thing is Animal
        ? new(MathF.Max(0, outwards * HeadRoom), thing.GetSize(ObjectState.Hold).Y / 2 - Lap, 0)
        : new(outwards * GripOf(thing, -outwards), 0, 0);

    /// <summary>What has no handle is held by its edge: so far its middle is from the hand.</summary>
    /// <param name="side">On which side of it the hand is: -1 or 1.</param>
    private static float GripOf(DraggableObject thing, float side)
    {
        if (thing is not Item { sprite.picture: { } picture } item || item.offsets.holding.X != 0)
        {
            return 0;
        }
        var drawing = item.sprite.Object;
        var place = Matrix3x2.CreateScale(drawing.LocalScale * item.scales.holding)
            * Matrix3x2.CreateTranslation(drawing.LocalPosition.AsVector2() * item.scales.holding)
            * Matrix3x2.CreateRotation(float.DegreesToRadians(item.rotations.holding))
            * Matrix3x2.CreateTranslation(item.offsets.holding);
        var outline = Array.ConvertAll(picture.Outline, corner => Vector2.Transform(corner, place));
        float edge = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            if (from.Y < 0 != to.Y < 0)
            {
                edge = MathF.Max(edge, side * (from.X + (to.X - from.X) * from.Y / (from.Y - to.Y)));
            }
        }
        return Math.Clamp(edge - Grip, 0, Farthest);
    }

    private bool CanHold(DraggableObject thing) => IsAwake && !IsDoingSomething && !Ailments.IsHelpless
        && thing is Item { allowHold: true } or Animal { AllowHold: true } && thing.IsAtRest;
}
