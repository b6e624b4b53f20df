/*
 * Changes the position or the mirroring of objects. SetPosition and SwitchPosition act at once on
 * the object that ObjectOf picks, while Bounce, Move and Flip work on part. Bounce and Move only
 * queue tweens and return before the motion happens; the tweens carry the part's Id, by which
 * Destroy cancels them. Their callbacks check draggable on each call and give up for good once it
 * is held or taken over. What must last between runs is kept in the action: OriginalValue for
 * positions, Invert for directions.
 */
using System.Numerics;

namespace Marigold.Game;

// Actions that place, bounce, move and flip objects.
public sealed partial class ActionPlayer
{
    /// <summary>The bouncing ends when the hops get lower than this.</summary>
    private const float MinHopHeight = 1;

    private const float DefaultBounceFactor = 0.25f;

    /// <summary>Distance that a move keeps from the ends of the area.</summary>
    private const float Margin = 100;

    private static int CountPositions(ActionData action) => action.setPositionMode switch
    {
        SetPositionMode.XYZ => action.vector3Values.Length,
        SetPositionMode.XY => action.vector2Values.Length,
        _ => action.floatValues.Length,
    };

    private void SetPosition(ActionData action)
    {
        var target = ObjectOf(action);
        var original = GetOriginalValue(action, target.LocalPosition);
        // The tolerance absorbs rounding. In X mode with toggling, an object that starts at X 10
        // with floatValue 50 goes to 50, then back to 10. Going back restores all three
        // coordinates, not just the one that was set.
        bool isAway = Vector3.Distance(target.LocalPosition, original) > 1e-5f;
        target.LocalPosition = action.boolValue3 && isAway
            ? original
            : GetTargetPosition(action, target.LocalPosition, action.vector3Value, action.vector2Value, action.floatValue);
    }

    private void SwitchPosition(ActionData action)
    {
        var target = ObjectOf(action);
        var original = GetOriginalValue(action, target.LocalPosition);
        // Only the list that belongs to the mode has to reach this entry. The others may be
        // shorter or empty; they then yield zeros, which GetTargetPosition ignores.
        target.LocalPosition = NextIndexOrNull(action, CountPositions(action)) is { } entry
            ? GetTargetPosition(
                action,
                target.LocalPosition,
                action.vector3Values.ElementAtOrDefault(entry),
                action.vector2Values.ElementAtOrDefault(entry),
                action.floatValues.ElementAtOrDefault(entry))
            : original;
    }

    private static Vector3 GetTargetPosition(ActionData action, Vector3 current, Vector3 position, Vector2 flat, float coordinate) =>
        action.setPositionMode switch
        {
            SetPositionMode.XY => new(flat, current.Z),
            SetPositionMode.X => current with { X = coordinate },
            SetPositionMode.Y => current with { Y = coordinate },
            SetPositionMode.Z => current with { Z = coordinate },
            _ => position,
        };

