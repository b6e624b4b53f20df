using Marigold.Engine;

namespace Marigold.Game;

// What she carries: one thing in each hand. Her arms follow.
public sealed partial class Human
{
    /// <summary>So far she reaches. They hang on the waist: on a raised hand they would leave what it is raised for.</summary>
    public Detector? leftReach;
    public Detector? rightReach;

    public HeldPoint? LeftHand { get; private set; }
    public HeldPoint? RightHand { get; private set; }

    private void SetUpHands()
    {
        LeftHand = SetUpHand(leftReach, points.leftHand, "isHoldItemOnLeftHand");
        RightHand = SetUpHand(rightReach, points.rightHand, "isHoldItemOnRightHand");
    }

    private HeldPoint? SetUpHand(Detector? reach, SceneObject? point, string raised)
    {
        if (reach is null || point is null)
        {
            return null;
        }
        var hand = new HeldPoint(this, point, ObjectState.Hold);
        hand.OnChange.Add(() => anim.SetBool(raised, hand.Thing is not null));
        WhenOffered(reach, offered =>
        {
            if (offered is LivelyObject { IsHasParent: false } thing && CanHold(thing))
            {
                hand.Take(thing, playAnimate: true);
            }
        });
        return hand;
    }

    private static bool CanHold(LivelyObject thing) =>
        thing is Item { allowHold: true } or Animal { AllowHold: true } && thing.State == ObjectState.Idle && !thing.IsDoingSomething;
}
