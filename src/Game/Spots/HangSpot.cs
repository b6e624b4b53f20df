using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot from which items hang: a hook, a rail, the slots of a toaster.</summary>
public sealed class HangSpot : ItemSpot
{
    /// <summary>All items hang from this point, one in front of the other, unless there is a hangSpace.</summary>
    public SceneObject? hangPoint;

    /// <summary>Items hang in this box, each where it was hung up.</summary>
    public BoxCollider? hangSpace;

    /// <summary>Whether items hang by their centre instead of their top.</summary>
    public bool hangFromCenter;

    /// <summary>Whether the point is the top of a head, which takes only hats and helmets. They are worn as by a person.</summary>
    public bool isHead;

    protected override SceneObject? Point => hangPoint;
    protected override BoxCollider? Space => hangSpace;
    protected override ObjectState ItemState => isHead ? ObjectState.Custom : ObjectState.Hang;

    protected override bool Suits(Item item) => item.allowHang && !item.IsStackParent
        && (!isHead || item is Item_Accessory { Gear: AccessoryGearType.HeadGear or AccessoryGearType.HelmGear });

    protected override Vector3 DropPointOf(DraggableObject thing) => thing.Axis.Position;

    protected override Vector3 PositionAtPoint(DraggableObject thing) =>
        new(0, hangFromCenter || isHead ? 0 : -thing.GetSize().Y / 2, DepthInRow(thing));

    /// <summary>The position in the box. Items that hang higher are nearer.</summary>
    protected override Vector3 PositionInSpace(DraggableObject thing, BoxCollider space)
    {
        var hook = ClampToSpace(space, thing, hangFromCenter ? thing.GetCenterPosition() : thing.GetTopPosition());
        float drop = hangFromCenter ? 0 : thing.GetTopExtents(IsMirrored);
        return new(hook.X, hook.Y - drop, DepthFrom(hook.Y + space.Size.Y / 2));
    }
}
