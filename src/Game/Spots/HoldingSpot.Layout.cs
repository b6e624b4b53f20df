using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The two ways in which things stand in a spot: on one point, or in a box, each where it was put down.
public abstract partial class HoldingSpot
{
    /// <summary>From one thing to the next that stands before it.</summary>
    private const float Step = 0.001f;

    /// <summary>The later one stands before the earlier ones.</summary>
    protected Vector3 OnPoint(LivelyObject thing) => new(0, thing.GetSize().Y / 2, -Step * (children.IndexOf(thing) + 1));

    /// <summary>Inside the box; what stands lower is nearer.</summary>
    protected static Vector3 InSpace(LivelyObject thing, BoxCollider space)
    {
        var home = space.Object;
        var half = space.Size / 2;
        bool isMirrored = home.Scale.X < 0;
        var foot = home.ToLocalPoint(thing.GetBasePosition().AsVector2());
        float left = thing.GetLeftExtents(isMirrored);
        float right = thing.GetRightExtents(isMirrored);
        if (foot.X - left < -half.X)
        {
            foot.X = left - half.X;
        }
        else if (foot.X + right > half.X)
        {
            foot.X = half.X - right;
        }
        foot.Y = Math.Clamp(foot.Y, -half.Y, half.Y);
        return new(foot.X, foot.Y + thing.GetBottomExtents(isMirrored), -Step - Math.Clamp((half.Y - foot.Y) * Step, 0, 0.999f));
    }

    /// <summary>The nearer ones are drawn before the others, and of equals the last one that came.</summary>
    private void RefreshDepths()
    {
        var home = GetChildParent();
        var settled = children.Where(child => child.Object.Parent == home).ToList();
        for (int i = 0; i < settled.Count && StandsInRow; i++)
        {
            settled[i].LocalPosition = settled[i].LocalPosition with { Z = -Step * (i + 1) };
        }
        int order = 0;
        foreach (var child in settled.OrderByDescending(child => child.LocalPosition.Z))
        {
            child.SetSortingOrder(order++);
        }
    }
}
