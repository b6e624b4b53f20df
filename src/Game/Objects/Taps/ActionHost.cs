using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The thing whose actions are played, and what they may do with it.</summary>
/// <param name="part">What the actions move: the thing itself, or the part of it that was tapped.</param>
public abstract class ActionHost(SoundingObject thing, SceneObject part)
{
    public SceneObject Object => part;
    public Stage Stage => thing.Stage;
    public AudioSource AudioSource => thing.AudioSource;
    public Area? Area => thing.GetAreaParent();

    /// <summary>What taps have begun and is still to come.</summary>
    public Tag Acting => thing.Acting;

    public abstract bool CanMove { get; }
    public abstract bool CanDestroy { get; }

    /// <summary>A move under way may go on.</summary>
    public virtual bool KeepsMoving => true;

    /// <summary>Nobody holds it, and nothing else moves it.</summary>
    public virtual bool CanHop => true;

    /// <summary>A move to x, kept inside the area.</summary>
    public virtual float KeepInArea(float x) => x;

    /// <summary>It was moved: detectors on its way are to notice it.</summary>
    public virtual void Moved()
    {
    }
}

/// <summary>A piece of furniture: nothing keeps its actions from anything.</summary>
public sealed class FixedActionHost(FixedObject thing, SceneObject part) : ActionHost(thing, part)
{
    public override bool CanMove => true;
    public override bool CanDestroy => true;
}

/// <summary>A loose thing: its actions respect what it is doing and who holds it.</summary>
public class DraggableActionHost(DraggableObject thing, SceneObject part) : ActionHost(thing, part)
{
    /// <summary>So much room is left at the ends of the area.</summary>
    private const float Margin = 100;

    public override bool CanMove => thing.IsEnableMovementCommand;
    public override bool CanDestroy => thing.IsEnableDestroyCommand;
    public override bool KeepsMoving => !thing.IsTouching && thing.DraggableMode == DraggableMode.Normal;

    public override bool CanHop => !thing.IsTouching && thing.DraggableMode != DraggableMode.Lock;

    public override float KeepInArea(float x)
    {
        if (Area is not { } area)
        {
            return x;
        }
        float left = thing.GetLeftExtents(false) + Margin;
        float right = area.AreaLength - Margin - thing.GetRightExtents(false);
        return MathF.Max(MathF.Min(x, right), left);
    }

    public override void Moved() => thing.RefreshObjectCollider();
}
