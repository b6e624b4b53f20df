using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A fairy who flies around on their own while nothing holds them. They change direction from time to time, and slow down near the edges of
/// the area. All speeds are in units per step.
/// </summary>
public abstract class Spirit_Fairy : Spirit
{
    /// <summary>The distance from an edge at which the fairy slows down and turns back.</summary>
    private const float Margin = 50;
    private const float MinSpeedShare = 0.1f;

    /// <summary>Seconds until the fairy starts to fly, and seconds between two changes of direction.</summary>
    public RandomRange flyDelay = new(0.5f, 1);
    public RandomRange flyDuration = new(1, 2);

    private Routine? flight;

    /// <summary>Whether the fairy has started to fly.</summary>
    protected bool IsFlying { get; private set; }

    /// <summary>Whether nothing keeps the fairy from flying.</summary>
    protected virtual bool IsFree =>
        Object.IsActive && DraggableMode == DraggableMode.Normal && IsAtRest && !IsHasParent && !IsDragging;

    /// <summary>Called when the fairy has flown out of view at the top.</summary>
    protected virtual void LeaveArea()
    {
    }

    /// <summary>How far above the top of the screen the fairy can fly.</summary>
    protected virtual float MaxHeightAboveScreen => 0;

    /// <summary>Picks the speed and direction to fly next.</summary>
    /// <param name="min">The limits to the left and down: -1, or 0 if that edge is near.</param>
    /// <param name="max">The limits to the right and up: 1, or 0 if that edge is near.</param>
    protected abstract Vector2 PickSpeed(Vector2 min, Vector2 max);

    protected override void InitCharacter()
    {
        base.InitCharacter();
        Levitate = true;
    }

    public override void Enter(ObjectState next, bool playAnimate)
    {
        base.Enter(next, playAnimate);
        RefreshFlying();
    }

    protected override void OnObjectEnable() => RefreshFlying();

    protected override void OnObjectDisable() => RefreshFlying();

    protected override void OnModeChanged() => RefreshFlying();

    protected override void StopDoingSomething() => RefreshFlying();

    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        RefreshFlying();
    }

    protected override void OnObjectTouchEnd()
    {
        base.OnObjectTouchEnd();
        RefreshFlying();
    }

    /// <summary>Starts the flight if the fairy is free, and ends it if they aren't.</summary>
    private void RefreshFlying()
    {
        if (flight is null && IsFree)
        {
            flight = StartRoutine(Fly());
        }
        else if (!IsFree)
        {
            flight?.Stop();
            EndFlight();
        }
    }

    private void EndFlight()
    {
        flight = null;
        IsFlying = false;
    }

    private IEnumerator<Wait> Fly()
    {
        yield return Wait.Seconds(flyDelay.Pick(Stage.Random));
        if (!IsFree)
        {
            EndFlight(); // the player may own the fairy by now
            yield break;
        }
        IsFlying = true;
        var bounds = FlightBounds();
        var speed = Vector2.Zero;
        float secondsLeft = 0;
        while (true)
        {
            var (toMin, toMax) = DistancesTo(bounds);
            secondsLeft -= FrameClock.StepTime;
            if (secondsLeft <= 0)
            {
                speed = PickSpeed(
                    new(toMin.X < Margin ? 0 : -1, toMin.Y < Margin ? 0 : -1),
                    new(toMax.X < Margin ? 0 : 1, toMax.Y < Margin ? 0 : 1));
                secondsLeft = flyDuration.Pick(Stage.Random);
                if (InvertScaleOnDrag)
                {
                    Flip(speed.X >= 0 ? -1 : 1, false);
                }
            }
            var step = speed * new Vector2(ShareOfSpeed(toMin.X, toMax.X, speed.X), ShareOfSpeed(toMin.Y, toMax.Y, speed.Y));
            var wayBack = Vector2.Max(-toMin, Vector2.Zero) - Vector2.Max(-toMax, Vector2.Zero);
            if (wayBack != Vector2.Zero)
            {
                secondsLeft = 0; // outside of the area, the fairy comes back at once and changes direction
            }
            Position += new Vector3(step + wayBack, 0);
            UpdateZPosition();
            if (GetBasePosition().Y > Floor.HalfScreen + Margin)
            {
                LeaveArea();
            }
            yield return Wait.Step;
        }
    }

    private Box FlightBounds()
    {
        var area = GetAreaParent();
        float left = area?.DraggableObjectParent.Position.X ?? 0;
        float right = left + (area?.AreaLength ?? Camera.ViewSize.X);
        return new(new(left, Floor.BottomLine), new(right, Floor.HalfScreen + MaxHeightAboveScreen));
    }

    /// <summary>The distances from the fairy to the left and lower edges, and to the right and upper edges.</summary>
    private (Vector2 ToMin, Vector2 ToMax) DistancesTo(Box bounds)
    {
        var at = Position.AsVector2();
        return (at - new Vector2(GetLeftExtents(false), GetBottomExtents(false)) - bounds.Min,
            bounds.Max - at - new Vector2(GetRightExtents(false), GetTopExtents(false)));
    }

    /// <summary>The share of the speed that remains near an edge. On the way back from the edge, it is twice as high.</summary>
    private static float ShareOfSpeed(float toMin, float toMax, float speed)
    {
        bool isLeaving = toMin < toMax ? speed > 0 : speed < 0;
        return Math.Clamp(MathF.Min(toMin, toMax) / Margin * (isLeaving ? 2 : 1), MinSpeedShare, 1);
    }
}
