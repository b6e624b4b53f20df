using System.Numerics;

namespace Marigold.Engine;

// A motion only adds to an object's own place, turn and scale, which others can go on changing meanwhile. When the motion ends nothing
// of it is left.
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

    /// <summary>From the object's own space to the world, as if it held still.</summary>
    private Matrix3x2 StillToWorld()
    {
        if (poses is null)
        {
            return ToWorld;
        }
        var still = Placement(localPosition, localTurn, localScale);
        return Parent is null ? still : still * Parent.ToWorld;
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
