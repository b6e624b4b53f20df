using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Movements by code. They lock the object: code that kills such a tween has to set a mode, or the object stays locked.
public abstract partial class DraggableObject
{
    private const float MoveTime = 0.25f;

    /// <summary>Lowers the object to this height or the floor line, whichever is lower. An object below the area is raised.</summary>
    public void Drop(float y, bool playAnimate) => Drop(y, false, playAnimate);

    /// <param name="ignoreField">Whether it lands at this height even if the floor is lower.</param>
    public void Drop(float y, bool ignoreField, bool playAnimate)
    {
        if (DraggableMode != DraggableMode.Normal || Levitate)
        {
            return;
        }
        float foot = GetBasePosition().Y;
        if (foot < Floor.BottomLine)
        {
            Lift(playAnimate);
            return;
        }
        float ground = ignoreField ? y : MathF.Min(y, Floor.FindTopHeight(Stage, Position.X) ?? y);
        ground = MathF.Max(ground, Floor.BottomLine);
        if (ground >= foot)
        {
            ReturnToArea();
            return;
        }
        SetZPositionByBaseY(ground);
        if (playAnimate)
        {
            LockMode();
        }
        StandAt(ground, playAnimate, EndDrop);
    }

    /// <summary>Moves a dropping object this far to the right, or to the left if negative.</summary>
    public void MoveSideways(float distance)
    {
        if (DraggableMode == DraggableMode.Lock)
        {
            // It may land a step earlier.
            Stage.Tweens.MoveLocalX(Object, LocalPosition.X + distance, MoveTime, Object.Id).Then(ReturnToArea);
        }
    }

    /// <summary>Places the object with its feet at this point, or as near as the area allows. In the air it starts to fall.</summary>
    public void AppearAt(Vector3 foot)
    {
        Position = foot with { Y = foot.Y + GetBottomExtents(false) };
        if (GetAreaParent() is { } area && !area.IsInRange(this))
        {
            Position = area.PositionInside(this, Position);
        }
        RefreshGravity();
    }

    /// <summary>Raises the object to the bottom line, where a finger can reach it.</summary>
    public void Lift(bool playAnimate)
    {
        if (DraggableMode != DraggableMode.Normal || GetBasePosition().Y >= Floor.BottomLine)
        {
            return;
        }
        if (playAnimate)
        {
            EnableFocusZPosition();
            LockMode();
        }
        StandAt(Floor.BottomLine, playAnimate, () =>
        {
            EndFocusedMove();
            ReturnToArea(); // it may also be beyond the left or right edge
        });
    }

    /// <summary>Makes the object face left (1), right (-1) or the other way (0).</summary>
    public void Flip(float direction, bool force)
    {
        var scale = Object.LocalScale;
        float sign = direction != 0 ? MathF.Sign(direction) : -MathF.Sign(scale.X);
        if (force || MathF.Sign(scale.X) != sign)
        {
            Object.LocalScale = scale with { X = MathF.Abs(scale.X) * sign };
            OnFlip();
        }
    }

    /// <summary>Moves the object back inside if it was dropped outside its area.</summary>
    public void ReturnToArea()
    {
        if (DraggableMode != DraggableMode.Normal || GetAreaParent() is not { } area || area.IsInRange(this))
        {
            return;
        }
        EnableFocusZPosition();
        LockMode();
        var target = area.PositionInside(this, Position);
        Stage.Tweens.MoveLocal(Object, ToParent(target), MoveTime, Object.Id).Then(EndFocusedMove);
    }

    /// <summary>Moves the object out of the way. It is loose again when it arrives.</summary>
    /// <param name="fromBehind">Whether it comes forward gradually on the way, rather than at once.</param>
    internal void MoveAside(Vector3 target, DraggableMode modeWhileMoving, bool isFocused, bool fromBehind = false)
    {
        if (isFocused)
        {
            EnableFocusZPosition();
            target.Z = Position.Z;
        }
        SwitchMode(modeWhileMoving);
        if (!fromBehind)
        {
            Position = Position with { Z = target.Z };
        }
        Stage.Tweens.MoveLocal(Object, ToParent(target), MoveTime, Object.Id).Then(() =>
        {
            EnableFocusZPosition(Position.Z); // in the air, it may be moved aside again at once
            NormalMode();
            DisableFocusZPosition();
            if (IsNoGravity) // otherwise it is still in the air
            {
                Land();
            }
        });
    }

    /// <summary>Stops an object that is being moved aside, but not a character on a slide, who isn't at rest.</summary>
    internal void StopMovingAside()
    {
        if (DraggableMode == DraggableMode.Lock && IsAtRest)
        {
            Stage.Tweens.Kill(Object.Id);
            EndFocusedMove();
        }
    }

    private void EndDrop()
    {
        Land();
        NormalMode();
        ReturnToArea();
    }

    private void EndFocusedMove()
    {
        NormalMode();
        DisableFocusZPosition();
    }

    private void StandAt(float ground, bool playAnimate, Action done)
    {
        var target = ToParent(new(Position.X, ground + GetBottomExtents(false), Position.Z));
        if (playAnimate)
        {
            Stage.Tweens.MoveLocalY(Object, target.Y, MoveTime, Object.Id).Then(done);
        }
        else
        {
            LocalPosition = target;
            RefreshObjectCollider();
        }
    }

    /// <summary>Converts a position in the world to one relative to the object's parent.</summary>
    internal Vector3 ToParent(Vector3 world) => Object.Parent?.ToLocalPoint(world) ?? world;
}
