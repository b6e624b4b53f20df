using System.Numerics;

namespace Marigold.Game;

// The bounds of the area, and where an object released outside of them goes.
public sealed partial class Area
{
    private const float Tolerance = 2;

    /// <summary>Whether the object is within the bounds of the area.</summary>
    public bool IsInRange(DraggableObject thing)
    {
        var foot = DraggableObjectParent.ToLocalPoint(thing.GetBasePosition());
        return foot.Y > Floor.BottomLine - Tolerance
            && (!thing.Levitate || foot.Y < HighestFoot(thing) + Tolerance)
            && foot.X - thing.GetLeftExtents(false) > -Tolerance
            && foot.X + thing.GetRightExtents(false) < AreaLength + Tolerance;
    }

    /// <summary>The object's position in the area. Unless it is held, it is moved within the bounds and down to the floor.</summary>
    public Vector3 GetAreaPosition(DraggableObject thing)
    {
        var at = DraggableObjectParent.ToLocalPoint(thing.Position);
        return thing.IsHasParent ? at : Clamp(thing, at);
    }

    /// <summary>The nearest world position at which the object is within the bounds and not above the floor.</summary>
    internal Vector3 PositionInside(DraggableObject thing, Vector3 at) =>
        DraggableObjectParent.ToWorldPoint(Clamp(thing, DraggableObjectParent.ToLocalPoint(at)));

    private Vector3 Clamp(DraggableObject thing, Vector3 at)
    {
        float height = thing.GetBottomExtents(false);
        float highest = thing.Levitate ? HighestFoot(thing) : Floor.HalfScreen;
        if (Object.IsActive && !thing.Levitate)
        {
            highest = Floor.FindTopHeight(Stage, thing.Position.X) ?? highest;
        }
        return new(
            Clamp(at.X, thing.GetLeftExtents(false), AreaLength - thing.GetRightExtents(false)),
            Clamp(at.Y, height + Floor.BottomLine, height + highest),
            at.Z);
    }

    /// <summary>The highest base of a floating object. Its top has to stay visible, as it won't fall back into view.</summary>
    private static float HighestFoot(DraggableObject thing) => Floor.HalfScreen - thing.GetSize().Y;

    // If there is no room between the bounds, the lower one wins.
    private static float Clamp(float value, float min, float max) => MathF.Max(min, MathF.Min(value, max));
}
