using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A fairy who rises from a lamp in zigzags and disappears. Once the player owns them, they stay where they are put.</summary>
public sealed class Spirit_LampFairy : Spirit_Fairy
{
    /// <summary>Seconds until the fairy leaves a spot in which they were put.</summary>
    private const float StayTime = 1;

    public RandomRange flyLeftRightSpeed = new(1, 5);
    public RandomRange flyUpSpeed = new(1, 5);

    protected override bool IsFree => base.IsFree && !World.IsAuthentication(this);
    protected override float MaxHeightAboveScreen => float.PositiveInfinity;

    public override void Enter(ObjectState next, bool playAnimate)
    {
        base.Enter(next, playAnimate);
        if (Holder is IdleSpot && !World.IsAuthentication(this))
        {
            Stage.Tweens.Delay(StayTime, TagOf("_leave"), ReleaseParent);
        }
    }

    protected override Vector2 PickSpeed(Vector2 min, Vector2 max)
    {
        float side = min.X == 0 ? 1 : max.X == 0 ? -1 : Stage.Random.Range(0, 2) * 2 - 1;
        return new(side * flyLeftRightSpeed.Pick(Stage.Random), flyUpSpeed.Pick(Stage.Random));
    }

    protected override void LeaveArea() => Remove();

    /// <summary>Removes a flying fairy when the player leaves the area.</summary>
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
