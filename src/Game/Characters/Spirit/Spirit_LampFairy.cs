using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Rises from her lamp, to and fro, and away. Only who belongs to the player stays where she is let go.</summary>
public sealed class Spirit_LampFairy : Spirit_Fairy
{
    /// <summary>So long she lets herself be put somewhere.</summary>
    private const float Patience = 1;

    public Between flyLeftRightSpeed = new(1, 5);
    public Between flyUpSpeed = new(1, 5);

    protected override bool IsFree => base.IsFree && !World.IsAuthentication(this);
    protected override float Ceiling => float.PositiveInfinity;

    public override void Enter(ObjectState next, bool playAnimate)
    {
        base.Enter(next, playAnimate);
        if (Holder is IdleSpot && !World.IsAuthentication(this))
        {
            Stage.Tweens.Delay(Patience, TagOf("_leave"), ReleaseParent);
        }
    }

    protected override Vector2 PickSpeed(Vector2 least, Vector2 most)
    {
        float side = least.X == 0 ? 1 : most.X == 0 ? -1 : Stage.Random.Range(0, 2) * 2 - 1;
        return new(side * flyLeftRightSpeed.Pick(Stage.Random), flyUpSpeed.Pick(Stage.Random));
    }

    protected override void LeaveRoom() => Remove();

    /// <summary>When her room is left she has flown away meanwhile.</summary>
    protected override void OnObjectDisable()
    {
        bool wasFlying = IsFlying;
        base.OnObjectDisable();
        if (wasFlying && !IsRemoving)
        {
            Remove();
        }
    }
}
