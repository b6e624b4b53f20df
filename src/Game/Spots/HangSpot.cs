using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Things hang on it: a hook, a rail, the slots of a toaster.</summary>
public sealed class HangSpot : ItemSpot
{
    /// <summary>All of them hang from here, one before the other ...</summary>
    public SceneObject? hangPoint;

    /// <summary>... or in this box, each where it was hung up.</summary>
    public BoxCollider? hangSpace;

    /// <summary>Their middle is there, not their top.</summary>
    public bool hangFromCenter;

    protected override SceneObject? Point => hangPoint;
    protected override BoxCollider? Space => hangSpace;
    protected override ObjectState ItemState => ObjectState.Hang;

    protected override bool Suits(Item item) => item.allowHang && !item.IsStackParent;

    protected override Vector3 GripOf(DraggableObject thing) => thing.Axis.Position;

    protected override Vector3 OnPoint(DraggableObject thing) => new(0, hangFromCenter ? 0 : -thing.GetSize().Y / 2, DepthInRow(thing));

    /// <summary>What hangs higher is nearer.</summary>
    protected override Vector3 InSpace(DraggableObject thing, BoxCollider space)
    {
        var hook = Inside(space, thing, hangFromCenter ? thing.GetCenterPosition() : thing.GetTopPosition());
        float drop = hangFromCenter ? 0 : thing.GetTopExtents(IsMirrored);
        return new(hook.X, hook.Y - drop, DepthFrom(hook.Y + space.Size.Y / 2));
    }
}
