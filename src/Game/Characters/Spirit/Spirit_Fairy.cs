using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Flies about by herself as long as nobody holds her: a while this way, a while that way, slower near the edges of the room. All
/// speeds are units a step.
/// </summary>
public abstract class Spirit_Fairy : Spirit
{
    /// <summary>So near to an edge she slows down and turns back.</summary>
    private const float Margin = 50;
    private const float Slowest = 0.1f;

    /// <summary>How quickly she goes over to another direction.</summary>
    private const float Agility = 0.05f;

    /// <summary>Seconds before she sets off, and for how long she keeps a direction.</summary>
    public Between flyDelay = new(0.5f, 1);
    public Between flyDuration = new(1, 2);

    private Routine? flight;

    /// <summary>She has set off.</summary>
    protected bool IsFlying { get; private set; }

    /// <summary>Nothing and nobody keeps her.</summary>
    protected virtual bool IsFree =>
        Object.IsActive && DraggableMode == DraggableMode.Normal && IsIdle && !IsHasParent && !IsDragging && !IsDoingSomething;

    /// <summary>She has flown out of her room at the top.</summary>
    protected virtual void LeaveRoom()
    {
    }

    /// <summary>How high she may fly above the edge of the screen; endless for who leaves.</summary>
    protected virtual float Ceiling => 0;

    /// <summary>Where she wants to go next.</summary>
    /// <param name="least">To the left and down: -1, or 0 where an edge is near.</param>
    /// <param name="most">To the right and up: 1, or 0 where an edge is near.</param>
    protected abstract Vector2 PickSpeed(Vector2 least, Vector2 most);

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

    /// <summary>Sets off or stops, whichever is due.</summary>
    private void RefreshFlying()
    {
        if (flight is null && IsFree)
        {
            flight = StartRoutine(Fly());
        }
        else if (!IsFree)
        {
            flight?.Stop();
            Land();
        }
    }

    private void Land()
    {
        flight = null;
        IsFlying = false;
    }

    private IEnumerator<Wait> Fly()
    {
        yield return Wait.Seconds(flyDelay.Pick(Stage.Random));
        if (!IsFree)
        {
            Land(); // she has become the player's own since she came
            yield break;
        }
        IsFlying = true;
        var room = RoomToFly();
        var speed = Vector2.Zero;
        var wish = Vector2.Zero;
        float rest = 0;
        while (true)
        {
            var (toMin, toMax) = DistancesTo(room);
            rest -= FrameClock.StepTime;
            if (rest <= 0)
            {
                wish = PickSpeed(new(toMin.X < Margin ? 0 : -1, toMin.Y < Margin ? 0 : -1), new(toMax.X < Margin ? 0 : 1, toMax.Y < Margin ? 0 : 1));
                rest = flyDuration.Pick(Stage.Random);
                if (InvertScaleOnDrag)
                {
                    Flip(wish.X >= 0 ? -1 : 1, false);
                }
            }
            speed = Vector2.Lerp(speed, wish, Agility);
            var step = speed * new Vector2(Pace(toMin.X, toMax.X, speed.X), Pace(toMin.Y, toMax.Y, speed.Y));

            // Who was let go outside comes back in at once.
            step += Vector2.Max(-toMin, Vector2.Zero) - Vector2.Max(-toMax, Vector2.Zero);
            Position += new Vector3(step, 0);
            UpdateZPosition();
            if (GetBasePosition().Y > Floor.HalfScreen + Margin)
            {
                LeaveRoom();
            }
            yield return Wait.Step;
        }
    }

    private Box RoomToFly()
    {
        var area = GetAreaParent();
        float left = area?.DraggableObjectParent.Position.X ?? 0;
        return new(new(left, Floor.BottomLine), new(left + (area?.AreaLength ?? Camera.ViewSize.X), Floor.HalfScreen + Ceiling));
    }

    /// <summary>From her body to the left and lower edge, and to the right and upper one.</summary>
    private (Vector2 ToMin, Vector2 ToMax) DistancesTo(Box room)
    {
        var at = Position.AsVector2();
        return (at - new Vector2(GetLeftExtents(false), GetBottomExtents(false)) - room.Min,
            room.Max - at - new Vector2(GetRightExtents(false), GetTopExtents(false)));
    }

    /// <summary>Slower near an edge, but not so slow away from it.</summary>
    private static float Pace(float toMin, float toMax, float speed)
    {
        bool isLeaving = toMin < toMax ? speed > 0 : speed < 0;
        return Math.Clamp(MathF.Min(toMin, toMax) / Margin * (isLeaving ? 2 : 1), Slowest, 1);
    }
}
