using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Moves by code. The object is locked while one runs: whoever kills the tween has to set a mode, or it stays locked.
public abstract partial class DraggableObject
{
    private const float MoveTime = 0.25f;
    private const int ScatterPlaces = 13;

    /// <summary>Lets it down to a height, or to the floor below that; it never goes up. Who held it out of the room gives it back into it.</summary>
    public void Drop(float y, bool playAnimate) => Drop(y, false, playAnimate);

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
        float ground = ignoreField ? y : MathF.Min(y, Floor.At(Stage, Position.X) ?? y);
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

    /// <summary>It must not hide what has dropped there before: it comes down at the nearest free place to the left or right.</summary>
    public void Scatter()
    {
        float width = GetSize().X;
        var others = Object.Parent!.Children.Select(static other => other.Get<DraggableObject>()).OfType<DraggableObject>().Where(other => other != this).ToArray();
        var places = Enumerable.Range(1, ScatterPlaces).Select(i => i / 2 * (i % 2 * 2 - 1) * width);
        int dropping = others.Count(other => other.DraggableMode == DraggableMode.Lock && IsNear(other, 0)); // each of them takes a free place
        CarryAside(places.Where(IsFree).Skip(dropping).FirstOrDefault(Stage.Random.Range(-1.5f, 1.5f) * width));

        bool IsFree(float aside) => !others.Any(other => IsNear(other, aside));

        bool IsNear(DraggableObject other, float aside) =>
            MathF.Abs(other.Position.X - Position.X - aside) <= (other.GetSize().X + width) / 3;
    }

    /// <summary>Moves it so far to the right while it drops.</summary>
    public void CarryAside(float aside)
    {
        if (DraggableMode == DraggableMode.Lock)
        {
            Stage.Tweens.MoveLocalX(Object, LocalPosition.X + aside, MoveTime, Object.Id).Then(ReturnToArea); // it may have landed a step before
        }
    }

    /// <summary>Appears with its feet there, or as near to it as a finger reaches, and falls if nothing is below them.</summary>
    public void AppearAt(Vector3 foot)
    {
        Position = foot with { Y = foot.Y + GetBottomExtents(false) };
        if (GetAreaParent() is { } area && !area.IsInRange(this))
        {
            Position = area.PlaceInside(this, Position);
        }
        RefreshGravity();
    }

    /// <summary>Raises it onto the bottom line, where a finger can reach it.</summary>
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
            ReturnToArea(); // it may have been let go beside it, too
        });
    }

    /// <summary>Turns it to the left (1), to the right (-1) or round (0).</summary>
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

    /// <summary>Glides back when it was let go outside of its area.</summary>
    public void ReturnToArea()
    {
        if (DraggableMode != DraggableMode.Normal || GetAreaParent() is not { } area || area.IsInRange(this))
        {
            return;
        }
        EnableFocusZPosition();
        LockMode();
        var target = area.PlaceInside(this, Position);
        Stage.Tweens.MoveLocal(Object, ToParent(target), MoveTime, Object.Id).Then(EndFocusedMove);
    }

    /// <summary>Is moved by whoever wants it out of the way, and is loose again when it is there.</summary>
    /// <param name="fromBehind">It passes behind whoever stands before it, and comes forward only on the way.</param>
    internal void MoveAside(Vector3 target, DraggableMode meanwhile, bool isFocused, bool fromBehind = false)
    {
        if (isFocused)
        {
            EnableFocusZPosition();
            target.Z = Position.Z;
        }
        SwitchMode(meanwhile);
        if (!fromBehind)
        {
            Position = Position with { Z = target.Z };
        }
        Stage.Tweens.MoveLocal(Object, ToParent(target), MoveTime, Object.Id).Then(() =>
        {
            NormalMode();
            if (isFocused)
            {
                DisableFocusZPosition();
            }
            if (IsNoGravity) // else it is still in the air
            {
                Land();
                Lie();
            }
        });
    }

    private void EndDrop()
    {
        Land();
        NormalMode();
        ReturnToArea();
        Lie();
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

    private Vector3 ToParent(Vector3 world) => Object.Parent?.ToLocalPoint(world) ?? world;
}