    /// <summary>Makes a series of hops, each lower than the one before. It ends early if something else moves the object.</summary>
    private void Bounce(ActionData action)
    {
        if (draggable is { IsTouching: true } or { DraggableMode: DraggableMode.Lock } or { IsNoGravity: false })
        {
            return; // a finger or other code moves it, or it is falling
        }
        var ground = part.LocalPosition;
        // Shared by all hops queued below, so once one is interrupted the later ones do nothing
        // either, and the object stays where it was.
        bool isStopped = false;

        // Outside these limits the hops would never end.
        float factor = action.bounceFactor < 1 ? action.bounceFactor : DefaultBounceFactor;
        float speed = action.bounceSpeed > 0 ? action.bounceSpeed : 1;
        float start = 0;
        // All hops are queued now, each delayed until the one before has ended. With height 100,
        // factor 0.25, speed 1 and a maximum time of 0.25, the heights are 100, 25, 6.25 and
        // 1.5625; the next, about 0.39, ends the loop. The first hop rises and falls in 0.25
        // seconds each, so the second starts at 0.5.
        for (float height = MathF.Abs(action.floatValue); height > MinHopHeight; height *= factor)
        {
            float time = MathF.Max(MathF.Min(height * 0.005f, action.maxBounceTime), 0.005f) / speed;
            Hop(ground.Y, ground.Y + height, time, start);
            Hop(ground.Y + height, ground.Y, time, start + time);
            start += 2 * time;
        }

        // Keeps the depth, although the foot leaves the floor.
        void Hop(float from, float to, float time, float delay) => owner.Stage.Tweens.Value(0, 1, time, part.Id, progress =>
        {
            isStopped |= draggable is { IsDragging: true } or { DraggableMode: DraggableMode.Lock };
            if (!isStopped)
            {
                // X is read afresh, so a sideways move can run at the same time.
                part.LocalPosition = new(part.LocalPosition.X, float.Lerp(from, to, progress), ground.Z);
            }
        }).After(delay);
    }

    /// <summary>Slides sideways, until a finger touches the object or something takes it.</summary>
    private void Move(ActionData action)
    {
        float from = part.LocalPosition.X;
        // With toggling, every second run goes the opposite way.
        float wanted = from + (action.boolValue3 && action.Invert ? -action.floatValue : action.floatValue);
        action.Invert ^= action.boolValue3;
        float to = action.boolValue ? wanted : ClampToArea(wanted);
        if (wanted == from)
        {
            return;
        }
        // Shortens the time with the distance, so that a clamped move keeps its speed: from 500
        // towards 900 but limited to 700, it takes half of floatValue2. The return above keeps
        // this from dividing by zero.
        float time = action.floatValue2 * MathF.Abs((to - from) / (wanted - from));
        bool isStopped = false;
        double refreshTime = 0;
        owner.Stage.Tweens.Value(0, 1, time, part.Id, progress =>
        {
            // Once set, this stays set, so the slide doesn't resume when the finger lifts.
            isStopped |= draggable is { IsTouching: true } or { DraggableMode: not DraggableMode.Normal };
            if (isStopped)
            {
                return;
            }
            part.LocalPosition = part.LocalPosition with { X = float.Lerp(from, to, progress) };
            if (owner.Stage.Clock.StepNow >= refreshTime)
            {
                // Limits the collider refresh to once per 0.1 of the stage clock instead of on
                // every call.
                refreshTime = owner.Stage.Clock.StepNow + 0.1;
                draggable?.RefreshObjectCollider(); // detectors on the way notice it
            }
        });
    }

    private float ClampToArea(float x)
    {
        if (draggable is null || owner.GetAreaParent() is not { } area)
        {
            return x;
        }
        float left = draggable.GetLeftExtents(false) + Margin;
        float right = area.AreaLength - Margin - draggable.GetRightExtents(false);
        // The left limit is applied last and wins if the object doesn't fit: with length 300 and
        // extents of 100 on both sides, left is 200 and right is 100, so any x gives 200.
        return MathF.Max(MathF.Min(x, right), left);
    }

    private void Flip(ActionData action)
    {
        var scale = part.LocalScale;
        // Without toggling, boolValue sets the direction outright. Toggling alone reverses the
        // current one, so an X scale of 1.5 becomes -1.5 and then 1.5 again. With both, Invert
        // alternates whatever the current scale is, and the first run leaves the object
        // unmirrored.
        bool isMirrored = (action.boolValue3, action.boolValue) switch
        {
            (true, true) => action.Invert,
            (true, false) => scale.X > 0,
            _ => action.boolValue,
        };
        action.Invert ^= action.boolValue3 && action.boolValue;
        // Takes the absolute value first, so the sign depends on isMirrored alone and the width is
        // kept.
        part.LocalScale = scale with { X = MathF.Abs(scale.X) * (isMirrored ? -1 : 1) };
    }
}
