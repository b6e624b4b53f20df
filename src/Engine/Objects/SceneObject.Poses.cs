using System.Numerics;

namespace Marigold.Engine;

// Motions add to an object's own position, turn and scale, but never change them. When a motion ends, nothing of it is left.
public sealed partial class SceneObject
{
    private List<Pose>? poses;

    internal void Add(Pose pose)
    {
        (poses ??= []).Add(pose);
        MarkMoved();
    }

    internal void Remove(Pose pose)
    {
        poses?.Remove(pose);
        MarkMoved();
    }

    /// <summary>The transform to the world without the poses of this object. Those of its parents count.</summary>
    private Matrix3x2 UnposedToWorld()
    {
        if (poses is null)
        {
            return ToWorld;
        }
        var unposed = Placement(localPosition, localTurn, localScale);
        return Parent is null ? unposed : unposed * Parent.ToWorld;
    }

    private Matrix3x2 PosedPlacement(List<Pose> poses)
    {
        var position = localPosition;
        float turn = localTurn;
        var size = Matrix3x2.Identity;
        foreach (var pose in poses)
        {
            position += new Vector3(pose.Offset, 0);
            turn += pose.Turn;
            size *= Matrix3x2.CreateScale(pose.Scale, pose.Anchor);
        }
        return size * Placement(position, turn, localScale);
    }
}
