using System.Numerics;

namespace Marigold.Game;

// What is inside the area, and where in it a thing belongs that was let go outside.
public sealed partial class Area
{
    private const float Slack = 2;

    /// <summary>Whether it lies between the area's edges and above the bottom line.</summary>
    public bool IsInRange(DraggableObject thing)
    {
        var foot = DraggableObjectParent.ToLocalPoint(thing.GetBasePosition());
        return foot.Y > Floor.BottomLine - Slack
            && (!thing.Levitate || foot.Y < HighestFoot(thing) + Slack)
            && foot.X - thing.GetLeftExtents(false) > -Slack
            && foot.X + thing.GetRightExtents(false) < AreaLength + Slack;
    }

    /// <summary>Its place in the area's space. If nothing holds it up, that is the nearest one at which it is inside and on the floor.</summary>
    public Vector3 GetAreaPosition(DraggableObject thing)
    {
        var at = DraggableObjectParent.ToLocalPoint(thing.Position);
        return thing.IsHasParent ? at : KeepInside(thing, at);
    }

    /// <summary>The place of the world that is nearest to a given one, and at which it is inside and not above the floor.</summary>
    internal Vector3 PlaceInside(DraggableObject thing, Vector3 at) =>
        DraggableObjectParent.ToWorldPoint(KeepInside(thing, DraggableObjectParent.ToLocalPoint(at)));

    private Vector3 KeepInside(DraggableObject thing, Vector3 at)
    {
        float height = thing.GetBottomExtents(false);
        float highest = thing.Levitate ? HighestFoot(thing) : Floor.HalfScreen;
        if (Object.IsActive && !thing.Levitate)
        {
            highest = Floor.At(Stage, thing.Position.X) ?? highest;
        }
        return new(
            KeepInside(at.X, thing.GetLeftExtents(false), AreaLength - thing.GetRightExtents(false)),
            KeepInside(at.Y, height + Floor.BottomLine, height + highest),
            at.Z);
    }

    /// <summary>What floats doesn't fall back into view: its head has to be there, too.</summary>
    private static float HighestFoot(DraggableObject thing) => Floor.HalfScreen - thing.GetSize().Y;

    // Where there is no room at all, the lower bound holds.
    private static float KeepInside(float value, float least, float most) => value < least ? least : value > most ? MathF.Max(most, least) : value;
}
