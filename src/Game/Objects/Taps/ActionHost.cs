using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The object whose actions are played, and what they may do with it.</summary>
/// <param name="part">What the actions move: the object itself, or the part of it that was tapped.</param>
public abstract class ActionHost(SoundingObject thing, SceneObject part)
{
    public SceneObject Object => part;
    public Stage Stage => thing.Stage;
    public AudioSource AudioSource => thing.AudioSource;
    public Area? Area => thing.GetAreaParent();

    /// <summary>The tag of pending actions.</summary>
    public Tag Acting => thing.Acting;

    public abstract bool CanMove { get; }
    public abstract bool CanDestroy { get; }

    /// <summary>Whether a move that has begun may continue.</summary>
    public virtual bool KeepsMoving => true;

    /// <summary>Whether it may hop: no finger is on it, and no other code moves it.</summary>
    public virtual bool CanHop => true;

    /// <summary>Limits the goal of a move to the area.</summary>
    public virtual float ClampToArea(float x) => x;

    /// <summary>Called during a move, so that detectors on the way notice the object.</summary>
    public virtual void OnMoved()
    {
    }
}

/// <summary>Furniture, whose actions are always allowed.</summary>
public sealed class FixedActionHost(FixedObject thing, SceneObject part) : ActionHost(thing, part)
{
    public override bool CanMove => true;
    public override bool CanDestroy => true;
}

/// <summary>An object that can be picked up. Its actions depend on what it is doing and what holds it.</summary>
public class DraggableActionHost(DraggableObject thing, SceneObject part) : ActionHost(thing, part)
{
    /// <summary>Distance that a move keeps from the ends of the area.</summary>
    private const float Margin = 100;

    public override bool CanMove => thing.IsEnableMovementCommand;
    public override bool CanDestroy => thing.IsEnableDestroyCommand;
    public override bool KeepsMoving => !thing.IsTouching && thing.DraggableMode == DraggableMode.Normal;

    public override bool CanHop => !thing.IsTouching && thing.DraggableMode != DraggableMode.Lock;

    public override float ClampToArea(float x)
    {
        if (Area is not { } area)
        {
            return x;
        }
        float left = thing.GetLeftExtents(false) + Margin;
        float right = area.AreaLength - Margin - thing.GetRightExtents(false);
        return MathF.Max(MathF.Min(x, right), left);
    }

    public override void OnMoved() => thing.RefreshObjectCollider();
}
