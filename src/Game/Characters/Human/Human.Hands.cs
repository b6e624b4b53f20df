using Marigold.Engine;

namespace Marigold.Game;

// What she carries: one thing in each hand. Her arms follow.
public sealed partial class Human
{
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
        var hand = new HeldPoint(this, point, ObjectState.Hold);
        hand.OnChange.Add(() => anim.SetBool($"isHoldItemOn{side}Hand", hand.Thing is not null));
        string up = $"isPut{side}HandUp";
        HoldAt(hand, thing => thing is Animal ? Shot.HoldAnimal : Shot.HoldItem, isPleased: false);
        Senses.Add(new(shoulder, handReach, CanHold, thing => hand.Take(thing, playAnimate: true)) { Sign = _ => up });
        Array.ForEach(starters, starter => GiveStarter(hand, starter));
        return hand;
    }

    private bool CanHold(DraggableObject thing) => IsAwake && !Ailments.IsHelpless
        && thing is Item { allowHold: true } or Animal { AllowHold: true } && thing.IsAtRest;
}
